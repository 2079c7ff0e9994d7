using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>The settings of the room of nine chests.</summary>
public interface IChestRoomSettings : IRewardedScreenSettings
{
    /// <summary>The eight rewards of the ordinary chests.</summary>
    List<Reward>? CurrencyRewards { get; }

    /// <summary>The pool lists that the best prize comes from.</summary>
    string[] RewardsPoolLists { get; }

    /// <summary>How many chests are opened before the one with the best prize.</summary>
    int BestPrizeOpenIndex { get; }

    /// <summary>The best prize when the pool has nothing.</summary>
    Func<Reward> GetCurrencyForBestReward { get; }
    Func<int> GetMoney { get; }
    Func<int> GetKeys { get; }

    /// <summary>A negative amount removes keys.</summary>
    Action<int> AddKeys { get; }

    /// <summary>Credits a reward, as soon as its chest begins to open.</summary>
    Action<Reward>? OnClaimedCallback { get; }
    Action? OnScreenHide { get; }
}

/// <inheritdoc cref="IChestRoomSettings"/>
public sealed class ChestRoomSettings : IChestRoomSettings
{
    public List<Reward>? CurrencyRewards { get; set; }
    public string[] RewardsPoolLists { get; set; } = [];
    public int BestPrizeOpenIndex { get; set; }
    public Func<Reward> GetCurrencyForBestReward { get; set; } = null!;
    public Func<int> GetMoney { get; set; } = null!;
    public Func<int> GetKeys { get; set; } = null!;
    public Action<int> AddKeys { get; set; } = null!;
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Action? OnScreenHide { get; set; }
    public bool ShouldSkipReservedReward { get; set; } = true;
    public bool ShouldReserveReward { get; set; } = true;
}
