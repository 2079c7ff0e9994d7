using Modules.UiKit.FlowKit;
using static Modules.UiKit.UiScreenResultUnlock;

namespace Modules.UiKit;

/// <summary>The settings of the result screen after a won level: the amounts that it shows, and the callbacks that credit them.</summary>
public interface IResultUnlockSettings : IBeforeScreenSettings, IAfterScreenSettings
{
    /// <summary>The stars that the player had before this level.</summary>
    int CurrentStarsCount { get; }

    /// <summary>The stars won in this level.</summary>
    int StarsReward { get; }

    /// <summary>The stars needed for the current target.</summary>
    int CurrentShapeStarsCount { get; }

    /// <summary>The stars needed for the target after it; 0 if there is none.</summary>
    Func<int> NextShapeStarsCount { get; }

    /// <summary>The coins won in this level.</summary>
    int CoinsReward { get; }

    RewardImageSettings? RewardImageSettings { get; }
    Func<RewardImageSettings> NextRewardImageSettings { get; }

    /// <summary>The factor by which a watched video multiplies the coins.</summary>
    int CoinsRewardMultiplier { get; }

    /// <summary>Whether the stars part comes before the coins part.</summary>
    bool FirstShowStarsReward { get; }
    StarsRewardType StarsRewardType { get; }

    /// <summary>Whether a builder target takes its price from the builder, and its sprites from the screen's template.</summary>
    bool FillBuilderRewardSettings { get; }

    /// <summary>Returns the player's coin balance.</summary>
    Func<int> GetCurrency { get; }

    /// <summary>Credits stars; a negative amount debits them.</summary>
    Action<int>? OnGetStars { get; }
    Action<int>? OnGetCoins { get; }

    /// <summary>Called when the prize of a content target has been taken.</summary>
    Action? OnRewardComplete { get; }
    Action? OnHide { get; }
}
