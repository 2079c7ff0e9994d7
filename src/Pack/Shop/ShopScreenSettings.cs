using Engine;
using Engine.Rendering;
using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>The kinds of <see cref="ShopScreen"/>. Only the lottery behaves differently.</summary>
public enum ShopScreenType { Default = 0, Premium = 1, Lottery = 2 }

/// <summary>What a slot costs: currency, or a video (in the lottery, the first chest nothing).</summary>
public enum ShopSlotButtonType { Currency = 0, Advertising = 1 }

/// <summary>The settings of the shop screen.</summary>
public interface IShopScreenSettings : IRewardedScreenSettings, IAdvertisedScreenSettings
{
    ShopScreenType ShopScreenType { get; }
    Func<int, string[]> GetRewardsPoolListsSlot { get; }
    Func<Reward, int> GetSlotPrice { get; }
    Func<Reward, Sprite?> GetSlotCurrencyIcon { get; }
    Func<int> GetCurrencyCount { get; }

    /// <summary>The reward of a slot that the pool can't fill.</summary>
    Func<int, Reward> GetRewardForSlot { get; }

    /// <summary>The lottery hides the first two of them beside its best prize.</summary>
    Func<List<Reward>> GetCurrencyRewards { get; }

    /// <summary>Credits a reward, in the frame in which its slot is opened.</summary>
    Action<Reward>? OnClaimedCallback { get; }
    Action<int> SpendMoney { get; }
    Action? OnScreenHide { get; }

    /// <summary>The parent of the scene view; null for the screen itself.</summary>
    Transform? Root { get; }
    string? CharacterSkinName { get; }
    string? CharacterAnimationName { get; }

    /// <summary>Required: asked about the view when the screen is disabled.</summary>
    Func<SceneObject, bool> ShouldDestroyView { get; }
}

/// <inheritdoc cref="IShopScreenSettings"/>
public sealed class ShopScreenSettings : IShopScreenSettings
{
    public ShopScreenType ShopScreenType { get; set; }
    public Func<int, string[]> GetRewardsPoolListsSlot { get; set; } = null!;
    public Func<Reward, int> GetSlotPrice { get; set; } = null!;
    public Func<Reward, Sprite?> GetSlotCurrencyIcon { get; set; } = null!;
    public Func<int> GetCurrencyCount { get; set; } = null!;
    public Func<int, Reward> GetRewardForSlot { get; set; } = null!;
    public Func<List<Reward>> GetCurrencyRewards { get; set; } = null!;
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Action<int> SpendMoney { get; set; } = null!;
    public Action? OnScreenHide { get; set; }
    public Transform? Root { get; set; }
    public string? CharacterSkinName { get; set; }
    public string? CharacterAnimationName { get; set; }
    public Func<SceneObject, bool> ShouldDestroyView { get; set; } = null!;
    public string? Placement { get; set; }
    public bool ShouldSkipReservedReward { get; set; }
    public bool ShouldReserveReward { get; set; }
}
