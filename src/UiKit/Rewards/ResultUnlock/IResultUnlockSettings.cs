using Modules.UiKit.FlowKit;
using static Modules.UiKit.UiScreenResultUnlock;

namespace Modules.UiKit;

/// <summary>What the screen after a won level shows, and who gets what it pays.</summary>
public interface IResultUnlockSettings : IBeforeScreenSettings, IAfterScreenSettings
{
    /// <summary>What the player had before this level.</summary>
    int CurrentStarsCount { get; }

    /// <summary>Won in this level.</summary>
    int StarsReward { get; }

    /// <summary>Stars that the current target takes, and then the next one.</summary>
    int CurrentShapeStarsCount { get; }
    Func<int> NextShapeStarsCount { get; }

    /// <summary>Won in this level.</summary>
    int CoinsReward { get; }

    RewardImageSettings? RewardImageSettings { get; }
    Func<RewardImageSettings> NextRewardImageSettings { get; }

    /// <summary>What a watched video makes of the coins.</summary>
    int CoinsRewardMultiplier { get; }

    /// <summary>Stars before coins, not after them.</summary>
    bool FirstShowStarsReward { get; }
    StarsRewardType StarsRewardType { get; }

    /// <summary>The builder says what the target costs.</summary>
    bool FillBuilderRewardSettings { get; }

    /// <summary>How many coins the player has.</summary>
    Func<int> GetCurrency { get; }

    /// <summary>Gives stars, or takes them if negative.</summary>
    Action<int>? OnGetStars { get; }
    Action<int>? OnGetCoins { get; }

    /// <summary>The prize of a target was taken.</summary>
    Action? OnRewardComplete { get; }
    Action? OnHide { get; }
}
