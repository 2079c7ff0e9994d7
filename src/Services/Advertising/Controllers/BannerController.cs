using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Shows and hides the banner of the first service that has one loaded.</summary>
public sealed class BannerController : AdvertisingController<BannerModuleImplementor>
{
    AdvertisingServiceInfo<BannerModuleImplementor>? activeBannerServiceInfo;

    /// <param name="placementName">For analytics.</param>
    /// <param name="candidate">Null if no service has a banner loaded.</param>
    public bool IsBannerAvailable(string placementName, out AdvertisingServiceInfo<BannerModuleImplementor>? candidate)
    {
        candidate = null;
        foreach (var info in advertisingServiceInfos)
        {
            bool isLoaded = info.controlledElement.IsBannerAvailable;
            analyticsTracker.SendAdAvailabilityCheck(info.advertisingService, AdModule.Banner, isLoaded, placementName, "");
            if (!isLoaded) continue;
            candidate = info;
            return true;
        }
        return false;
    }

    /// <summary>An empty placement keeps the last one.</summary>
    public void ShowBanner(string? adShowingPlacement, Action<AdActionResultType>? callback)
    {
        if (!string.IsNullOrEmpty(adShowingPlacement)) advertisingPlacement = adShowingPlacement;
        ShowBanner(callback);
    }

    /// <summary>Answers when the service reports the show; at once if a banner shows already, or none is loaded.</summary>
    public void ShowBanner(Action<AdActionResultType>? callback)
    {
        if (IsShowing || !IsBannerAvailable(advertisingPlacement, out var candidate))
        {
            callback?.Invoke(IsShowing ? AdActionResultType.Success : AdActionResultType.NotAvailable);
            return;
        }
        activeBannerServiceInfo = candidate;
        var module = candidate!.controlledElement;
        StartShow(module, callback, () => module.ShowBanner(advertisingPlacement));
    }

    public void HideBanner(Action<AdActionResultType>? callback = null)
    {
        if (IsShowing)
        {
            if (activeBannerServiceInfo is not { } active)
            {
                callback?.Invoke(AdActionResultType.Error);
                CustomDebug.Log("No active banner showing");
                return;
            }
            IsShowing = false;
            activeBannerServiceInfo = null;
            // Of a show that its service hasn't reported yet. Taken first, or the service's report of the hide would answer it.
            var unanswered = TakeCallback();
            active.controlledElement.HideBanner();
            unanswered?.Invoke(AdActionResultType.NotAvailable);
        }
        callback?.Invoke(AdActionResultType.Success);
    }

    protected override void AdvertisingService_OnAdShow(IAdvertisingService service, AdModule module, AdActionResultType result, int delay,
        string errorDescription, string adIdentifier)
    {
        base.AdvertisingService_OnAdShow(service, module, result, delay, errorDescription, adIdentifier);
        TakeCallback()?.Invoke(result);
    }
}
