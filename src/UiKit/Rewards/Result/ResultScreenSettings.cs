namespace Modules.UiKit;

/// <summary>The settings of the kit's plain result screen.</summary>
public interface IResultScreenSettings : IScreenSettings
{
    int LevelNumber { get; }
    string HeaderText { get; }
    bool ShouldIncludeLevelInHeader { get; }

    /// <summary>One row each; they are only shown.</summary>
    List<Reward> CurrencyRewards { get; }

    /// <summary>The fill of the bar before this level, 0 to 1.</summary>
    float StartProgress { get; }

    /// <summary>The fill after it. At 1 the next item of the pool is offered.</summary>
    float EndProgress { get; }

    /// <summary>The reward of the video button.</summary>
    Reward RewardButtonReward { get; }
    Reward NormalButtonReward { get; }
    string Placement { get; }
    Action? OnScreenHide { get; }

    /// <summary>Credits a reward.</summary>
    Action<Reward>? OnClaimedCallback { get; set; }
    Func<string[]> GetRewardPoolLists { get; }

    /// <summary>The placement of the item's video.</summary>
    string GetProgressRewardPlacement { get; }
    bool ShouldHideProgressBar { get; }

    /// <summary>Shows only a skip button in place of the two claim buttons.</summary>
    bool IsWithoutReward { get; }
}

/// <inheritdoc cref="IResultScreenSettings"/>
public sealed class ResultScreenSettings : IResultScreenSettings
{
    public int LevelNumber { get; set; }
    public string HeaderText { get; set; } = "";
    public bool ShouldIncludeLevelInHeader { get; set; }
    public List<Reward> CurrencyRewards { get; set; } = [];
    public float StartProgress { get; set; }
    public float EndProgress { get; set; }
    public Reward RewardButtonReward { get; set; } = null!;
    public Reward NormalButtonReward { get; set; } = null!;
    public string Placement { get; set; } = RewardedVideoPlacements.ResultScreen;
    public Action? OnScreenHide { get; set; }
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Func<string[]> GetRewardPoolLists { get; set; } = static () => [];
    public string GetProgressRewardPlacement { get; set; } = RewardedVideoPlacements.ResultScreenProgressReward;
    public bool ShouldHideProgressBar { get; set; }
    public bool IsWithoutReward { get; set; }
}
