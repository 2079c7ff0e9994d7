using Engine;
using Engine.Rendering;
using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>One slot of the shop. The settings give its price; the screen fills in the rest at each showing.</summary>
public sealed class ThreeItemShopRewardInfo
{
    public int price;
    public Sprite? currencyIcon;

    /// <summary>It costs a video instead of its price.</summary>
    public bool isAds;
    public Reward reward = null!;
}

/// <summary>The settings of the three-item shop.</summary>
public interface IThreeItemShopScreenSettings : IAdvertisedScreenSettings, IRewardedScreenSettings
{
    ThreeItemShopRewardInfo[] RewardInfos { get; }

    /// <summary>The parent of the scene view; null for the top level of the scene.</summary>
    Transform? Root { get; }

    /// <summary>A slot that the player can't afford turns into a video slot.</summary>
    bool CanUseAdsButtonAgainstInactive { get; }
    Func<int, string[]> GetRewardsPoolListsSlot { get; }

    /// <summary>The reward of a slot that the pool can't fill.</summary>
    Func<int, Reward> GetRewardForSlot { get; }
    Func<int> GetMoney { get; }
    Action<int> SpendMoney { get; }

    /// <summary>Credits the reward of an opened slot.</summary>
    Action<Reward>? OnOpen { get; }
    Action? OnClose { get; }
}

/// <inheritdoc cref="IThreeItemShopScreenSettings"/>
public sealed class ThreeItemShopScreenSettings : IThreeItemShopScreenSettings
{
    public ThreeItemShopRewardInfo[] RewardInfos { get; set; } = null!;
    public Transform? Root { get; set; }
    public bool CanUseAdsButtonAgainstInactive { get; set; }
    public Func<int, string[]> GetRewardsPoolListsSlot { get; set; } = null!;
    public Func<int, Reward> GetRewardForSlot { get; set; } = null!;
    public Func<int> GetMoney { get; set; } = null!;
    public Action<int> SpendMoney { get; set; } = null!;
    public Action<Reward>? OnOpen { get; set; }
    public Action? OnClose { get; set; }
    public string? Placement => RewardedVideoPlacements.ThreeItemShop;
    public bool ShouldSkipReservedReward { get; set; } = true;
    public bool ShouldReserveReward { get; set; } = true;
}
