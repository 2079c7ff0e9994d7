/*
 * Builds one shared settings object for each screen placement when the class is initialized. Make
 * combines a placement name, two arrays of ad states and a reward value, and QuarrowAbTestData
 * gathers the results into the list it hands out.
 */
using Modules.General.Abstraction;
using static Modules.General.Abstraction.RewardedVideoShowingAdsState;

namespace Modules.UiKit.FlowKit;

/// <summary>What the placements of the flow's screens offer, level by level, unless a game says otherwise.</summary>
public static class QuarrowFlowAbTestPlacementsPreset
{
    /// <summary>
    /// SingleChestReward, for example, gets six main entries ending in None, five loop entries
    /// ending in None, and the value 0.
    /// </summary>
    public static readonly RvPlacementAbTestData
        BuilderDecorAbTestData = Make("BuilderDecor", [Rewarded], [Rewarded], 0),
        SingleChestAbTestData = Make("SingleChestReward", [FreeReward, FreeReward, FreeReward, Rewarded, Rewarded, None],
            [Rewarded, Rewarded, Rewarded, Rewarded, None], 0),
        ResultStarsAbTestData = Make("ResultStarsReward", [], [Rewarded], 0),
        ResultCoinsAbTestData = Make("ResultCoinsReward", [], [Rewarded], 3),
        PowerMeterAbTestData = Make("PowerMeterReward", [None, None, Rewarded, None, None, None, Rewarded, None],
            [None, None, None, None, Rewarded], 1),
        ThreeItemShopAbTestData = Make("ThreeItemShopReward", [None, None, None, None, None, Rewarded],
            [None, None, None, None, Rewarded], 5),
        RouletteAbTestData = Make("RouletteReward", [None, None, None, None, None, None, None, None], [Rewarded], 1);

    /// <summary>
    /// Both arrays have the same type, so swapping main and loop in a call would still compile.
    /// </summary>
    static RvPlacementAbTestData Make(
        string placement, RewardedVideoShowingAdsState[] main, RewardedVideoShowingAdsState[] loop, float value) =>
        new(placement, new() { RewardedMain = main, RewardedLoop = loop, RewardValue = value });
}
