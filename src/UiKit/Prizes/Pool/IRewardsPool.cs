namespace Modules.UiKit;

/// <summary>
/// Says which item a reward screen offers next, and remembers what the player has got. Items stand in named lists and go out
/// in their order. A meta key names the place that shows the reward: what it was offered is kept for it until the player
/// takes it or passes it over.
/// </summary>
public interface IRewardsPool
{
    Dictionary<string, List<RewardInfo>> Rewards { get; }
    Dictionary<string, PoolSettings> PoolsList { get; }
    List<string> InitiallyOpenedRewardsIds { get; }

    List<RewardInfo> GetReceivedRewards(string[] fromLists);

    /// <summary>One entry for each meta key, null where nothing is left. Null without keys or lists.</summary>
    RewardInfo?[]? GetNextRewards(string[] fromLists, bool dontReserve, string[] metas);

    /// <summary>Draws from the lists in turn; null if none has an item left.</summary>
    /// <param name="meta">The meta key.</param>
    /// <param name="fromLists">Names of lists.</param>
    /// <param name="skipReserved">Skip the item that is reserved for the key.</param>
    /// <param name="dontReserve">Don't reserve the drawn item.</param>
    RewardInfo? GetNextReward(string meta, string[] fromLists, bool skipReserved, bool dontReserve);

    RewardInfo? GetNextReward(string meta, string fromList, bool skipReserved, bool dontReserve);

    bool HasRewardFor(string meta, string fromList);
    bool HasRewardFor(string meta, string[] fromLists);

    /// <summary>What is open from the start counts as received.</summary>
    bool IsReceived(string id);

    bool CanBeReceived(RewardInfo reward);
    void MarkAsReceived(string id);
    void MarkAsNotReceived(string id);
    void MarkAllAsNotReceived();
    void ReserveReward(string meta, string id);
    void UnreserveReward(string id);
    string? GetSelectedItem(string meta);
    void SetSelectedItem(string meta, string id);

    /// <summary>Overrides the lists until the program ends.</summary>
    void SetPoolFromAbTest(Dictionary<string, List<RewardInfo>> abData);
}
