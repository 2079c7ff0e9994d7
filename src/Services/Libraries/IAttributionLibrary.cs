using Modules.Analytics;
using Modules.General.ServicesInitialization;

namespace Modules.Libraries;

/// <summary>The client library of an attribution service, which finds out what campaign brought a player.</summary>
public interface IAttributionLibrary
{
    string UserId { get; }

    /// <summary>Empty until it is known, and for a player who came without a campaign.</summary>
    string CampaignName { get; }

    /// <summary>Starts the library. The callbacks may come on any thread: a status with a message, then the campaign's name.</summary>
    void Start(string developerKey, string deviceId, bool isDebugEnabled, Action<InitializationStatus, string> onStarted,
        Action<string> onConversionData);

    void SetUserConsent(bool isConsentAvailable);
    void SetCustomerUserId(string id);

    /// <summary>Called on a pool thread.</summary>
    void LogEvent(AnalyticsEvent analyticsEvent);
}

/// <summary>An attribution library that starts at once, and only records.</summary>
public class RecordingAttributionLibrary : IAttributionLibrary
{
    public Recording<AnalyticsEvent> Events { get; } = [];

    /// <summary>Null until it is set.</summary>
    public bool? Consent { get; private set; }

    public string? CustomerUserId { get; private set; }

    /// <summary>The device id; empty before the start.</summary>
    public string UserId { get; private set; } = "";

    public string CampaignName { get; set; } = "";

    public virtual void Start(string developerKey, string deviceId, bool isDebugEnabled, Action<InitializationStatus, string> onStarted,
        Action<string> onConversionData)
    {
        UserId = deviceId;
        onStarted(InitializationStatus.Success, "Recording in this process only.");
        onConversionData(CampaignName);
    }

    public virtual void SetUserConsent(bool isConsentAvailable) => Consent = isConsentAvailable;

    public void SetCustomerUserId(string id) => CustomerUserId = id;

    public virtual void LogEvent(AnalyticsEvent analyticsEvent) => Events.Add(analyticsEvent);
}
