using Modules.Advertising;
using Modules.Advertising.HouseAds;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Libraries;
using Modules.Max;

namespace Showcases.Advertising;

/// <summary>The game's advertising manager for a host without the game's start-up. By default every placement offers a video.</summary>
public sealed class ShowcaseAds : AdvertisingManager
{
    const float Reward = 50;

    /// <summary>The mediation library, whose loads and shows can be made to fail.</summary>
    public static HouseAdLibrary Library => (HouseAdLibrary)ClientLibraries.Current.Mediation;

    /// <summary>What each placement offers; a video if it isn't here.</summary>
    public Dictionary<string, RewardedVideoShowingAdsState> Offers { get; } = [];

    /// <summary>The rules: any level will do, and no pause between ads.</summary>
    public DefaultAdvertisingTestData AdRules { get; } =
        new() { minLevelForBannerShowing = int.MinValue, minLevelForInterstitialShowing = int.MinValue, delayBetweenInterstitials = 0 };

    /// <summary>Nothing waits for this manager, and in tests simulated time outruns a service that starts on a task.</summary>
    protected override float? ReportTimeLimit => null;

    /// <summary>Registers and starts a manager.</summary>
    /// <param name="service">The mediation wrapper if null.</param>
    /// <param name="abTestData">Further tunable values.</param>
    public static ShowcaseAds Start(IAdvertisingService? service = null, params IAdvertisingAbTestData[] abTestData)
    {
        var ads = new ShowcaseAds();
        Services.CreateServiceSingleton<IAdvertisingManager, ShowcaseAds>(ads);
        ads.Initialize([service ?? new MaxAdvertisingServiceImplementor()], new AdsNecessaryInfoServiceImplementation(),
            [ads.AdRules, .. abTestData], null, null);
        return ads;
    }

    /// <summary>Fills in the two unit ids that are shipped empty. Call it before the wrapper is created.</summary>
    public static void EnableAllModules()
    {
        QvMaxSettings.Instance.InterstitialId = "house-interstitial";
        QvMaxSettings.Instance.BannerId = "house-banner";
    }

    public override RewardedVideoPlacementSettings GetPlacementSettings(string placement) =>
        new() { showAdsState = Offers.GetValueOrDefault(placement, RewardedVideoShowingAdsState.Rewarded), reward = Reward };
}
