using Engine;
using Modules.UiKit;

/// <summary>The game's meter. It lets the player look at what a strike has reached before the popup covers it.</summary>
public sealed class CustomPowerMeterController : PowerMeterController
{
    /// <summary>In unscaled seconds, one for each strike.</summary>
    [Authored] public float[] delayBeforUnlockScreen = [];

    protected override void SlotAnimation_Complete()
    {
        ForgetSlotAnimation();
        this.CallAfter(delayBeforUnlockScreen[powerMeterService.Hits - 1], PublishHitFinish);
    }
}
