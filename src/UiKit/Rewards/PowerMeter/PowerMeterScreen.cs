/*
 * Connects the strike rules of the base screen to the 2D meter, which supplies each strike's
 * reward.
 */
using Engine;

namespace Modules.UiKit;

/// <summary>The power meter with a 2D skeletal meter.</summary>
public class PowerMeterScreen : PowerMeterScreenBase
{
    [Authored] public PowerMeterController powerMeterController = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        var settings = powerMeterSettings!;
        // Replaces powerMeterService, so it must run before the controller's Initialize, which
        // keeps the instance it gets.
        ResetStrikes(settings);
        powerMeterController.Initialize(settings, powerMeterService);
    }

    protected override Reward GetRewardItem(int index) => powerMeterController.Rewards[index];
}
