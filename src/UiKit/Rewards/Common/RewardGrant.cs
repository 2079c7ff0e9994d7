namespace Modules.UiKit;

/// <summary>Hands rewards over to the game.</summary>
public static class RewardGrant
{
    /// <summary>
    /// Marks an item as received in the pool, then lets the game credit the reward. Screens call this in the frame that takes the
    /// price, before any animation: the save holds whole frames, so a killed game has the price or the prize.
    /// </summary>
    public static void Grant(this Reward reward, Action<Reward>? credit)
    {
        if (reward.Type == RewardType.Content) RewardsPool.Service?.MarkAsReceived(reward.Id);
        credit?.Invoke(reward);
    }
}
