/*
 * Sends consent and user id to the telemetry library and swallows events, properties and screens.
 * FirebaseAnalyticsImplementation overrides the three empty methods and inherits the rest, so a
 * change to consent or user id here affects both.
 */
using Modules.Libraries;

namespace Modules.Firebase;

/// <summary>The analytics module that passes on only what attribution needs: the consent and the user id.</summary>
public class FirebaseAnalyticsAttribution : FirebaseModule, IFirebaseAnalytics
{
    /// <summary>
    /// Looked up once, when the module is constructed, and kept from then on.
    /// </summary>
    protected ITelemetryLibrary Library { get; } = ClientLibraries.Current.Telemetry;

    public void SetUserConsent(bool isConsentAvailable)
    {
        CustomDebug.LogFormat("[Firebase] Requested set user consent to {0}", isConsentAvailable);
        Library.IsCollectionEnabled = isConsentAvailable;
        CustomDebug.LogFormat("[Firebase] Set user consent to {0}", isConsentAvailable);
    }

    public void SetUserId(string userId) => Library.SetUserId(userId);

    public virtual void LogEvent(string eventName, Dictionary<string, object>? parameters) { }
    public virtual void SetUserProperty(string propertyName, string propertyValue) { }
    public virtual void SetScreenName(string screenName, string screenClass) { }
}
