/*
 * Feeds the pool helper from a dictionary of templates already in memory. The base asks
 * FindTemplate while a key has no cached pool, so a template added after a failed pop is found at
 * the next one.
 */
using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

/// <summary>A pool helper over loaded templates. It changes the dictionary that it was given.</summary>
public class CommonPoolHelperEx<TKey, TComponent>(Dictionary<TKey, SceneObject> assets) : PoolHelperBase<TKey, TComponent>
    where TKey : notnull where TComponent : Component
{
    readonly Dictionary<TKey, SceneObject> assets = assets;

    public override void ClearByPrefix(string prefix)
    {
        // Both dictionaries must lose the key: a pool left in the cache would go on serving it
        // without asking for a template.
        foreach (var key in pools.Keys.Where(HasPrefix).ToArray()) pools.Remove(key);
        foreach (var key in assets.Keys.Where(HasPrefix).ToArray()) assets.Remove(key);

        bool HasPrefix(TKey key) => $"{key}".StartsWith(prefix, StringComparison.Ordinal);
    }

    public override void AddAssets(Dictionary<TKey, SceneObject> assets)
    {
        foreach (var (key, template) in assets) this.assets.TryAdd(key, template);
    }

    protected override SceneObject? FindTemplate(TKey key)
    {
        // Tells a known key with a null template from a missing key.
        bool isKnown = assets.TryGetValue(key, out var template);
        if (template != null) return template;
        PoolManager.Log(isKnown ? "SceneObject IsNull." : "Cannot find SceneObject.");
        return null;
    }
}
