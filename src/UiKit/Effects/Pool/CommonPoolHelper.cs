using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Pool;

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
        var template = link.GetAsset() as SceneObject;
        if (template == null) PoolManager.Log($"Asset with GUID: {link.assetGUID} was not loaded.");
        return template;
    }
}
