using Engine;
using Metagame;
using Modules.General;
using Modules.UiKit;

/// <summary>Prices and goods of the item store, fixed when the game starts.</summary>
public sealed class CustomThreeItemShopScreenSettings : IThreeItemShopScreenSettings
{
    readonly List<Reward> rewardCoins =
    [
        Prizes.Coins(Tuning.ThreeItemsStoreRewardCoinsForAdsItem1),
        Prizes.Coins(Tuning.ThreeItemsStoreRewardCoinsForAdsItem2),
        Prizes.Coins(Tuning.ThreeItemsStoreRewardCoinsForAdsItem3),
    ];

    /// <summary>The last slot always costs a video, so its price is never seen.</summary>
    public ThreeItemShopRewardInfo[] RewardInfos { get; } =
    [
        new() { price = Tuning.ThreeItemsStorePriceItem1 },
        new() { price = Tuning.ThreeItemsStorePriceItem2 },
        new() { price = int.MaxValue },
    ];

    public Transform? Root => null;
    public bool CanUseAdsButtonAgainstInactive => false;
    public Func<int, string[]> GetRewardsPoolListsSlot => static _ => [PrizeLists.ThreeItemShop];
    public Func<int, Reward> GetRewardForSlot => slot => rewardCoins[slot];
    public Func<int> GetMoney => static () => Env.Instance.Inventory.Coins.Count;
    public Action<int> SpendMoney => static count => Env.Instance.Inventory.Coins.TryAdd(-count);
    public Action<Reward>? OnOpen => OnOpenHandler;
    public Action? OnClose => static () => Env.Instance.Taptic.Make(HapticPreset.LightImpact);
    public string? Placement => RewardedVideoPlacements.ThreeItemShop;
    public bool ShouldSkipReservedReward => true;
    public bool ShouldReserveReward => true;

    static AbTestData Tuning => Env.Instance.ABTestData;

    static void OnOpenHandler(Reward goods)
    {
        var item = Prizes.Credit(goods);
        EventDispatcher.Dispatch(new BuyCompleteEvent(item?.AssetType ?? goods.Id));
    }
}
