/*
 * Reports impressions, clicks and shows of cross-promotion ads through QvAppsFlyerManager.
 * Initialize looks up the advertising id service and starts the bridge. The tracking methods put
 * their work into a callback that WithAdvertisingId runs once it has an id, so a report may go out
 * after the method has returned.
 */
using Engine.Hosting;
using Modules.General;
using Modules.General.Abstraction;
using Modules.General.Utilities;
using Modules.Networking;

namespace Modules.AppsFlyer;

/// <summary>The tracker that tells the attribution service which promotions of other games were shown and clicked.</summary>
public sealed class AppsFlyerCrossPromoTracker : ICrossPromoTracker
{
    /// <summary>
    /// Null before Initialize, and afterwards too if no such service is registered; tracking then
    /// uses the default id.
    /// </summary>
    IAdvertisingIdentifier? advertisingIdentifier;

    public event Action? OnConversionDataReceived;

    public string CampaignName => QvAppsFlyerManager.GetCampaignName();

    /// <summary>The query parameters of an impression or a click.</summary>
    public static Dictionary<string, string> GetData(ICrossPromoAdData data, string advertisingId, string placement,
        string version) => new()
        {
            ["pid"] = data.MediaSource,
            ["c"] = data.CampaignName,
            ["af_c_id"] = data.CampainId,
            ["af_ad"] = data.PromotionName,
            ["af_siteid"] = data.CurrentAppId,
            ["af_sub1"] = version,
            ["af_sub2"] = placement,
            ["af_sub5"] = data.CurrentAppId,
            ["af_click_lookback"] = data.ClickLookbackPeriod,
            ["af_viewthrough_lookback"] = data.ViewthroughLookbackPeriod,
            ["advertising_id"] = advertisingId,
        };

    /// <summary>A tracking link, with the store id and the parameters escaped.</summary>
    public static string BuildLink(string baseAddress, string storeId, IReadOnlyDictionary<string, string> parameters) =>
        $"{baseAddress}/{Uri.EscapeDataString(storeId)}?{QueryString.Build(parameters)}";

    /// <summary>
    /// Meant to be called once: each call adds another handler, and the event would then be raised
    /// once for each.
    /// </summary>
    public void Initialize()
    {
        // Before the start, which may answer at once.
        QvAppsFlyerManager.OnConversionDataReceived += () => OnConversionDataReceived?.Invoke();
        advertisingIdentifier = Services.GetService<IAdvertisingIdentifier>();
        QvAppsFlyerManager.Initialize();
    }

    public void TrackImpression(ICrossPromoAdData adData, string placement, string version) => WithAdvertisingId(id =>
        QvAppsFlyerManager.TrackCrossPromoImpression(adData.StoreId, GetData(adData, id, placement, version), null));

    /// <summary>
    /// The store opens inside the callback, after the click has been handed to the bridge, so it
    /// too waits for the advertising id.
    /// </summary>
    public void TrackClickAndOpenStore(ICrossPromoAdData adData, string placement, string version) => WithAdvertisingId(id =>
    {
        QvAppsFlyerManager.TrackCrossPromoClick(adData.StoreId, GetData(adData, id, placement, version), null);
        WebPage.OpenInStore(adData.StoreId);
    });

    /// <summary>
    /// Unlike GetData, this sends a fixed pid and puts the promoted game's AppId in appname. A null
    /// or empty isWatched leaves is_watched out of the event.
    /// </summary>
    public void TrackAdShow(string eventName, string status, ICrossPromoAdData adData, string? isWatched) => WithAdvertisingId(id =>
    {
        var parameters = new Dictionary<string, string>
        {
            ["pid"] = "af_cross_promotion",
            ["status"] = status,
            ["ad"] = adData.PromotionName,
            ["advertising_id"] = id,
            ["appname"] = adData.AppId,
        };
        if (!string.IsNullOrEmpty(isWatched)) parameters["is_watched"] = isWatched;
        QvAppsFlyerManager.LogRichEvent(eventName, parameters);
    });

    /// <summary>
    /// The id is requested anew for each report rather than kept. Without the service the callback
    /// runs at once, on the caller's thread.
    /// </summary>
    void WithAdvertisingId(Action<string> callback)
    {
        if (advertisingIdentifier == null) callback(AdvertisingIdentifierService.DefaultAdvertisingId);
        else advertisingIdentifier.GetAdvertisingIdentifier(callback);
    }
}
