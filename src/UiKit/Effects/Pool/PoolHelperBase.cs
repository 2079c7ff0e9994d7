/*
 * Maps keys to the pools of the shared PoolManager. A pop uses the cached pool or has CreatePool
 * get one from the subclass's template; a push ignores keys and asks the manager which pool knows
 * the instance.
 */
using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>The base of the pool helpers: finds the pool of a key once, and caches it.</summary>
public abstract class PoolHelperBase<TKey, TComponent> : IPoolHelper<TKey, TComponent> where TKey : notnull where TComponent : Component
{
    protected readonly Dictionary<TKey, ComponentPool> pools = [];

    public TComponent? PopObject(TKey key) => (pools.GetValueOrDefault(key) ?? CreatePool(key))?.Pop() as TComponent;

    public void PushObject(TComponent component)
    {
        // With autoCreate on, a foreign instance would become the template of a new pool.
        if (PoolManager.Instance?.GetComponentPool(component, autoCreate: false) is not { } pool)
        {
            if (component != null) EngineObject.Destroy(component.SceneObject);
        }
        else if (pool.CanHandlePush(component)) pool.Push(component);
        else if (pool.InPool(component)) PoolManager.Log($"{component.GetType().Name} already in pool.");
    }

    public virtual void ClearByPrefix(string prefix) { }

    public virtual void AddAssets(Dictionary<TKey, SceneObject> assets) { }

    /// <summary>Null, after a message, if the key has none.</summary>
    protected abstract SceneObject? FindTemplate(TKey key);

    ComponentPool? CreatePool(TKey key)
    {
        // A failure is not cached, so the next pop of the key tries again.
        if (FindTemplate(key) is not { } template) return null;
        if (template.GetComponent<TComponent>() is not { } component)
        {
            PoolManager.Log($"Resource doesn't contain TComponent component. Name = {key}");
            return null;
        }
        // Two keys with the same template component get the same pool.
        var pool = PoolManager.Instance?.GetComponentPool(component);
        if (pool != null) pools[key] = pool;
        return pool;
    }
}
