/*
 * Hands out pooled components by key, with the pools themselves owned by PoolManager. The base
 * class caches a pool for each key and asks its subclass for a template when the cache has none.
 * One subclass reads templates from a dictionary that can grow and shrink, the other gets them
 * through asset links. Instances go back through the manager, which finds their pool without the
 * key.
 */
using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>The base of the pool helpers: finds the pool of a key once, and caches it.</summary>
public abstract class PoolHelperBase<TKey, TComponent> : IPoolHelper<TKey, TComponent> where TKey : notnull where TComponent : Component
{
    protected readonly Dictionary<TKey, ComponentPool> pools = [];

    public TComponent? PopObject(TKey key) => (pools.GetValueOrDefault(key) ?? CreatePool(key))?.Pop() as TComponent;

    public void PushObject(TComponent component)
    {
        // Without a manager, or when no pool knows the instance, nothing could take it back, so
        // its whole scene object is destroyed.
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
        if (FindTemplate(key) is not { } template) return null;
        if (template.GetComponent<TComponent>() is not { } component)
        {
            PoolManager.Log($"Resource doesn't contain TComponent component. Name = {key}");
            return null;
        }
        // The manager's defaults apply: a new pool starts with one idle instance and the first pop
        // takes that one.
        var pool = PoolManager.Instance?.GetComponentPool(component);
        if (pool != null) pools[key] = pool;
        return pool;
    }
}

/// <summary>A pool helper over loaded templates. It changes the dictionary that it was given.</summary>
public class CommonPoolHelperEx<TKey, TComponent>(Dictionary<TKey, SceneObject> assets) : PoolHelperBase<TKey, TComponent>
    where TKey : notnull where TComponent : Component
{
    readonly Dictionary<TKey, SceneObject> assets = assets;

    public override void ClearByPrefix(string prefix)
    {
        // The match is ordinal on the key's text: "fx_" removes "fx_hit" but not "Fx_hit". Once
        // both entries are gone, AddAssets can give the key a different template.
        foreach (var key in pools.Keys.Where(HasPrefix).ToArray()) pools.Remove(key);
        foreach (var key in assets.Keys.Where(HasPrefix).ToArray()) assets.Remove(key);

        bool HasPrefix(TKey key) => $"{key}".StartsWith(prefix, StringComparison.Ordinal);
    }

    public override void AddAssets(Dictionary<TKey, SceneObject> assets)
    {
        // TryAdd keeps the entry of a known key, even one whose template is null.
        foreach (var (key, template) in assets) this.assets.TryAdd(key, template);
    }

    protected override SceneObject? FindTemplate(TKey key)
    {
        bool isKnown = assets.TryGetValue(key, out var template);
        if (template != null) return template;
        PoolManager.Log(isKnown ? "SceneObject IsNull." : "Cannot find SceneObject.");
        return null;
    }
}

/// <summary>A pool helper over asset links. A template is loaded at the first pop of its key; the catalogue never changes.</summary>
public class CommonPoolHelper<TKey, TComponent>(Dictionary<TKey, AssetLink> assets) : PoolHelperBase<TKey, TComponent>
    where TKey : notnull where TComponent : Component
{
    protected override SceneObject? FindTemplate(TKey key)
    {
        if (!assets.TryGetValue(key, out var link))
        {
            PoolManager.Log($"Cannot find asset. Name = {key}.");
            return null;
        }
        // Anything but a SceneObject becomes null here and is reported like a failed load.
        var template = link.GetAsset() as SceneObject;
        if (template == null) PoolManager.Log($"Asset with GUID: {link.assetGUID} was not loaded.");
        return template;
    }
}
