using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>How the gallery presents one of the pool's lists.</summary>
[Authored]
public sealed class PoolSettings
{
    [Authored] int order, unlockPrice;
    [Authored] Sprite? icon;
    [Authored] bool isVisibleInGallery, isPurchasableInGallery, isItemsSelectable;

    public int Order => order;
    public Sprite? Icon => icon;
    public int UnlockPrice => unlockPrice;
    public bool IsVisibleInGallery => isVisibleInGallery;
    public bool IsPurchasableInGallery => isPurchasableInGallery;
    public bool IsItemsSelectable => isItemsSelectable;
}
