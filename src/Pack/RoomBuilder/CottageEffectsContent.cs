using Art.Events;
using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The templates of the room builder's effects, with their sounds. The <see cref="EffectSettings"/> link to them.</summary>
sealed class CottageEffectsContent : ContentModule
{
    const int OverHeader = SortingOrders.Dimmer + 1;

    public override void Register()
    {
        Register(EffectKeys.FxGUICottageHammerUse, SortingOrders.Effects, "HammerBlow", static root => Burst(root, count: 12, speed: 3.6f));
        Register(EffectKeys.FxGUICottageCharAppear, SortingOrders.Effects, "ShineBurst", static root => Burst(root, count: 44, speed: 7));
        Register(EffectKeys.FxGUICottageGetHammersClick, OverHeader, null, static root => Burst(root, count: 14, speed: 4));
        Register(EffectKeys.FxGUIButtonNextClick, OverHeader, "CoinsCollected", static root => Burst(root, count: 22, speed: 6));
        Register(EffectKeys.FxGUIChestShineInside, SortingOrders.Effects, null, Shine);
    }

    static void Register(string name, int order, string? sound, Func<Transform, Particles> addParticles) =>
        Assets.Register($"Effects/{name}", root =>
        {
            // Inactive, so that the instance which a new pool creates up front makes no sound.
            root.SetActive(false);
            addParticles(root.Transform);
            root.AddComponent<EffectHandler>().SortedAt(order).FillAllFields();
            if (sound != null) ClipSounds.AddOnEnable(root, sound);
        });

    /// <summary>In world space, because the button that it comes from may shrink away at once.</summary>
    static Particles Burst(Transform parent, int count, float speed)
    {
        var sparks = Sparkles.Burst(parent, count);
        sparks.IsLocal = false;
        sparks.Speed = (speed / 2, speed);
        return sparks;
    }

    static Particles Shine(Transform parent)
    {
        var sparks = Sparkles.Twinkle(parent, width: 170, height: 220, rate: 2);
        sparks.PlaysOnEnable = true;
        return sparks;
    }
}
