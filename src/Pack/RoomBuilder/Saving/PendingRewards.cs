using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>
/// The rewards that are earned but not yet credited, because they are still flying or on show. Each is saved in the frame that takes
/// its price and removed in the frame that credits it, so a game that ends in between neither loses nor doubles it.
/// </summary>
static class PendingRewards
{
    static readonly PerWorld<List<Entry>> entries =
        new(static () => CustomPlayerPrefs.GetObjectValue<List<Entry>>(BuilderPrefsKeys.PendingRewardsKey, null) ?? []);

    public static Entry Add(Reward reward)
    {
        var entry = new Entry { id = reward.Id, amount = reward.Amount, isContent = reward.Type == RewardType.Content };
        entries.Value.Add(entry);
        Save();
        return entry;
    }

    /// <summary>Credits a reward, unless that has happened already. An item waits for as long as there is no rewards pool.</summary>
    public static void Settle(Entry entry)
    {
        if (entry.isContent && RewardsPool.Service == null || !entries.Value.Remove(entry)) return;
        Save();
        if (entry.id == "") return;
        if (entry.isContent) RewardsPool.Service!.MarkAsReceived(entry.id);
        else if (entry.amount > 0) BuilderCurrency.Credit(entry.id, entry.amount);
    }

    public static void SettleAll()
    {
        foreach (var entry in entries.Value.ToArray()) Settle(entry);
    }

    static void Save() => CustomPlayerPrefs.SetObjectValue(BuilderPrefsKeys.PendingRewardsKey, entries.Value);

    public sealed class Entry
    {
        public string id = "";
        public int amount;
        public bool isContent;
    }
}
