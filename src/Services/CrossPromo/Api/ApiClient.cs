/*
 * Fetches the promotions for this device with a single GET request and turns the reply into a
 * configuration. It gathers the campaign name, advertising id and device id first, since they go
 * into the query. The base class calls it in its connection cycle and treats null as a failed
 * attempt to be repeated after a pause.
 */
using Engine.Rendering;
using Modules.General;
using Modules.General.HelperClasses;
using Modules.General.Utilities;
using Modules.Networking;

namespace Modules.CrossPromo;

/// <summary>The client of version 2 of the API.</summary>
public sealed class ApiClient(string endpoint, string appId, string secretKey) : BaseApiClient(endpoint, appId, secretKey)
{
    const string PromotionsPath = "/promotions/v2/grouped", IdKey = "advertising_id";
    const int IdPollMilliseconds = 250;

    /// <summary>
    /// Looked up once, at construction. Without such a service the requests carry the default
    /// advertising id.
    /// </summary>
    readonly IAdvertisingIdentifier? advertisingIdentifierService = Services.GetService<IAdvertisingIdentifier>();

    public override async Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken cancellation)
    {
        // Without a tracker the campaign is sent as an empty text.
        string campaign = CrossPromoService.Instance.Tracker?.CampaignName ?? "";
        string advertisingId = advertisingIdentifierService == null ? AdvertisingIdentifierService.DefaultAdvertisingId
            : await advertisingIdentifierService.GetAdvertisingIdentifierAsync(IdPollMilliseconds);
        string deviceId = await DeviceInfo.RequestDeviceIdAsync(IdPollMilliseconds);
        // Logs are passed around, so they get neither the player's id nor the reply.
        Log("Campaign Name: " + campaign);
        Log("IDFV: ");
        Log("Id key: " + IdKey);
        Log($"Advertising id: ({advertisingId.Length} characters)");

        var request = httpClient.Get(PromotionsPath).SetParameter("countryCode", "US").SetParameter("width", Screen.Width)
            .SetParameter("height", Screen.Height).SetParameter("uaCampaignName", campaign).SetParameter("idfv", "")
            .SetParameter("idKey", IdKey).SetParameter("idValue", advertisingId).SetParameter("DeviceId", deviceId);
        if (await request.SendWithinAsync(cancellation: cancellation) is not { } response) return null;
        Log($"GetAdSourcesConfigurationAsync: rc = {response.ResponseCode}; body = ({response.Body?.Length ?? 0} characters)");
        // A readable reply without promotions is still valid and is returned, with no affected
        // types, so it ends the base class's retries. Another status code or an unreadable body
        // gives null and leads to a new attempt.
        return response.ResponseCode == HttpResponseCode.Ok && new AdSourcesConfiguration(response.Body) is { IsValid: true } configuration
            ? configuration : null;
    }

    static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.ApiClientTag, message);
}
