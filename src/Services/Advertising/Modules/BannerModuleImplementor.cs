using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>A strip that stays beside the game until it is hidden.</summary>
public interface IBanner
{
    /// <summary>True exactly while an ad is loaded and may be shown.</summary>
    bool IsBannerAvailable { get; set; }

    void ShowBanner(string placementName);
    void HideBanner();
}

/// <summary>Base of the modules that implement <see cref="IBanner"/>.</summary>
public abstract class BannerModuleImplementor(IAdvertisingService service) : EventAdsImplementor(service), IBanner
{
    public override AdModule AdModule => AdModule.Banner;
    public abstract bool IsBannerAvailable { get; set; }

    public abstract void ShowBanner(string placementName);
    public abstract void HideBanner();
}
