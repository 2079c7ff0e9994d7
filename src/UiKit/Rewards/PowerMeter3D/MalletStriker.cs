using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>The 3D meter's character, whose mallet has an animator of its own with the same triggers.</summary>
sealed class MalletStriker : PowerMeterCharacterController
{
    static readonly int[] swings = [HitLight, HitMedium, HitHeavy];

    [Authored] public Animator mallet = null!;

    protected override void PowerMeter_OnHitStart(int hitCount)
    {
        base.PowerMeter_OnHitStart(hitCount);
        mallet.SetTrigger(swings[hitCount - 1]);
        if (hitCount > 1) Charging();
        this.CallAfter(StrikerLayout.StrikeDelays[hitCount - 1], Discharge);
    }
}
