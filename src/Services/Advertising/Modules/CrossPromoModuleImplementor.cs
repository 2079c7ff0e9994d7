using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>An interstitial that promotes another game of ours.</summary>
public interface ICrossPromo
{
    /// <summary>True exactly while an ad is loaded and may be shown.</summary>
    bool IsInterstitialAvailable { get; set; }

    void ShowInterstitial();
}

/// <summary>Base of the modules that implement <see cref="ICrossPromo"/>.</summary>
public abstract class CrossPromoModuleImplementor(IAdvertisingService service) : EventAdsImplementor(service), ICrossPromo
{
    public override AdModule AdModule => AdModule.Interstitial;
    public abstract bool IsInterstitialAvailable { get; set; }

    public abstract void ShowInterstitial();
}
