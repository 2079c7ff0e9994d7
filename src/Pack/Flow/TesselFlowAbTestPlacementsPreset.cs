/*
 * Fixes, per placement, where a rewarded video, a free reward or nothing is offered, as read-only
 * data built once when the class is initialised. Each field goes through Make, which packs two
 * sequences of states and a reward value into one object. The fields depend on the two helper
 * methods and not on each other, so their order is free.
 */
using Modules.General.Abstraction;
using static Modules.General.Abstraction.RewardedVideoShowingAdsState;
using static Modules.UiKit.RewardedVideoPlacements;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>What the placements of the pack's flow offer, level by level.</summary>
public static class TesselFlowAbTestPlacementsPreset
{
    /// <summary>
    /// The first array becomes RewardedMain, the second RewardedLoop. VideoAfter(5) gives five None
    /// and then Rewarded, six entries in all.
    /// </summary>
    public static readonly RvPlacementAbTestData
        BuilderDecorAbTestData = Make(BuilderDecor, [Rewarded], [Rewarded], 0),
        SingleChestAbTestData = Make(SingleChest, [FreeReward, FreeReward, FreeReward, Rewarded, Rewarded, None],
            [Rewarded, Rewarded, Rewarded, Rewarded, None], 0),
        ResultStarsAbTestData = Make(ResultStars, [], [Rewarded], 0),
        ResultCoinsAbTestData = Make(ResultCoins, [], [Rewarded], 3),
        PowerMeterAbTestData = Make(PowerMeter, VideoAfter(5), VideoAfter(8), 1),
        LotteryAbTestData = Make(Lottery, VideoAfter(2), VideoAfter(8), 1),
        ThreeItemShopAbTestData = Make(ThreeItemShop, VideoAfter(7), VideoAfter(8), 5),
        VipShopAbTestData = Make(VipShop, VideoAfter(12), VideoAfter(8), 5),
        RouletteAbTestData = Make(Roulette, [None], [Rewarded], 1),
        LoseAbTestData = Make(Lose, [Rewarded], [Rewarded], 1),
        MonopolyAbTestData = Make(Monopoly, [Rewarded], [Rewarded], 0),
        SeasonEventAbTestData = Make(SeasonEvent, [Rewarded], [Rewarded], 0);

    /// <summary>That number of levels without an offer, and then one with a video.</summary>
    static RewardedVideoShowingAdsState[] VideoAfter(int levels) => [.. Enumerable.Repeat(None, levels), Rewarded];

    /// <summary>
    /// Main and loop share a type, so swapping them still compiles and silently changes the offers.
    /// </summary>
    static RvPlacementAbTestData Make(
        string placement, RewardedVideoShowingAdsState[] main, RewardedVideoShowingAdsState[] loop, float value) =>
        new(placement, new() { RewardedMain = main, RewardedLoop = loop, RewardValue = value });
}
