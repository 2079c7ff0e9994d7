using System.Collections;
using Modules.UiKit;

namespace Showcases.Robots;

/// <summary>Makes the free strike, and takes or declines each further one.</summary>
sealed class PowerMeterRobot : ScreenRobot
{
    public override IEnumerator? NextMove() => Uncovered<PowerMeterScreenBase>() is { } meter
        ? TapFirst(meter.freeHitButton)
            ?? Choose(meter.superHitRewardedButton.rewardButton, meter.superHitRewardedButton.skipButton)
            ?? Choose(meter.megaHitRewardedButton.rewardButton, meter.megaHitRewardedButton.skipButton)
        : null;
}
