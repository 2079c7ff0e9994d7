/*
 * Gives the game a static front to the attribution library and reports promotion views and clicks
 * over HTTP. Calls go through Bridge under the names that NativeAttribution registers, and the
 * start status and campaign name come back through proxy callbacks that update the shared State
 * and raise the events. SetUserConsent must come before Initialize, and handlers should be added
 * before it too, since past events aren't repeated to late subscribers. The cross-promotion
 * reports use neither the bridge nor State.
 */
using Engine;
using Modules.General.HelperClasses;
using Modules.General.Native;
using Modules.Networking;
using Bridge = Modules.General.Native.QvAndroidJavaSingletone<Modules.AppsFlyer.QvAppsFlyerManager>;

namespace Modules.AppsFlyer;

/// <summary>The bridge to the attribution library. It isn't a static class only because its type names the native class.</summary>
public sealed class QvAppsFlyerManager
{
    /// <summary>The campaign name of players who came without a campaign.</summary>
    public const string DefaultCampaignName = "DedazevIvori";

    /// <summary>
    /// The static members share the instance found here, so flags, campaign name and event handlers
    /// belong to it and not to static fields.
    /// </summary>
    static readonly PerWorld<QvAppsFlyerManager> state = new(() => new());

    bool isInitializationStarted, isConsentSpecified;
    /// <summary>
    /// Empty means not known yet, which makes GetCampaignName ask the library again.
    /// </summary>
    string campaignName = "";
    Action<InitializationStatus>? initialized;
    Action? conversionDataReceived;

    QvAppsFlyerManager() { }

    public static event Action<InitializationStatus>? OnAppsFlyerInit
    {
        add => State.initialized += value;
        remove => State.initialized -= value;
    }

    public static event Action? OnConversionDataReceived
    {
        add => State.conversionDataReceived += value;
        remove => State.conversionDataReceived -= value;
    }

    /// <summary>
    /// The numbers cross the bridge as ints and are cast back in Initialize, so they can't be
    /// renumbered on this side alone.
    /// </summary>
    public enum InitializationStatus { None = 0, Success = 1, Failed = 2, Warning = 3 }

    public static bool IsInitializationStarted => State.isInitializationStarted;

    static QvAppsFlyerManager State => state.Value;

    /// <summary>Starts the library with the settings asset, once the device id is known.</summary>
    public static void Initialize(bool? isDebug = null) =>
        DeviceInfo.RequestDeviceId(deviceId => Initialize(QvAppsFlyerSettings.GetAppsFlyerSettings(isDebug), deviceId));

    /// <summary>Starts the library; only the first call counts. It fails unless <see cref="SetUserConsent"/> was called before.</summary>
    public static void Initialize(AppsFlyerSettings settings, string deviceId)
    {
        if (IsInitializationStarted) return;
        // Set before the consent check, so a call that fails there also counts as the first one,
        // and later calls return without raising anything.
        State.isInitializationStarted = true;
        if (!State.isConsentSpecified)
        {
            CustomDebug.LogError("You should call SetUserConsent method before Initialize!");
            State.initialized?.Invoke(InitializationStatus.Failed);
            return;
        }
        // NativeAttribution reads these by position: key, device id, debug flag, status callback,
        // campaign callback. Changing the order here means changing its indexes too.
        Bridge.CallStatic(NativeAttribution.Init, settings.DeveloperKey, deviceId, settings.IsDebugEnabled,
            QvAndroidJavaCallback.ProxyCallback((int status, string message) => OnTrackingStarted((InitializationStatus)status, message)),
            QvAndroidJavaCallback.ProxyCallback(OnConversionData));
    }

    public static void SetUserConsent(bool isConsentAvailable)
    {
        CustomDebug.LogFormat("[AppsFlyer] Requested set user consent to {0}", isConsentAvailable);
        Bridge.CallStatic(NativeAttribution.SetUserConsent, isConsentAvailable);
        // Records that a choice was made, not which one: a refusal also lets Initialize go on. It
        // is set after the bridge call, so an exception there leaves consent unspecified.
        State.isConsentSpecified = true;
        CustomDebug.LogFormat("[AppsFlyer] Set user consent to {0}", isConsentAvailable);
    }

