using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>The table of what each rewarded-video placement offers at each level.</summary>
public sealed class AdsRewardedVideoPlacementsController(Dictionary<string, AbTestRvSettings> remoteRewardsSettings)
{
    /// <summary>A new plan with the default values.</summary>
    public static AbTestRvSettings DefaultRewardSettings => new();

    /// <param name="placement">Its name.</param>
    /// <param name="level">The player's, from 1.</param>
    /// <exception cref="ArgumentException">The placement has no plan, or the level is below 1.</exception>
    public RewardedVideoPlacementSettings GetPlacementSettings(string placement, int level)
    {
        if (!remoteRewardsSettings.TryGetValue(placement, out var plan)) throw new ArgumentException($"Placement {placement} is not valid");
        if (level < 1) throw new ArgumentException($"Not valid level for {placement}");
        return new() { showAdsState = StateAt(plan, level - 1), reward = plan.RewardValue };
    }

    static RewardedVideoShowingAdsState StateAt(AbTestRvSettings plan, int index)
    {
        var main = plan.RewardedMain;
        var loop = plan.RewardedLoop;
        if (index < main.Length) return main[index];
        return loop.Length == 0 ? RewardedVideoShowingAdsState.None : loop[(index - main.Length) % loop.Length];
    }
}
