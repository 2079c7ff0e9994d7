namespace Modules.UiKit;

/// <summary>Says which item a reward screen offers next, and remembers what the player has got.</summary>
public interface IRewardsPool
{
    bool HasRewardFor(string meta, string fromList);
}
