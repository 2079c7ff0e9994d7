using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>The settings of the single chest.</summary>
public interface ISingleChestSettings : IAdvertisedScreenSettings, IRewardedScreenSettings
{
    /// <summary>Present the gift in the "Unlock" popup instead of the screen's own panel.</summary>
    bool ShouldUseUnlockPopup { get; }
    string[] RewardPoolLists { get; }

    /// <summary>The word in the header; null for the gift's own name.</summary>
    string? GiftName { get; }

    /// <summary>The gift when the pool has nothing.</summary>
    Func<Reward> GetCurrencyForReward { get; }

    /// <summary>Credits the gift, as soon as the chest begins to open.</summary>
    Action<Reward>? OnClaimedCallback { get; }

    /// <summary>Called after the hide, with whether the gift was received.</summary>
    Action<bool>? OnScreenHide { get; }
    Action? OnGiftOpenStart { get; }
}

/// <inheritdoc cref="ISingleChestSettings"/>
public sealed class SingleChestSettings : ISingleChestSettings
{
    public bool ShouldUseUnlockPopup { get; set; }
    public string[] RewardPoolLists { get; set; } = [];
    public string? GiftName { get; set; }
    public Func<Reward> GetCurrencyForReward { get; set; } = null!;
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Action<bool>? OnScreenHide { get; set; }
    public Action? OnGiftOpenStart { get; set; }
    public string? Placement { get; set; } = RewardedVideoPlacements.SingleChest;
    public bool ShouldSkipReservedReward { get; set; }
    public bool ShouldReserveReward { get; set; } = true;
}
