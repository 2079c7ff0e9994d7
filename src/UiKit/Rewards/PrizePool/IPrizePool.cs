namespace Modules.UiKit;

/// <summary>The predecessor of <see cref="IRewardsPool"/>. It never takes a prize that is reserved for another meta key.</summary>
public interface IPrizePool<TList, TPrizeInfo> where TList : notnull where TPrizeInfo : class, IPrizeInfo
{
    Dictionary<TList, List<TPrizeInfo>> Rewards { get; set; }

    /// <summary>A new list of the keys of <see cref="Rewards"/>.</summary>
    List<TList> PoolsList { get; }

    List<TPrizeInfo> GetReceivedRewards(TList[] fromLists);

    /// <summary>Draws from the lists in turn; null if none has a prize left.</summary>
    TPrizeInfo? GetNextPrize(string meta, TList[] fromLists, bool markAsReceived, bool skipReserved);

    /// <summary>Draws a prize, and reserves it for the key or marks it as received; null if none is left.</summary>
    /// <exception cref="KeyNotFoundException">The pool has no such list.</exception>
    TPrizeInfo? GetNextPrize(string meta, TList fromList, bool markAsReceived, bool skipReserved);

    bool IsReceived(IPrizeInfo prize);
    bool CanBeReceived(IPrizeInfo prize);
    void MarkAsReceived(IPrizeInfo prize);
    void MarkAsNotReceived(IPrizeInfo prize);
    void MarkAllAsNotReceived();
    void ReserveReward(string meta, IPrizeInfo prize);
    void UnreserveReward(IPrizeInfo prize);

    /// <summary>Replaces the lists by lists of ids, if the pool can make prizes from ids.</summary>
    void SetPoolFromAbTest(Dictionary<string, List<string>> abData);
}
