using Engine;
using Modules.UiKit.FlowKit.Tessel.Pool;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>How a new effect is placed: not at all, relative to its parent, or in world space.</summary>
public enum TransformMode { None = 0, Local = 1, World = 2 }

/// <summary>The steps that <see cref="EffectManager"/> and <see cref="EffectService"/> share.</summary>
static class EffectSpawning
{
    /// <summary>Pops, parents, places and binds an effect. See <see cref="IEffectService.CreateSystem"/>.</summary>
    public static EffectHandler? Create(IPoolHelper<string, EffectHandler>? pool, IEffectAliveHandler? aliveHandler, string? effectName,
        bool isLooped, Vector3 position, Quaternion rotation, Transform? parent, TransformMode transformMode, bool shouldOverrideLoops)
    {
        if (string.IsNullOrEmpty(effectName)) return null;
        if (pool?.PopObject(effectName) is not { } effect)
        {
            CustomDebug.Log($"No EffectHandler on effect with name {effectName}");
            return null;
        }
        if (shouldOverrideLoops) effect.SetLoop(isLooped);
        effect.Transform.SetParent(parent);
        if (transformMode == TransformMode.World) effect.Transform.SetPose(position, rotation == default ? Quaternion.Identity : rotation);
        if (transformMode == TransformMode.Local)
        {
            effect.Transform.LocalPosition = position;
            effect.Transform.LocalRotation = rotation;
        }
        effect.RefreshRelativeOrders();
        if (!shouldOverrideLoops || !isLooped) aliveHandler?.BindComponent(effect);
        return effect;
    }

    /// <summary>Plays an effect from its start, at the scale of its parent. Null passes through.</summary>
    public static EffectHandler? PlayOnce(EffectHandler? effect)
    {
        if (effect == null) return null;
        effect.Transform.LocalScale = Vector3.One;
        effect.Play();
        return effect;
    }

    public static void Return(IPoolHelper<string, EffectHandler>? pool, EffectHandler? effect)
    {
        if (effect != null && !effect.InPool) pool?.PushObject(effect);
    }
}
