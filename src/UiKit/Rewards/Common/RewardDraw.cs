using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

/// <summary>
/// The pool draws of one showing of a screen with several slots. A list that runs low hands the same item to several meta keys;
/// here a repeated item counts as no draw, so that nobody pays for one item twice.
/// </summary>
public sealed class RewardDraw(bool skipReserved, bool shouldReserve)
{
    readonly HashSet<string> offered = [];

    public RewardDraw(IRewardedScreenSettings settings) : this(settings.ShouldSkipReservedReward, settings.ShouldReserveReward) { }

    /// <summary>Notes an item that the screen offers without drawing it.</summary>
    public void Exclude(Reward reward) => offered.Add(reward.Id);

    /// <summary>The next item for a meta key; null if the lists have nothing that isn't on offer already.</summary>
    public Reward? Next(string meta, string[] fromLists) =>
        Reward.CreateFromPool(meta, fromLists, skipReserved, shouldReserve) is { } reward && offered.Add(reward.Id) ? reward : null;

    /// <summary>The rewards of a shop's slots. Whenever the pool has any item, the last slot gets one.</summary>
    public Reward[] FillThreeSlots(string metaPrefix, Func<int, string[]> listsOfSlot, Func<int, Reward> fallback)
    {
        var third = Draw(2);
        var second = Draw(1);
        var first = Draw(0);
        return (first, second, third) switch
        {
            (null, not null, not null) => [second, fallback(0), third],
            (not null, null, null) => [fallback(2), fallback(1), first],
            (_, not null, null) => [first ?? fallback(0), fallback(2), second],
            _ => [first ?? fallback(0), second ?? fallback(1), third ?? fallback(2)],
        };

        Reward? Draw(int slot) => Next(metaPrefix + (slot + 1), listsOfSlot(slot));
    }
}
