using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>A full-screen ad that interrupts the player.</summary>
public interface IInterstitial
{
    /// <summary>True exactly while an ad is loaded and may be shown.</summary>
    bool IsInterstitialAvailable { get; set; }

    void ShowInterstitial(string placementName);
}

/// <summary>Base of the modules that implement <see cref="IInterstitial"/>.</summary>
public abstract class InterstitialModuleImplementor(IAdvertisingService service) : EventAdsImplementor(service), IInterstitial
{
    public override AdModule AdModule => AdModule.Interstitial;
    public abstract bool IsInterstitialAvailable { get; set; }

    public abstract void ShowInterstitial(string placementName);
}
