using Engine;
using Modules.General;
using Modules.General.InitializationQueue;

namespace Modules.UiKit;

/// <inheritdoc cref="IRewardsPool"/>
[InitQueueService(700, typeof(IRewardsPool))]
public class RewardsPool : SettingsAsset, IRewardsPool
{
    const string SavedDataPath = "prize_pool.saved_data";

    [Authored] Dictionary<string, PoolSettings> poolsSettings = [];
    [Authored] Dictionary<string, List<RewardInfo>> rewards = [];
    [Authored] List<string> initiallyOpenedRewardsIds = [];
    Dictionary<string, List<RewardInfo>>? rewardsOverride;
    List<string>? initiallyOpenedRewardsIdsOverride;
    IDataStateService? dataState;
    IContentDatabase? contentDatabase;
    RewardsPoolSavedData? savedData;

    public static IRewardsPool? Service => Services.GetService<IRewardsPool>();

    /// <summary>The setter overrides the asset until the program ends; nothing is saved.</summary>
    public virtual Dictionary<string, List<RewardInfo>> Rewards { get => rewardsOverride ?? rewards; set => rewardsOverride = value; }

    public virtual Dictionary<string, PoolSettings> PoolsList => poolsSettings;

    /// <summary>The setter overrides the asset until the program ends; nothing is saved.</summary>
    public virtual List<string> InitiallyOpenedRewardsIds
    {
        get => initiallyOpenedRewardsIdsOverride ?? initiallyOpenedRewardsIds;
        set => initiallyOpenedRewardsIdsOverride = value;
    }

    protected virtual RewardsPoolSavedData SavedData => savedData ??= DataState.Get<RewardsPoolSavedData>(SavedDataPath) ?? new();

    IDataStateService DataState => dataState ??= Services.GetRequiredService<IDataStateService>();
    IContentDatabase Database => contentDatabase ??= Services.GetRequiredService<IContentDatabase>();

    public virtual List<RewardInfo> GetReceivedRewards(string[] fromLists) =>
        [.. fromLists.SelectMany(name => Rewards[name]).Where(entry => SavedData.received.Contains(entry.Id))];

    public virtual RewardInfo?[]? GetNextRewards(string[] fromLists, bool dontReserve, string[] metas)
    {
        if (metas.Length == 0 || fromLists.Length == 0) return null;
        var found = new RewardInfo?[metas.Length];
        found[0] = GetNextReward(metas[0], fromLists, false, false);
        if (found[0] == null) return found;

        string list = fromLists[Math.Clamp(SavedData.GetCurrentLoop(metas[0]), 0, fromLists.Length - 1)];
        for (int i = 1; i < metas.Length; i++) found[i] = GetNextReward(metas[i], list, false, false);
        if (dontReserve) foreach (var entry in found) if (entry != null) UnreserveReward(entry.Id);
        return found;
    }

    public virtual RewardInfo? GetNextReward(string meta, string[] fromLists, bool skipReserved, bool dontReserve)
    {
        int count = fromLists.Length, loop = SavedData.GetCurrentLoop(meta);
        if (count == 0) return null;
        if (!string.IsNullOrEmpty(SavedData.GetReservedReward(meta))
            && GetNextReward(meta, fromLists[Math.Clamp(loop, 0, count - 1)], skipReserved, dontReserve) is { } reserved) return reserved;

        foreach (int index in ListRotation.After(loop, count))
        {
            if (GetNextReward(meta, fromLists[index], skipReserved, dontReserve) is not { } next) continue;
            SavedData.loops[meta] = index;
            SaveData();
            return next;
        }
        return null;
    }

    public virtual RewardInfo? GetNextReward(string meta, string fromList, bool skipReserved, bool dontReserve)
    {
        if (!Rewards.TryGetValue(fromList, out var list)) throw new KeyNotFoundException($"List {fromList} not found in prizes pool.");
        do
        {
            if (TakeReserved(meta, list, skipReserved) is { } reserved) return reserved;
            if (list.Find(entry => CanBeReceived(entry) && IsFreeFor(meta, entry.Id)) is not { } next) continue;
            if (!dontReserve) ReserveReward(meta, next.Id);
            return next;
        }
        while (BringBackSkipped(list) || FreeReserved(list));
        return null;
    }

    public virtual bool HasRewardFor(string meta, string fromList) => GetNextReward(meta, fromList, false, true) != null;
    public virtual bool HasRewardFor(string meta, string[] fromLists) => GetNextReward(meta, fromLists, false, true) != null;

    public virtual void MarkAsReceived(string id)
    {
        UnreserveReward(id);
        SavedData.received.Add(id);
        SaveData();
    }

    public virtual void MarkAsNotReceived(string id)
    {
        SavedData.received.Remove(id);
        SaveData();
    }

    public virtual void MarkAllAsNotReceived()
    {
        SavedData.received.Clear();
        SaveData();
    }

    public virtual bool IsReceived(string id) =>
        SavedData.received.Contains(id) || InitiallyOpenedRewardsIds.Contains(id) || Database.Get(id)?.IsPremium == true;

    /// <summary>False also for an id that the database lacks, so that a draw goes on to the next entry.</summary>
    public virtual bool CanBeReceived(RewardInfo reward) =>
        reward.IsActive && !IsReceived(reward.Id) && !SavedData.skipped.Contains(reward.Id) && Database.Get(reward.Id) != null;

    public virtual void ReserveReward(string meta, string id)
    {
        SavedData.reserved[meta] = id;
        SaveData();
    }

    public virtual void UnreserveReward(string id)
    {
        if (SavedData.GetReservedMeta(id) is not { } meta) return;
        SavedData.reserved.Remove(meta);
        SaveData();
    }

    public virtual string? GetSelectedItem(string meta) => SavedData.GetSelectedItem(meta);

    public virtual void SetSelectedItem(string meta, string id)
    {
        SavedData.selected[meta] = id;
        SaveData();
    }

    public virtual void SetPoolFromAbTest(Dictionary<string, List<RewardInfo>> abData) => Rewards = abData;

    protected virtual void SaveData() => DataState.Set(SavedDataPath, SavedData);

    bool IsFreeFor(string meta, string id) => SavedData.GetReservedMeta(id) is not { } holder || holder == meta;

    /// <summary>Returns the key's reserved entry, unless it is skipped or has left the list; then the reservation is dropped.</summary>
    RewardInfo? TakeReserved(string meta, List<RewardInfo> list, bool skipReserved)
    {
        string? reserved = SavedData.GetReservedReward(meta);
        if (string.IsNullOrEmpty(reserved)) return null;
        if (skipReserved) SavedData.skipped.Add(reserved);
        else if (list.Find(entry => entry.Id == reserved) is { } found && Database.Get(reserved) != null) return found;
        SavedData.reserved.Remove(meta);
        SaveData();
        return null;
    }

    bool BringBackSkipped(List<RewardInfo> list)
    {
        bool hasAny = false;
        foreach (var entry in list) hasAny |= SavedData.skipped.Remove(entry.Id);
        if (hasAny) SaveData();
        return hasAny;
    }

    /// <summary>Frees the list's first reserved entry, whichever key holds it; false if there is none.</summary>
    bool FreeReserved(List<RewardInfo> list)
    {
        if (list.Find(entry => SavedData.GetReservedMeta(entry.Id) != null) is not { } held) return false;
        UnreserveReward(held.Id);
        return true;
    }
}
