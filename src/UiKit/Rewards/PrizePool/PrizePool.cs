/*
 * Hands out prizes from keyed lists and records for each meta key which prize is reserved and
 * which list gave the last one. The overload for several lists picks a list and leaves the draw to
 * the overload for one list, which then reserves the prize or marks it as received. A new draw
 * takes the first prize in list order that is not received, skipped or reserved for any key. The
 * record is read once, on first use, and changes to it must be followed by Save.
 */
using Engine;
using Modules.General;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>The older, generic rewards pool. It saves under the path of <see cref="RewardsPool"/>: never register both.</summary>
[Obsolete("Use RewardsPool.")]
public class PrizePool<TList, TPrizeInfo> : ScriptableSingleton<PrizePool<TList, TPrizeInfo>>, IPrizePool<TList, TPrizeInfo>,
    IInitializableService where TList : notnull where TPrizeInfo : class, IPrizeInfo
{
    const string SavedDataPath = "prize_pool.saved_data";
    const int DefaultOrder = 700;

    [Authored] Dictionary<TList, List<TPrizeInfo>> prizePools = [];
    Dictionary<TList, List<TPrizeInfo>>? prizePoolsOverride;

    public int Order { get; set; } = DefaultOrder;

    public int ServiceId { get; set; } = DefaultOrder;

    /// <summary>
    /// An assigned dictionary hides the authored one as a whole and isn't part of the saved record.
    /// </summary>
    public Dictionary<TList, List<TPrizeInfo>> Rewards { get => prizePoolsOverride ?? prizePools; set => prizePoolsOverride = value; }

    public List<TList> PoolsList => [.. Rewards.Keys];

    IDataStateService DataState => field ??= Services.GetRequiredService<IDataStateService>();

    PrizePoolSavedData SavedData => field ??= DataState.Get<PrizePoolSavedData>(SavedDataPath) ?? new();

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        container.AddSingletonService<PrizePool<TList, TPrizeInfo>, IPrizePool<TList, TPrizeInfo>>(this);
        onCompleteCallback?.Invoke();
    }

    public List<TPrizeInfo> GetReceivedRewards(TList[] fromLists) => [.. fromLists.SelectMany(list => Rewards[list]).Where(IsReceived)];

    public TPrizeInfo? GetNextPrize(string meta, TList[] fromLists, bool markAsReceived, bool skipReserved)
    {
        if (fromLists.Length == 0) return null;
        int loop = SavedData.GetCurrentLoop(meta);
        // An existing reservation is looked for in the list that gave the last prize, without
        // moving the turn. The clamp covers a record that doesn't fit the array: -1 becomes 0, and
        // 4 with three lists becomes 2.
        if (SavedData.GetReservedReward(meta) != null && DrawFrom(Math.Clamp(loop, 0, fromLists.Length - 1)) is { } kept) return kept;
        foreach (int index in ListRotation.After(loop, fromLists.Length))
        {
            if (DrawFrom(index) is not { } prize) continue;
            // The turn moves just when a list yields a prize; exhausted lists are passed over.
            SavedData.loops[meta] = index;
            Save();
            return prize;
        }
        return null;

        TPrizeInfo? DrawFrom(int index) => GetNextPrize(meta, fromLists[index], markAsReceived, skipReserved);
    }

    public TPrizeInfo? GetNextPrize(string meta, TList fromList, bool markAsReceived, bool skipReserved)
    {
        if (!Rewards.TryGetValue(fromList, out var prizes)) throw new KeyNotFoundException($"List {fromList} not found in prizes pool.");
        if (SavedData.GetReservedReward(meta) is { } reservedId)
        {
            // A passed-over prize is noted as skipped, so the draw below can't return it at once.
            // Without skipReserved the same prize comes back on each call while the list still
            // contains it.
            if (skipReserved) SavedData.skipped.Add(reservedId);
            else if (prizes.Find(prize => prize.Id == reservedId) is { } kept) return kept;
            SavedData.reserved.Remove(meta);
            Save();
        }
        // The key's own reservation is gone by now, so the test for a holder excludes prizes that
        // are kept for other keys.
        if (prizes.Find(prize => CanBeReceived(prize) && SavedData.GetReservedMeta(prize.Id) == null) is { } next)
        {
            if (markAsReceived) MarkAsReceived(next);
            else ReserveReward(meta, next);
            return next;
        }
        // Once nothing is free, this list's skipped prizes return to play. With A and B, reserving
        // draws and skipReserved set, the calls give A, B, A: the third skips B, finds nothing,
        // clears both marks and draws again. Each repeat has removed at least one mark, so the
        // recursion ends.
        if (!prizes.Exists(prize => SavedData.skipped.Contains(prize.Id))) return null;
        foreach (var prize in prizes) SavedData.skipped.Remove(prize.Id);
        Save();
        return GetNextPrize(meta, fromList, markAsReceived, skipReserved);
    }

    public bool IsReceived(IPrizeInfo prize) => SavedData.received.Contains(prize.Id);

    public bool CanBeReceived(IPrizeInfo prize) => !IsReceived(prize) && !SavedData.skipped.Contains(prize.Id);

    public void MarkAsReceived(IPrizeInfo prize)
    {
        // The reservation goes first, whichever key holds it, so a received prize isn't offered
        // again as a kept one.
        UnreserveReward(prize);
        SavedData.received.Add(prize.Id);
        Save();
    }

    public void MarkAsNotReceived(IPrizeInfo prize)
    {
        SavedData.received.Remove(prize.Id);
        Save();
    }

    /// <summary>
    /// Clears the received marks alone: reservations, skipped prizes and the turn of each key stay
    /// as they were.
    /// </summary>
    public void MarkAllAsNotReceived()
    {
        SavedData.received.Clear();
        Save();
    }

    public void ReserveReward(string meta, IPrizeInfo prize)
    {
        SavedData.reserved[meta] = prize.Id;
        Save();
    }

    public void UnreserveReward(IPrizeInfo prize)
    {
        if (SavedData.GetReservedMeta(prize.Id) is { } holder) SavedData.reserved.Remove(holder);
        Save();
    }

    /// <summary>
    /// Does nothing here, because the generic pool has no way to make a TPrizeInfo from an id; a
    /// subclass that can overrides it.
    /// </summary>
    public virtual void SetPoolFromAbTest(Dictionary<string, List<string>> abData) { }

    void Save() => DataState.Set(SavedDataPath, SavedData);
}

/// <summary>The prize pool whose lists and prizes are plain ids.</summary>
[Obsolete("Use RewardsPool.")]
public class PrizePoolManager : PrizePool<string, SimplePrizeInfo>
{
    /// <summary>
    /// The new prizes carry just their ids, so Icon and PreviewObject are null until someone sets
    /// them.
    /// </summary>
    public override void SetPoolFromAbTest(Dictionary<string, List<string>> abData) =>
        Rewards = abData.ToDictionary(static list => list.Key, static list => list.Value.ConvertAll(id => new SimplePrizeInfo { id = id }));
}
