using Newtonsoft.Json;
using static Modules.General.Abstraction.RewardedVideoShowingAdsState;

namespace Modules.General.Abstraction;

/// <summary>The rewarded-video plan of one placement by level: first the main list, then the loop repeatedly.</summary>
public class AbTestRvSettings
{
    [Bounds((int)None, (int)FreeReward, MinCount = 0)]
    public RewardedVideoShowingAdsState[] RewardedMain { get; set; } = [None, FreeReward, None, Rewarded];

    [Bounds((int)None, (int)FreeReward, MinCount = 0)]
    public RewardedVideoShowingAdsState[] RewardedLoop { get; set; } = [Rewarded, None];

    /// <summary>What the placement makes of it: coins, a factor, or nothing.</summary>
    [Bounds(0, 10_000)]
    public float RewardValue
    {
        get;
        set
        {
            field = value;
            HasRewardValue = true;
        }
    } = 50;

    /// <summary>Whether the value was set. The default suits only a placement that pays coins.</summary>
    [JsonIgnore] public bool HasRewardValue { get; private set; }
}

public class RvPlacementAbTestData(string placementName, AbTestRvSettings rvSettings)
{
    [JsonProperty(Required = Required.Always)] public string PlacementName { get; } = placementName;
    [JsonProperty(Required = Required.Always)] public AbTestRvSettings RvSettings { get; } = rvSettings;
}

/// <summary>What a placement offers at the player's level.</summary>
public class RewardedVideoPlacementSettings
{
    public RewardedVideoShowingAdsState showAdsState = Rewarded;
    public float reward;
}
