using Modules.Advertising;
using Modules.General.Abstraction;
using static Modules.General.Abstraction.RewardedVideoShowingAdsState;

/// <summary>The tunable rules for interstitials and banners, and the presets of four rewarded placements.</summary>
public sealed class AbTestADSettingsData : IInGameAdvertisingAbTestData, IAbTestRewardSettingsData
{
    public const string RetryRVSetting = "RetryRVSetting", PiggyBankRVSetting = "PiggyBankRVSetting",
        SkipSublevelRVSettings = "SkipSublevel";

    /// <summary>The placement of a free chest that the player has won earlier and not opened yet.</summary>
    public const string UnopenedChestRVSetting = "UnopenedChest";

    public Dictionary<AdModule, float> advertisingAvailabilityEventInfo { get; set; } =
        new() { [AdModule.RewardedVideo] = 10, [AdModule.Interstitial] = 15, [AdModule.Banner] = 5 };

    public int minLevelForBannerShowing { get; set; } = 1;
    public int minLevelForInterstitialShowing { get; set; } = 1;
    public float delayBetweenInterstitials { get; set; } = 30;
    public bool isNeedShowInterstitialBeforeResult { get; set; } = true;
    public bool isNeedShowInterstitialAfterResult { get; set; }
    public bool isNeedShowInterstitialAfterBackground { get; set; } = true;
    public bool isNeedShowInactivityInterstitial { get; set; }
    public float delayBetweenInactivityInterstitials { get; set; } = 60;
    public bool isNeedShowSettingsOpenInterstitials { get; set; }
    public bool isNeedShowSettingsCloseInterstitials { get; set; }
    public bool isNeedShowGalleryOpenInterstitials { get; set; }
    public bool isNeedShowGalleryCloseInterstitials { get; set; }
    public bool isNeedShowInGameRestartInterstitial { get; set; } = true;
    public bool isNeedShow9ChestInterstitial { get; set; } = true;
    public bool isNeedShowInterstitialAfterSegment { get; set; } = true;
    public bool isNeedShowInterstitialBetweenLevelSegments { get; set; }

    /// <summary>Read-only, so a manifest can't replace them.</summary>
    public List<RvPlacementAbTestData> rewardedVideoAbSettings { get; } =
    [
        new(RetryRVSetting, new()
        {
            RewardedMain = [None, FreeReward, None, Rewarded], RewardedLoop = [None, None, Rewarded], RewardValue = 50,
        }),
        new(SkipSublevelRVSettings, new() { RewardedMain = [Rewarded], RewardedLoop = [Rewarded], RewardValue = 0 }),
        new(PiggyBankRVSetting, new() { RewardedMain = [Rewarded], RewardedLoop = [Rewarded], RewardValue = 50 }),
        new(UnopenedChestRVSetting, new() { RewardedMain = [FreeReward], RewardedLoop = [FreeReward], RewardValue = 0 }),
    ];

    public List<RvPlacementAbTestData> GetRewardsSettings() => rewardedVideoAbSettings;
}
