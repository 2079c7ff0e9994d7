using Modules.Advertising;
using Modules.General.Abstraction;
using Modules.Libraries;

namespace Modules.Max;

/// <summary>The banner of the mediation library. Once loaded it stays available, and is only shown and hidden.</summary>
public sealed class MaxBannerModuleImplementor : BannerModuleImplementor
{
    readonly IMediationLibrary library = ClientLibraries.Current.Mediation;
    readonly MaxAdLoader loader;

    public MaxBannerModuleImplementor(IAdvertisingService service) : base(service) => loader = new(this, library.Banner, LoadBanner);

    public override bool IsBannerAvailable { get => loader.IsLoaded; set => loader.IsLoaded = value; }

    /// <inheritdoc cref="MaxAdLoader.ResponseDelay"/>
    public int ResponseDelay => loader.ResponseDelay;

    /// <inheritdoc cref="MaxAdLoader.ShowDelay"/>
    public int ShowDelay => loader.ShowDelay;

    public int BannerWidth => (library.IsTablet ? Settings?.TabletBannerWidth : Settings?.PhoneBannerWidth) ?? 0;

    static QvMaxSettings? Settings => QvMaxSettings.Asset;

    static string BannerId => Settings?.BannerId ?? "";

    public override void ShowBanner(string placementName)
    {
        library.ShowBanner(BannerId);
        Invoke_OnAdShow(AdActionResultType.Success, ShowDelay, "", BannerId);
    }

    public override void HideBanner()
    {
        library.HideBanner(BannerId);
        Invoke_OnAdHide(AdActionResultType.Success, "", BannerId);
    }

    public void LoadBanner()
    {
        loader.BeginLoad();
        CustomDebug.Log("[MaxBannerModuleImplementor - LoadBanner] " + BannerId);
        if (BannerWidth > 0) library.SetBannerWidth(BannerId, BannerWidth);
        SetFlag("adaptive_banner", Settings?.EnableAdaptiveBanners);
        SetFlag("force_banner", Settings?.ForceBanners);
        SetFlag("should_stop_auto_refresh_on_ad_expand", Settings?.ShouldStopAutoRefreshOnAdExpand);
        library.CreateBanner(BannerId, Settings?.BannerPosition ?? MediationBannerPosition.BottomCenter);
    }

    void SetFlag(string key, bool? isOn) => library.SetBannerExtraParameter(BannerId, key, isOn == true ? "true" : "false");
}
