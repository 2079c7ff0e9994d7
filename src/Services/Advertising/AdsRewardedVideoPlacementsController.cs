using Engine;
using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Knows what each placement of rewarded videos offers at a level.</summary>
public sealed class AdsRewardedVideoPlacementsController
{
    readonly Dictionary<string, AbTestRvSettings> remoteRewardsSettings = [];

    public AdsRewardedVideoPlacementsController(IEnumerable<RvPlacementAbTestData> plans)
    {
        // The first one counts: a mistake in a downloaded list must not stop the game.
        foreach (var plan in plans)
            if (!remoteRewardsSettings.TryAdd(plan.PlacementName, plan.RvSettings))
                Log.Warning($"There are two plans for the placement {plan.PlacementName}.");
    }

    /// <param name="placement">Its name.</param>
    /// <param name="level">The player's, from 1.</param>
    public RewardedVideoPlacementSettings GetPlacementSettings(string placement, int level)
    {
        if (!remoteRewardsSettings.TryGetValue(placement, out var plan)) throw new ArgumentException($"Placement {placement} is not valid");
        if (level < 1) throw new ArgumentException($"Not valid level for {placement}");
        return new() { showAdsState = StateAt(plan, level - 1), reward = plan.RewardValue };
    }

    static RewardedVideoShowingAdsState StateAt(AbTestRvSettings plan, int place)
    {
        var main = plan.RewardedMain;
        var loop = plan.RewardedLoop;
        if (place < main.Length) return main[place];
        return loop.Length == 0 ? RewardedVideoShowingAdsState.None : loop[(place - main.Length) % loop.Length];
    }
}
