using Modules.General.Abstraction;
using static Modules.General.Abstraction.RewardedVideoShowingAdsState;

/// <summary>What the placements of the reward screens offer by level.</summary>
public sealed class CustomRVSettingsAbTestData : IAbTestRewardSettingsData
{
    public static readonly RvPlacementAbTestData
        BuilderDecorAbTestData = new("BuilderDecor", new() { RewardedMain = [Rewarded], RewardedLoop = [Rewarded], RewardValue = 0 }),
        SingleChestAbTestData = new("SingleChestReward", new()
        {
            RewardedMain = [None, None, FreeReward, None, None, None, None, None, Rewarded, None, None, None, Rewarded],
            RewardedLoop = [None, None, Rewarded, None, None, Rewarded, None, None, None, Rewarded, None],
            RewardValue = 150,
        }),
        ResultStarsAbTestData = new("ResultStarsReward", new() { RewardedMain = [], RewardedLoop = [None], RewardValue = 0 }),
        ResultCoinsAbTestData = new("ResultCoinsReward", new() { RewardedMain = [], RewardedLoop = [Rewarded], RewardValue = 3 }),
        PowerMeterAbTestData = new("PowerMeterReward", new() { RewardedMain = NoOffers(13), RewardedLoop = NoOffers(11), RewardValue = 1 }),
        ThreeItemShopAbTestData = new("ThreeItemShopReward", new()
        {
            RewardedMain = [None, None, None, None, None, None, Rewarded, None, None, None, Rewarded, None, None],
            RewardedLoop = [None, None, None, Rewarded, None, None, None, Rewarded, None, None, None],
            RewardValue = 5,
        }),
        RouletteAbTestData = new("RouletteReward", new() { RewardedMain = NoOffers(8), RewardedLoop = NoOffers(1), RewardValue = 1 });

    static readonly RvPlacementAbTestData[] presets =
    [
        BuilderDecorAbTestData, SingleChestAbTestData, ResultStarsAbTestData, ResultCoinsAbTestData,
        PowerMeterAbTestData, ThreeItemShopAbTestData, RouletteAbTestData,
    ];

    /// <summary>A manifest replaces this list whole.</summary>
    /// <exception cref="FormatException">The factor for the result's coins is missing, or so small that a watched video costs coins.</exception>
    public List<RvPlacementAbTestData> customRewardSettings
    {
        get;
        set
        {
            string coins = ResultCoinsAbTestData.PlacementName;
            if (value.Exists(plan => plan.PlacementName == coins && plan.RvSettings is not { HasRewardValue: true, RewardValue: >= 1 }))
                throw new FormatException($"{coins} needs a {nameof(AbTestRvSettings.RewardValue)} of at least 1.");
            field = value;
        }
    } = [.. presets];

    /// <summary>One plan for each placement: the last that the list names, or else its preset.</summary>
    public List<RvPlacementAbTestData> GetRewardsSettings() =>
        [.. presets.Concat(customRewardSettings).GroupBy(plan => plan.PlacementName, (_, plans) => plans.Last())];

    /// <summary>A placement's plan from <see cref="GetRewardsSettings"/>; null for an unknown name.</summary>
    public RvPlacementAbTestData? GetRvPlacementAbTestData(string placement) =>
        GetRewardsSettings().Find(entry => entry.PlacementName == placement);

    static RewardedVideoShowingAdsState[] NoOffers(int levels) => new RewardedVideoShowingAdsState[levels];
}
