using Engine;

namespace Modules.UiKit;

/// <summary>The power meter with a flat, skeletal meter.</summary>
public class PowerMeterScreen : PowerMeterScreenBase
{
    [Authored] public PowerMeterController powerMeterController = null!;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        var settings = powerMeterSettings!;
        moneyCounter.Initialize(settings.GetMoney());
        superHitRewardedButton.Initialize(settings.Placement!);
        megaHitRewardedButton.Initialize(settings.Placement!);
        powerMeterService = new();
        powerMeterController.Initialize(settings, powerMeterService);
        UpdateUi(0);
    }

    protected override Reward GetRewardItem(int index) => powerMeterController.Rewards[index];
}
