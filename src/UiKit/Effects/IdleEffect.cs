/*
 * Keeps at most one running effect for its owner, taken from the EffectManager and placed in the
 * local space of root. CreateAndPlayEffect fills the kept handler and StopEffect empties it; the
 * other calls on the effect do nothing while there is none.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

/// <summary>A pooled effect that plays until its owner stops it.</summary>
[Authored]
public sealed class IdleEffect
{
    public bool shouldShow = true;
    public string idleEffectName = "";
    public Transform? root;
    public bool shouldOverrideLoops = true;
    public Vector3 localScale = Vector3.One;

    [NonSerialized] readonly KeptEffect effect = new();

    public bool IsCreated => effect.Handler != null;

    public Transform? Root => root;

    /// <summary>Does nothing while it plays already.</summary>
    public EffectHandler? CreateAndPlayEffect(string? keysPrefix = null, int ordersToAdd = 0)
    {
        if (!shouldShow || IsCreated) return effect.Handler;
        // With the prefix "gold" and the name "glow", the key is "gold_glow".
        string name = string.IsNullOrEmpty(keysPrefix) ? idleEffectName : $"{keysPrefix}_{idleEffectName}";
        // With shouldOverrideLoops on, the effect is looped and not bound to the alive handler, so
        // only a call such as StopEffect returns it.
        effect.Handler = EffectManager.Instance.CreateSystem(
            name, true, default, Quaternion.Identity, root, TransformMode.Local, shouldOverrideLoops);
        if (effect.Handler is not { } handler) return null;
        handler.Transform.LocalScale = localScale;
        handler.AddSortingOrder(ordersToAdd);
        handler.Play();
        return handler;
    }

    public void SetFxKey(string key) => idleEffectName = key;

    public bool IsKeyEquals(string anotherKey) => idleEffectName == anotherKey;

    public void SetTransformRoot(Transform root) => this.root = root;

    public void StopEffect()
    {
        // InstanceIfExist allows for a manager that is already gone; the handler is forgotten
        // either way.
        EffectManager.InstanceIfExist?.ReturnHandlerToPool(effect.Handler);
        effect.Handler = null;
    }

    public void PauseEffect()
    {
        if (effect.Handler is { IsPaused: false } handler) handler.Pause();
    }

    public void SetAlpha(float value)
    {
        if (effect.Handler is { } handler) handler.Color = handler.Color.WithAlpha(value);
    }

    /// <summary>
    /// Replaces the order of every renderer, including what ordersToAdd contributed: 2 and 5 both
    /// become 10 for order 10.
    /// </summary>
    public void UpdateSortingOrder(int order = 0) => effect.Handler?.SetSortingOrder(order);

    public void SetParent(Transform parent) => effect.Handler?.Transform.SetParent(parent);
}
