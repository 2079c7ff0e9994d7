/*
 * Runs the HUD over a level: Initialize fills it from the settings, and the click handlers pass
 * the player's actions back to the host through callbacks in the same settings. A bonus level
 * swaps the header with its number and stages for the currency bar. Handlers are attached while
 * the screen is enabled, and since they read the settings, Initialize has to run before the first
 * click.
 */
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The HUD over a level: its number and stages, pause, replay, and a video that skips it.</summary>
public class TesselInGameScreen : UiScreen
{
    const string LevelFormat = "LEVEL {0}";

    [Authored] public StagesUiHandler stagesHandler = null!;
    [Authored] public Button pauseButton = null!, replayButton = null!;
    [Authored] public SingleRewardedVideoButton skipButton = null!;
    [Authored] public Label levelLabel = null!;
    [Authored] public SceneObject commonLevelHeader = null!;
    [Authored] public UiCurrencyHud uiCurrencyHud = null!;

    IInkvaleInGameSettings settings = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IInkvaleInGameSettings)screenSettings!;
        // The index is written as it comes, without adding one: 7 gives \"LEVEL 7\".
        levelLabel.Text = string.Format(LevelFormat, settings.LevelIndex);
        // Asked once per Initialize, so a later change of the answer has no effect until the next
        // call.
        bool isBonusLevel = settings.IsBonusLevel();
        commonLevelHeader.SetActive(!isBonusLevel);
        uiCurrencyHud.SceneObject.SetActive(isBonusLevel);
        // A bonus level skips the stages, as the row lies in the header that was just hidden.
        if (!isBonusLevel) stagesHandler.Initialize(settings.StagesCount, settings.StagesCompleted);
        skipButton.Initialize(settings.RewardedVideoPlacement);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        pauseButton.Clicked += PauseButton_OnClick;
        replayButton.Clicked += ReplayButton_OnClick;
        skipButton.OnRewardedVideoShown += SkipButton_OnRewardedVideoShown;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Mirrors OnEnabled. A handler left attached would run twice per click after the screen is
        // enabled again.
        pauseButton.Clicked -= PauseButton_OnClick;
        replayButton.Clicked -= ReplayButton_OnClick;
        skipButton.OnRewardedVideoShown -= SkipButton_OnRewardedVideoShown;
    }

    protected virtual void PauseButton_OnClick()
    {
        // The host hears of the pause before the popup is requested. Without a UI manager the
        // callback still runs, but no popup opens.
        settings.OnPauseClicked?.Invoke();
        UiManager?.Show(UiPopupType.Pause, settings.PauseSettings, null);
    }

    protected virtual void ReplayButton_OnClick() => settings.OnReplayClicked?.Invoke();

    protected virtual void SkipButton_OnRewardedVideoShown(AdActionResultType result) => settings.OnSkipClicked?.Invoke(result);
}
