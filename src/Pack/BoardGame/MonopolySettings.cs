namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The settings of the board game. The three lists of lap rewards need an entry for every lap element.</summary>
public interface IMonopolySettings : IAdvertisedScreenSettings
{
    List<RewardType> LapsRewardsType { get; }

    /// <summary>The lists of the rewards pool for the lap reward with that index.</summary>
    Func<int, string[]> GetLapsRewardPoolLists { get; }

    /// <summary>Also given in the place of an item when the pool has none left.</summary>
    List<Reward> CurrencyLapsReawards { get; }
    List<int> LapsAmountForReward { get; }

    /// <summary>The laps at which the bar is full.</summary>
    Func<int> GetMaxLapsAmountForReward { get; }

    /// <summary>The cells in the order of the board.</summary>
    List<Reward> ReawardsOnBoard { get; }
    Func<int> GetMovesAmountInOneLap { get; }

    /// <summary>For the host's own use; the screen asks <see cref="GetRollCurrency"/>.</summary>
    int RollCurrency { get; }

    /// <summary>The rolls that the player holds now.</summary>
    Func<int> GetRollCurrency { get; }

    /// <summary>Credits the rolls of a video.</summary>
    Action OnWatchedAddForFreeRollCurrency { get; }

    /// <summary>Takes one roll.</summary>
    Action OnMadeRoll { get; }

    /// <summary>Takes the price of a purchase and credits its rolls.</summary>
    Action OnBoughtMainCurrency { get; }
    int RollCurrencyAmountForRw { get; }
    int RollCurrencyAmountForPurchase { get; }
    int RollCurrencyPurchasePrice { get; }
    Func<bool> IsPurchasePossible { get; }
    int RvButtonCooldownSeconds { get; }

    /// <summary>Notes the time of a video, for <see cref="GetLookedRvTime"/>.</summary>
    Action OnLookedRv { get; }

    /// <summary>On the local clock.</summary>
    Func<DateTime> GetLookedRvTime { get; }

    /// <summary>All moves made in this event.</summary>
    Func<int> GetMonopolyCharacterPositionOnBoard { get; }

    /// <summary>Adds one move.</summary>
    Action IncreaseCharacterPositionOnBorad { get; }

    /// <summary>Credits the reward of a cell or a lap, in the frame of the move that earns it. A lap's may be an item.</summary>
    Action<Reward> OnGetCurrencyReaward { get; }
}

/// <inheritdoc cref="IMonopolySettings"/>
public sealed class MonopolySettings : IMonopolySettings
{
    public List<RewardType> LapsRewardsType { get; set; } = null!;
    public Func<int, string[]> GetLapsRewardPoolLists { get; set; } = null!;
    public List<Reward> CurrencyLapsReawards { get; set; } = null!;
    public List<int> LapsAmountForReward { get; set; } = null!;
    public Func<int> GetMaxLapsAmountForReward { get; set; } = null!;
    public List<Reward> ReawardsOnBoard { get; set; } = null!;
    public Func<int> GetMovesAmountInOneLap { get; set; } = null!;
    public int RollCurrency { get; set; }
    public Func<int> GetRollCurrency { get; set; } = null!;
    public Action OnWatchedAddForFreeRollCurrency { get; set; } = null!;
    public Action OnMadeRoll { get; set; } = null!;
    public Action OnBoughtMainCurrency { get; set; } = null!;
    public int RollCurrencyAmountForRw { get; set; }
    public int RollCurrencyAmountForPurchase { get; set; }
    public int RollCurrencyPurchasePrice { get; set; }
    public Func<bool> IsPurchasePossible { get; set; } = null!;
    public int RvButtonCooldownSeconds { get; set; }
    public Action OnLookedRv { get; set; } = null!;
    public Func<DateTime> GetLookedRvTime { get; set; } = null!;
    public Func<int> GetMonopolyCharacterPositionOnBoard { get; set; } = null!;
    public Action IncreaseCharacterPositionOnBorad { get; set; } = null!;
    public Action<Reward> OnGetCurrencyReaward { get; set; } = null!;
    public string? Placement => RewardedVideoPlacements.Monopoly;
}
