using Engine;
using Engine.Interface;
using Modules.General;
using Modules.UiKit.FlowKit.Tessel.LiveOps;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The pack's main menu, which the game doesn't use: play, five feature buttons, the progress through a land, and the icons of timed
/// events.
/// </summary>
public class MainMenuScreen : UiScreen
{
    /// <summary>It needs an entry for each of the five types; an entry may hold null.</summary>
    [Authored] public ButtonsMap buttons = [];
    [Authored] public Label currentLevelText = null!;
    [Authored] public Button? playButton, settingsButton;
    [Authored] public UiModeProgress? uiModeProgress;
    [Authored] public UiCurrencyHud uiCurrencyHud = null!;
    [Authored] public LiveOpsSmallIconsMap? liveOpsSmallIcons;

    IMainMenuSettings settings = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IMainMenuSettings)screenSettings!;
        currentLevelText.Text = settings.CurrentLevelText;
        uiModeProgress?.Initialization(settings.GetLevelsCount(), settings.GetLevelsFinishedCount(),
            settings.GetCurrentProgressBackgroundSprite(), settings.GetNextProgressBackgroundSprite());
        uiCurrencyHud.SetActive(true);
        foreach (var (type, button) in buttons) button?.Interactable = (settings.LockedButtons & type) == 0;
    }

    /// <summary>Hides the icons whose time is up, and shows the next one that has not been shown: at most one for each call.</summary>
    public void InitializeLiveOperations()
    {
        if (settings.LiveOpsSmallIconSettings is not { } events || liveOpsSmallIcons == null) return;
        foreach (var (type, icon) in liveOpsSmallIcons.OrderBy(static entry => entry.Key))
        {
            if (!events.TryGetValue(type, out var iconSettings)) continue;
            if (!icon.IsShowed)
            {
                ShowIcon(icon, type, iconSettings);
                return;
            }
            if (!icon.IsActive) icon.HideIcon();
        }
    }

    /// <summary>Gives the icons that are shown their settings anew, and lets the next one appear. For hosts whose events change.</summary>
    public void RefreshLiveOperations()
    {
        foreach (var (type, icon) in liveOpsSmallIcons ?? [])
        {
            icon.Deinitialize();
            if (icon.IsShowed && settings.LiveOpsSmallIconSettings?.GetValueOrDefault(type) is { } iconSettings)
                ShowIcon(icon, type, iconSettings);
            else icon.HideIcon();
        }
        InitializeLiveOperations();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        playButton?.Clicked += () => settings.OnPlayClicked?.Invoke();
        settingsButton?.Clicked += () => settings.OnSettingsClicked?.Invoke();
        buttons[ButtonType.CharacterSkins]?.Clicked += () => settings.OnCharacterSkinsClicked?.Invoke();
        buttons[ButtonType.Builder]?.Clicked += () => settings.OnBuilderClicked?.Invoke();
        buttons[ButtonType.Pets]?.Clicked += () => settings.OnPetsClicked?.Invoke();
        buttons[ButtonType.Roulette]?.Clicked += () => settings.OnRouletteClicked?.Invoke();
        buttons[ButtonType.WeaponsSkins]?.Clicked += () => settings.OnWeaponSkinsClicked?.Invoke();
    }

    protected override void OnDisabled()
    {
        foreach (var (_, icon) in liveOpsSmallIcons ?? []) icon.Deinitialize();
        base.OnDisabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        RefreshLiveOperations();
    }

    void ShowIcon(LiveOpsSmallIcon icon, LiveOpsType type, ILiveOpsSmallIconSettings iconSettings)
    {
        icon.Initialize(iconSettings, type, this);
        icon.OnTimerFinished -= InitializeLiveOperations;
        icon.OnTimerFinished += InitializeLiveOperations;
        icon.ShowIcon();
    }

    [Authored]
    public sealed class ButtonsMap : SerializableDictionary<ButtonType, Button?>;

    [Authored]
    public sealed class LiveOpsSmallIconsMap : SerializableDictionary<LiveOpsType, LiveOpsSmallIcon>;
}
