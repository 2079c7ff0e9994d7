using Engine;
using Engine.Animation;
using Modules.General;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>The character who strikes the meter. Its animations call <see cref="Charging"/> and <see cref="Discharge"/>.</summary>
public class PowerMeterCharacterController : Component
{
    protected static readonly int HitLight = Animator.IdOf("HitLight"), HitMedium = Animator.IdOf("HitMedium");
    protected static readonly int HitHeavy = Animator.IdOf("HitHeavy");

    /// <summary>Null in the template of a controller that creates its character at run time.</summary>
    [Authored] public Animator? animator;
    [Authored] public PowerMeterCharacterEffects effects = null!;

    SceneObject? hitEffectPrefab, hitEffect;
    ISubscriptionToken? onHitStartToken;

    /// <summary>The animation event of the hit.</summary>
    public virtual void Discharge() => PlayHitEffect();

    /// <summary>The animation event of the wind-up.</summary>
    public virtual void Charging() => effects.charging.Play();

    protected override void OnEnabled()
    {
        effects.StopAll();
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
    }

    protected override void OnDisabled()
    {
        effects.StopAll();
        Tweens.Kill(this);
        EventDispatcher.Unsubscribe(onHitStartToken);
        // It would burst again at the next showing.
        DestroyHitEffect();
    }

    protected virtual void PlayHit() => Trigger(HitLight);

    protected virtual void PlaySuperHit()
    {
        Trigger(HitMedium);
        effects.godRays.Play();
    }

    protected virtual void PlayMegaHit() => Trigger(HitHeavy);

    protected virtual void PowerMeter_OnHitStart(int hitCount)
    {
        SetHitEffect(hitCount);
        switch (hitCount)
        {
            case 1: PlayHit(); break;
            case 2: PlaySuperHit(); break;
            case 3: PlayMegaHit(); break;
        }
    }

    /// <summary>Chooses the effect of the coming hit.</summary>
    protected virtual void SetHitEffect(int hitCount)
    {
        hitEffectPrefab = effects.states.ElementAtOrDefault(hitCount - 1)?.hitEffectPrefab;
        DestroyHitEffect();
    }

    protected virtual void PlayHitEffect()
    {
        if (hitEffectPrefab == null) return;
        hitEffect = Instantiate(hitEffectPrefab, effects.hitEffectRoot);
        PowerMeterController.SetLayer(hitEffect, SceneObject.Layer);
    }

    void Trigger(int trigger)
    {
        if (animator != null) animator.SetTrigger(trigger);
    }

    void DestroyHitEffect()
    {
        Destroy(hitEffect);
        hitEffect = null;
    }
}
