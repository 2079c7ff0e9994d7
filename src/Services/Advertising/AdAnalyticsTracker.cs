using Modules.Analytics;
using Modules.General.Abstraction;

namespace Modules.Advertising;

/// <summary>Sends the analytics events of ads. Banners load and are checked all the time, so only their use is reported.</summary>
public sealed class AdAnalyticsTracker
{
    readonly Dictionary<AdModule, string> moduleToType = new()
    {
        [AdModule.None] = "None",
        [AdModule.Banner] = "banner",
        [AdModule.Interstitial] = "interstitial",
        [AdModule.RewardedVideo] = "video",
    };

    public void SendAdRequested(IAdvertisingService service, AdModule module, string adIdentifier)
    {
        if (module != AdModule.Banner) CommonEvents.SendAdRequest(service.ServiceName, NameOf(module), adIdentifier);
    }

    public void SendAdRespond(IAdvertisingService service, AdModule module, int delay, AdActionResultType result, string errorDescription,
        string adIdentifier)
    {
        if (module != AdModule.Banner)
            CommonEvents.SendAdRespond(service.ServiceName, NameOf(module), delay, result.ToString(), errorDescription, adIdentifier);
    }

    public void SendImpressionDataReceive(IAdvertisingService service, AdModule module, string json, string adIdentifier, float revenue) =>
        CommonEvents.SendImpressionData(service.ServiceName, json, adIdentifier, revenue);

    public void SendAdShow(IAdvertisingService service, AdModule module, AdActionResultType result, int delay, string errorDescription,
        string adIdentifier, string placement) =>
        CommonEvents.SendAdShow(service.ServiceName, NameOf(module), result.ToString(), delay, errorDescription, adIdentifier, placement);

    public void SendAdClick(IAdvertisingService service, AdModule module, string adIdentifier, string placement) =>
        CommonEvents.SendAdClick(service.ServiceName, NameOf(module), adIdentifier, placement);

    public void SendAdExpire(IAdvertisingService service, AdModule module, int delay, string adIdentifier)
    {
        if (module != AdModule.Banner) CommonEvents.SendAdExpire(service.ServiceName, NameOf(module), delay, adIdentifier);
    }

    public void SendAdAvailabilityCheck(IAdvertisingService service, AdModule module, bool status, string placementName,
        string errorDescription)
    {
        if (module != AdModule.Banner)
            CommonEvents.SendAdAvailabilityCheck(service.ServiceName, NameOf(module), status, placementName, errorDescription);
    }

    string NameOf(AdModule module) => moduleToType.GetValueOrDefault(module, "");
}