    /// <summary>May be called from any thread.</summary>
    public static void LogRichEvent(string eventName, IReadOnlyDictionary<string, string>? parameters) =>
        Bridge.CallStatic(NativeAttribution.LogRichEvent, eventName, parameters?.Count ?? 0, parameters?.Keys.ToArray(),
            parameters?.Values.ToArray());

    /// <summary>
    /// The value travels as the single parameter af_param_1; null is sent as an empty text, so the
    /// parameter is present either way.
    /// </summary>
    public static void LogEvent(string eventName, string? value) =>
        LogRichEvent(eventName, new Dictionary<string, string> { [QvAppsFlyerEvents.Param1] = value ?? "" });

    public static string QvAppsFlyerGetAppsFlyerUID() => Bridge.CallStatic<string>(NativeAttribution.GetUserId) ?? "";

    /// <summary>Empty until it is known.</summary>
    public static string GetCampaignName()
    {
        // Only a non-empty answer ends the asking: after "" the next call goes over the bridge
        // again, after "spring" it returns the stored name.
        if (State.campaignName.Length == 0) State.campaignName = Bridge.CallStatic<string>(NativeAttribution.GetCampaignName) ?? "";
        return State.campaignName;
    }

    public static void SetCustomerUserId(string id) => Bridge.CallStatic(NativeAttribution.SetCustomerUserId, id);

    /// <summary>Reports that another app's promotion was seen. The callback learns whether the answer was 200.</summary>
    public static void TrackCrossPromoImpression(string appId, IReadOnlyDictionary<string, string>? parameters, Action<bool>? callback) =>
        Track(QvAppsFlyerSettings.Instance.impressionEndpoint, appId, parameters, callback);

    /// <summary>Reports that another app's promotion was clicked. The callback learns whether the answer was 200.</summary>
    public static void TrackCrossPromoClick(string appId, IReadOnlyDictionary<string, string>? parameters, Action<bool>? callback) =>
        Track(QvAppsFlyerSettings.Instance.clickEndpoint, appId, parameters, callback);

    /// <summary>
    /// Callers can't await this, so the callback is their only way to learn the result. With an
    /// empty endpoint no request is made and the callback gets false.
    /// </summary>
    static async void Track(string endpoint, string appId, IReadOnlyDictionary<string, string>? parameters, Action<bool>? callback)
    {
        IHttpGetResponse? response = null;
        if (endpoint.Length > 0)
        {
            // Escaping keeps the id a single path segment: "a/b" becomes "/a%2Fb".
            var request = new EngineHttpClient(endpoint).Get($"/{Uri.EscapeDataString(appId)}");
            foreach (var (key, value) in parameters ?? new Dictionary<string, string>()) request.SetParameter(key, value);
            response = await request.SendWithinAsync();
        }
        // A null response compares unequal to Ok, so a report that got no answer gives false just
        // like one with another status code.
        callback?.Invoke(response?.ResponseCode == HttpResponseCode.Ok);
    }

    static void OnTrackingStarted(InitializationStatus status, string message)
    {
        // Success needs no log. Whatever the status, the handlers below are told, even of a number
        // that the enum doesn't define.
        switch (status)
        {
            case InitializationStatus.None:
                CustomDebug.LogErrorFormat("AppsFlyer initialization status {0}. Something went wrong.", status);
                break;
            case InitializationStatus.Failed:
                CustomDebug.LogError($"AppsFlyer initialization fail {message}");
                break;
            case InitializationStatus.Warning:
                CustomDebug.LogWarning($"AppsFlyer initialization warning {message}");
                break;
        }
        State.initialized?.Invoke(status);
    }

    static void OnConversionData(string? campaignName)
    {
        // Stored before the event is raised, so a handler that calls GetCampaignName gets this
        // name. Null or "" becomes the default name, which also stops further asking over the
        // bridge.
        State.campaignName = string.IsNullOrEmpty(campaignName) ? DefaultCampaignName : campaignName;
        State.conversionDataReceived?.Invoke();
    }
}
