using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>When the game may interrupt the player, by the names of the manifest.</summary>
public interface IInGameAdvertisingAbTestData : IAdvertisingAbTestData
{
    Dictionary<AdModule, float> advertisingAvailabilityEventInfo { get; set; }

    /// <summary>Banners show above this level.</summary>
    int minLevelForBannerShowing { get; set; }
    int minLevelForInterstitialShowing { get; set; }

    /// <summary>In seconds.</summary>
    float delayBetweenInterstitials { get; set; }
    bool isNeedShowInterstitialBeforeResult { get; set; }
    bool isNeedShowInterstitialAfterResult { get; set; }
    bool isNeedShowInterstitialAfterBackground { get; set; }
    bool isNeedShowInactivityInterstitial { get; set; }
    float delayBetweenInactivityInterstitials { get; set; }
    bool isNeedShowSettingsOpenInterstitials { get; set; }
    bool isNeedShowSettingsCloseInterstitials { get; set; }
    bool isNeedShowGalleryOpenInterstitials { get; set; }
    bool isNeedShowGalleryCloseInterstitials { get; set; }
    bool isNeedShowInGameRestartInterstitial { get; set; }
    bool isNeedShow9ChestInterstitial { get; set; }
    bool isNeedShowInterstitialAfterSegment { get; set; }
}
