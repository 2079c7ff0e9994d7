using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The kit's unlock popup, under a heading that names the kind of item.</summary>
public class TesselNewItemUnlock : UiPopupUnlock
{
    [Authored] public string headerPrefixText = "";
    [Authored] public Label rewardTypeText = null!;

    /// <summary>The item's own name; null in a template without one.</summary>
    [Authored] public Label? rewardNameText;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        if (((IPopupUnlockSettings)screenSettings!).Reward is not { } reward) return;
        rewardTypeText.Text = $"{headerPrefixText} {reward.ContentType}";
        rewardNameText?.Text = reward.DisplayName;
    }
}
