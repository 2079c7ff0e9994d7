namespace Modules.UiKit;

/// <summary>One slot of the wheel.</summary>
public sealed class RouletteRewardContainer(int weight)
{
    public readonly int weight = weight;

    /// <summary>Null in the settings' slots, which only give the weights.</summary>
    public Reward reward = null!;

    /// <summary>False once the item in it has been won.</summary>
    public bool isActive = true;

    /// <summary>Takes an item out of play. A currency can be won again.</summary>
    public void MarkAsWon() => isActive = reward.Type == RewardType.Currency;
}
