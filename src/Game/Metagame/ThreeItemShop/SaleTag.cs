using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>
/// The sale tag of a store slot, with the regular price struck out. Prices go by slot, so without it an item would seem to change
/// its price at random from one visit to the next.
/// </summary>
public sealed class SaleTag : Component
{
    /// <summary>The slot that wears the tag, and the one that asks the regular price.</summary>
    [Authored] public ThreeItemShopRewardSlot slot = null!, regularSlot = null!;
    [Authored] public SceneObject tag = null!;
    [Authored] public Label regularPriceLabel = null!;

    int shownPrice;

    protected override void OnLateFrame()
    {
        if (slot.RewardInfo is not { } offer || regularSlot.RewardInfo is not { } regular) return;
        tag.SetActive(!offer.isAds && !slot.IsOpened && offer.price < regular.price);
        if (shownPrice == regular.price) return;
        shownPrice = regular.price;
        regularPriceLabel.Text = shownPrice.ToString();
    }
}
