/*
 * Translates between the CrossPromoService and the callbacks of the advertising module. Calls to
 * show go straight to the service, and its AdAvailable, AdStarted and AdClosed events come back as
 * respond, show, hide and click notices. The service raises these events for all its ad types, so
 * each handler first filters for Interstitial.
 */
using Modules.Advertising;
using Modules.General.Abstraction;

namespace Modules.CrossPromo;

/// <summary>The interstitial module over the <see cref="CrossPromoService"/>.</summary>
public sealed class CrossPromoPluginModuleImplementor : CrossPromoModuleImplementor
{
    const string AdIdentifier = "Cross-promo";

    public CrossPromoPluginModuleImplementor(IAdvertisingService service) : base(service)
    {
        CrossPromoService.Instance.AdStarted += OnAdStarted;
        CrossPromoService.Instance.AdClosed += OnAdClosed;
        CrossPromoService.Instance.AdAvailable += OnAdAvailable;
    }

    /// <exception cref="NotImplementedException">On setting it.</exception>
    public override bool IsInterstitialAvailable
    {
        get => CrossPromoService.Instance.IsAdAvailable(AdType.Interstitial);
        set => throw new NotImplementedException();
    }

    /// <summary>
    /// An Ok result is left to the AdClosed event, as reporting it here too would hide the ad
    /// twice. A refusal such as NotSupported goes through OnAdClosed by hand and ends as a hide
    /// with Error and "Not Supported".
    /// </summary>
    public override void ShowInterstitial() => CrossPromoService.Instance.ShowAd(AdType.Interstitial, result =>
    {
        // The service raises no event for a show that it refuses, and the controller would wait for ever.
        if (result.Status != AdImpressionStatus.Ok) OnAdClosed(AdType.Interstitial, result);
    });

    void OnAdAvailable(AdType adType)
    {
        if (adType == AdType.Interstitial) Invoke_OnAdRespond(0, AdActionResultType.Success, "", "");
    }

    void OnAdStarted(AdType adType)
    {
        if (adType == AdType.Interstitial) Invoke_OnAdShow(AdActionResultType.Success, 0, "", "");
    }

    void OnAdClosed(AdType adType, AdImpressionResult result)
    {
        if (adType != AdType.Interstitial) return;
        var (outcome, description) = result.Status switch
        {
            AdImpressionStatus.Ok => (AdActionResultType.Success, ""),
            AdImpressionStatus.NotAvailable => (AdActionResultType.NotAvailable, "Not Available"),
            AdImpressionStatus.NotSupported => (AdActionResultType.Error, "Not Supported"),
            _ => (AdActionResultType.Error, "Busy"),
        };
        // None falls into the last case of the switch, but is stopped here and reports no hide.
        if (result.Status != AdImpressionStatus.None) Invoke_OnAdHide(outcome, description, AdIdentifier);
        // A click is reported only now, after the hide, since it is known from the result of the
        // finished show.
        if (result.IsClicked) Invoke_OnAdClick("");
    }
}
