/*
 * Lists the effects of the rewarded rating popup and hands them out by prefixed key, in the form
 * in which the popup gives them to the EffectManager.
 */
using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Modules.UiKit;

public static class RateUsEffectKeys
{
    public const string FxGUIRateUsFlash = "FxGUIRateUsFlash";
    public const string FxGUIRateUsIdle = "FxGUIRateUsIdle";
}

/// <summary>The effects of the rewarded rating popup, under names of their own.</summary>
public sealed class RateUsRewardedAssetHandler : Component
{
    [Authored] public string keysPrefix = "";
    [Authored] public List<RateUsRewardedAssetItemFX> itemsDatabase = [];

    /// <summary>
    /// Builds a new dictionary on each call. Prefix "RateUs" and key "FxGUIRateUsIdle" give
    /// "RateUs_FxGUIRateUsIdle"; two items with the same key throw.
    /// </summary>
    public Dictionary<string, SceneObject> Get() => itemsDatabase.ToDictionary(item => $"{keysPrefix}_{item.FxKey}", item => item.FxAsset);
}

[Authored]
public sealed class RateUsRewardedAssetItemFX : IFxItem
{
    public string fxKey = "";
    public SceneObject fxAsset = null!;

    public string FxKey => fxKey;
    public SceneObject FxAsset => fxAsset;
}
