using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The character who strikes the pack's meter. A skeleton plays his swings, and delays time the effects to them.</summary>
public class TesselPowerMeterCharacterController : PowerMeterCharacterController
{
    [Authored] public TesselPowerMeterCharacterEffects masterEffects = null!;
    [Authored] public Skeleton animation = null!;

    /// <summary>The names of the skeleton's animations.</summary>
    [Authored] public string idle = "";
    [Authored] public new string HitLight = "", HitMedium = "", HitHeavy = "";

    /// <summary>Unscaled seconds from the start of each strike to the effect of its blow.</summary>
    [Authored] public List<float> hit_ffectsDelays = [];

    /// <summary>Unscaled seconds from the start of a strike: the first, the second, and the two effects of the third.</summary>
    [Authored] public float auraSuperDelay, auraMonsterDelay, chargingDelay, fallSmokeDelay;
    [Authored] public Shaker rootShaker = null!;
    [Authored] public PowerMeterShakeSettings shakeSettings = null!;
    [Authored] public SoundSettings auraSound = new();

    Action? animationCallback;
    TrackEntry? animationTracker;

    /// <param name="animationName">Played on track 0; null or empty for none.</param>
    /// <param name="loopAnimation">Whether it repeats.</param>
    /// <param name="skinName">Null or empty keeps the skin.</param>
    /// <param name="callback">Called once when the animation completes, unless another is set first.</param>
    public virtual void UpdateCharacterAnimation(
        string? animationName, bool loopAnimation, string? skinName = null, Action? callback = null)
    {
        animationCallback = null;
        animationTracker?.Completed -= Animation_OnComplete;
        if (!string.IsNullOrEmpty(skinName)) animation.SetSkin(skinName);
        if (string.IsNullOrEmpty(animationName)) return;
        animationTracker = animation.Set(animationName, loopAnimation);
        animationCallback = callback;
        animationTracker?.Completed += Animation_OnComplete;
    }

    protected override void PlayHit()
    {
        Swing(HitLight);
        this.CallAfter(auraSuperDelay, () => PlayAura(masterEffects.godRays));
    }

    protected override void PlaySuperHit()
    {
        Swing(HitMedium);
        this.CallAfter(auraMonsterDelay, () => PlayAura(masterEffects.AuraMonster));
    }

    protected override void PlayMegaHit()
    {
        Swing(HitHeavy);
        this.CallAfter(chargingDelay, () =>
        {
            masterEffects.charging.Play();
            masterEffects.HammerTrail.Play();
        });
        this.CallAfter(fallSmokeDelay, () => masterEffects.FallSmoke.Play());
    }

    protected override void PowerMeter_OnHitStart(int hitCount)
    {
        base.PowerMeter_OnHitStart(hitCount);
        if (shakeSettings.FindShakeAnimation(hitCount - 1) is { } shake) rootShaker.Shake(shake);
        this.CallAfter(hit_ffectsDelays[hitCount - 1], PlayHitEffect);
    }

    void Swing(string animationName) => UpdateCharacterAnimation(animationName, false, null, () => UpdateCharacterAnimation(idle, true));

    void PlayAura(Particles aura)
    {
        aura.Play();
        auraSound.Play();
    }

    void Animation_OnComplete()
    {
        animationTracker!.Completed -= Animation_OnComplete;
        var callback = animationCallback;
        animationCallback = null;
        callback?.Invoke();
    }
}
