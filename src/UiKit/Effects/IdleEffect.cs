using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

/// <summary>An effect that plays for as long as its owner wants it.</summary>
[Authored]
public sealed class IdleEffect
{
    public bool shouldShow = true;
    public string idleEffectName = "";
    public Transform? root;
    public bool shouldOverrideLoops = true;
    public Vector3 localScale = Vector3.One;

    [NonSerialized] EffectHandler? handler;

    public bool IsCreated => handler != null;

    public Transform? Root => root;

    /// <summary>Does nothing while it plays already.</summary>
    public EffectHandler? CreateAndPlayEffect(string? keysPrefix = null, int ordersToAdd = 0)
    {
        if (!shouldShow || handler != null) return handler;
        string name = string.IsNullOrEmpty(keysPrefix) ? idleEffectName : $"{keysPrefix}_{idleEffectName}";
        handler = EffectManager.Instance.CreateSystem(
            name, true, default, Quaternion.Identity, root, TransformMode.Local, shouldOverrideLoops);
        if (handler == null) return null;
        handler.Transform.LocalScale = localScale;
        handler.AddSortingOrder(ordersToAdd);
        handler.Play();
        return handler;
    }

    public void SetFxKey(string key) => idleEffectName = key;

    public bool IsKeyEquals(string anotherKey) => idleEffectName == anotherKey;

    public void SetTransformRoot(Transform transform) => root = transform;

    public void StopEffect()
    {
        EffectManager.InstanceIfExist?.ReturnHandlerToPool(handler);
        handler = null;
    }

    public void PauseEffect()
    {
        if (handler is { IsPaused: false }) handler.Pause();
    }

    public void SetAlpha(float value)
    {
        if (handler != null) handler.Color = handler.Color.WithAlpha(value);
    }

    public void UpdateSortingOrder(int order = 0) => handler?.SetSortingOrder(order);

    public void SetParent(Transform parent) => handler?.Transform.SetParent(parent);
}
