/*
 * Offers a choice between playing on and skipping a sub-level by watching a rewarded video, and
 * sends both ways out through End, which closes the box and runs one callback.
 */
using Engine;
using Engine.Interface;
using Modules.General.Abstraction;
using Modules.UiKit;

/// <summary>The offer to skip a sub-level for a rewarded video.</summary>
public sealed class UIMessageBoxSkipSublevelScreen : UIMessageBox
{
    [Authored] public Button buttonContinue = null!;
    [Authored] public RewardedVideoAdvertisingButton buttonSkip = null!;
    [Authored] public Label levelsLabel = null!;

    public void Init(int level, int sublevel, Action? onContinue, Action? onSkip)
    {
        levelsLabel.Text = $"{level}-{sublevel}";
        buttonContinue.Clicked += () => End(onContinue);
        buttonSkip.Initialize(AbTestADSettingsData.SkipSublevelRVSettings);
        // Every result but Success is treated like the continue button, so no other outcome can
        // skip the sub-level.
        buttonSkip.OnRewardedVideoButtonShow += result => End(result == AdActionResultType.Success ? onSkip : onContinue);
    }

    void End(Action? next)
    {
        Close();
        next?.Invoke();
    }
}
