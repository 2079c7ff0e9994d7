using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Shows interstitials through the first service that has one loaded.</summary>
public sealed class InterstitialController : FullScreenAdController<InterstitialModuleImplementor>
{
    /// <inheritdoc cref="FullScreenAdController{T}.FindLoadedAd"/>
    public bool IsInterstitialAvailable(out AdvertisingServiceInfo<InterstitialModuleImplementor>? candidate) =>
        FindLoadedAd(out candidate);

    public void ShowInterstitial(string adShowingPlacement, Action<AdActionResultType>? callback) =>
        ShowLoadedAd(adShowingPlacement, callback);

    /// <exception cref="NotImplementedException">Always, after the callback has heard of the error.</exception>
    public void HideInterstitial(Action<AdActionResultType>? callback) =>
        RefuseToHide(callback, "HideInterstitial method for IInterstitial not implemented");

    protected override bool IsLoaded(InterstitialModuleImplementor module) => module.IsInterstitialAvailable;

    protected override void Show(InterstitialModuleImplementor module, string placement) => module.ShowInterstitial(placement);
}
