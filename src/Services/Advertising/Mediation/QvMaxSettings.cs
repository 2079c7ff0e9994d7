using Modules.General.HelperClasses;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>The settings asset of the mediation wrapper. A module exists only if it is enabled and has a unit id.</summary>
public sealed class QvMaxSettings : ScriptableSingleton<QvMaxSettings>
{
    /// <summary>Required. See <see cref="Secret"/>.</summary>
    public string SdkKey = "";

    public bool IsBannerEnabled = true;
    public string BannerId = "";
    public bool IsInterstitialEnabled = true;
    public string InterstitialId = "";
    public bool IsRewardedEnabled = true;
    public string RewardedId = "";

    public MediationBannerPosition BannerPosition = MediationBannerPosition.BottomCenter;

    /// <summary>In density-independent units; 0 leaves the width to the library.</summary>
    public int PhoneBannerWidth = 320, TabletBannerWidth = 728;

    public bool EnableAdaptiveBanners;
    public bool ForceBanners;
    public bool ShouldStopAutoRefreshOnAdExpand = true;

    /// <summary>The network adapters that a build with an outside library keeps. Not read at run time.</summary>
    public List<string> EnabledAdapters =
    [
        "ByteDanceAdapter", "FacebookAdapter", "FyberAdapter", "GoogleAdapter", "IronSourceAdapter", "MintegralAdapter", "VungleAdapter",
        "EngineAdsAdapter",
    ];

    /// <summary>The asset, or null if there is none.</summary>
    internal static QvMaxSettings? Asset => DoesInstanceExist ? Instance : null;
}
