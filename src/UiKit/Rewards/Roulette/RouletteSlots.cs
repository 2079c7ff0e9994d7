using Modules.General;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>The contents of the wheel: fills the slots, arranges them, and keeps the items of a period in the preferences.</summary>
public static class RouletteSlots
{
    const string SavedWheelKey = "roulette_rewards_json", MetaPrefix = "roulette_", SingleSpinMetaPrefix = "roulette_single_";
    const int CurrencySlots = 4;

    /// <summary>The slots in the order of the settings.</summary>
    /// <param name="settings">Their weights and rewards.</param>
    /// <param name="refresh">Pass over the items of the last period and draw new ones.</param>
    public static List<RouletteRewardContainer> GetRouletteRewards(IRouletteSlotSettings settings, bool refresh) =>
        FillSlots(settings, MetaPrefix, refresh ? [] : LoadItems(), skipReserved: refresh);

    /// <summary>The slots of a wheel that turns once. It neither reads the saved wheel nor keeps its items reserved.</summary>
    public static List<RouletteRewardContainer> GetSingleSpinRewards(IRouletteSlotSettings settings)
    {
        var slots = FillSlots(settings, SingleSpinMetaPrefix, [], skipReserved: false);
        foreach (var slot in slots) if (slot.reward.Type == RewardType.Content) RewardsPool.Service?.UnreserveReward(slot.reward.Id);
        return slots;
    }

    static List<RouletteRewardContainer> FillSlots(IRouletteSlotSettings settings, string metaPrefix, List<Reward> saved, bool skipReserved)
    {
        var draw = new RewardDraw(skipReserved, shouldReserve: true);
        saved.ForEach(draw.Exclude);
        return [.. settings.RouletteRewardContainers.Select((slot, index) => Fill(new(slot.weight), index))];

        RouletteRewardContainer Fill(RouletteRewardContainer slot, int index)
        {
            int poolSlot = index - CurrencySlots;
            var item = poolSlot < 0 ? null
                : saved.ElementAtOrDefault(poolSlot) ?? draw.Next(metaPrefix + poolSlot, settings.GetRewardPoolListsSlot(poolSlot));
            slot.reward = item ?? settings.GetRewardForSlot(index);
            slot.isActive = item == null || RewardsPool.Service?.IsReceived(item.Id) != true;
            return slot;
        }
    }

    /// <summary>Currency, from the smallest amount up, in turn with items for as long as both last.</summary>
    public static List<RouletteRewardContainer> Alternate(List<RouletteRewardContainer> slots)
    {
        var byType = slots.OrderBy(static slot => slot.reward.Amount).ToLookup(static slot => slot.reward.Type);
        var currency = new Queue<RouletteRewardContainer>(byType[RewardType.Currency]);
        var items = new Queue<RouletteRewardContainer>(byType[RewardType.Content]);
        List<RouletteRewardContainer> wheel = [];
        while (wheel.Count < slots.Count)
        {
            if (currency.TryDequeue(out var coins)) wheel.Add(coins);
            if (items.TryDequeue(out var item)) wheel.Add(item);
        }
        return wheel;
    }

    public static void SaveRewards(List<RouletteRewardContainer> wheel) => CustomPlayerPrefs.SetObjectValue(SavedWheelKey,
        wheel.FindAll(static slot => slot.reward.Type == RewardType.Content)
            .ConvertAll(static slot => new SavedSlot { id = slot.reward.Id, isActive = slot.isActive }));

    /// <summary>Items that the game no longer has are dropped.</summary>
    static List<Reward> LoadItems()
    {
        var database = Services.GetRequiredService<IContentDatabase>();
        var saved = CustomPlayerPrefs.GetObjectValue<List<SavedSlot>>(SavedWheelKey, null) ?? [];
        return [.. saved.Select(slot => database.Get(slot.id)).OfType<IContentItem>().Select(Reward.CreateFromContentItem)];
    }

    sealed class SavedSlot
    {
        public string id = "";
        public bool isActive;
    }
}
