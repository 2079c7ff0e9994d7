namespace Modules.UiKit;

/// <summary>
/// The rewards pool: decides which item a reward screen offers next, and stores which ones the player has received. Items are drawn
/// in order from named lists. A meta key names the slot that shows a reward; its item stays reserved for it until the player
/// receives or skips it.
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

    /// <summary>Draws from one list; null if it has no item left.</summary>
    /// <exception cref="KeyNotFoundException">The pool has no such list.</exception>
    RewardInfo? GetNextReward(string meta, string fromList, bool skipReserved, bool dontReserve);

    /// <summary>Draws without reserving. Like any draw, it may bring skipped items back or free another key's reservation.</summary>
    bool HasRewardFor(string meta, string fromList);
    bool HasRewardFor(string meta, string[] fromLists);

    /// <summary>Items that are premium or open from the start count as received.</summary>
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
