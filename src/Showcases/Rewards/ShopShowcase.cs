using Modules.UiKit;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The shop screen as a shop; the coins are enough for one of the two items that have a price.</summary>
public class ShopShowcase() : KitRewardShowcase(UiScreenType.Shop)
{
    const int Price = 350;

    protected virtual ShopScreenType Kind => ShopScreenType.Default;

    protected override IScreenSettings MakeSettings() => new ShopScreenSettings
    {
        ShopScreenType = Kind,
        GetRewardsPoolListsSlot = static _ => Lists,
        GetSlotPrice = static _ => Price,
        GetSlotCurrencyIcon = static _ => Icon("coin"),
        GetCurrencyCount = () => Balance,
        GetRewardForSlot = static slot => Coins(100 * (slot + 1)),
        GetCurrencyRewards = static () => [Coins(75), Gems(5)],
        OnClaimedCallback = Credit,
        OnScreenHide = OfferAnotherVisit,
        SpendMoney = price => Host.Add(CurrencyKeys.Soft, -price),
        CharacterSkinName = Kind == ShopScreenType.Default ? ShopContent.PlainSkin : ShopContent.FestiveSkin,
        CharacterAnimationName = ShopContent.Greeting,
        ShouldDestroyView = static _ => true,
        Placement = Kind == ShopScreenType.Lottery ? RewardedVideoPlacements.Lottery : RewardedVideoPlacements.VipShop,
    };
}
