/*
 * Connects the analytics processor to QvAppsFlyerManager. SetDeviceId has to come before
 * Initialize, which passes the stored id to the bridge; the bridge's answer is then translated and
 * raised as OnServiceInitialized. Events go through a serial background queue, while
 * cross-promotion calls go straight to the bridge.
 */
using Engine;
using Modules.Analytics;
using Modules.General.Abstraction;
using Modules.General.ServicesInitialization;
using BridgeStatus = Modules.AppsFlyer.QvAppsFlyerManager.InitializationStatus;

namespace Modules.AppsFlyer;

/// <summary>The analytics back-end over the attribution library. That library has no user properties.</summary>
public sealed class AppsFlyerAnalyticsServiceImplementor(AppsFlyerSettings settings) : IAnalyticsService
{
    static readonly PerWorld<BackgroundQueue> sender = new(() => new());

    string deviceId = "";

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public bool IsAsyncInitializationEnabled => false;
    public bool IsAsyncWorkAvailable => true;

    public void PreInitialize() { }

    /// <summary>
    /// Only stored: an id set after Initialize does not reach the bridge.
    /// </summary>
    public void SetDeviceId(string userId) => deviceId = userId;

    public void SetUserConsent(bool isConsentAvailable) => QvAppsFlyerManager.SetUserConsent(isConsentAvailable);

    public void Initialize()
    {
        QvAppsFlyerManager.OnAppsFlyerInit += OnBridgeInitialized;
        QvAppsFlyerManager.Initialize(settings, deviceId);
    }

    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        // The caller may change its map while the other thread reads.
        var copy = parameters?.ToDictionary();
        // Returns before the event is logged, so a failure in the bridge shows up in the queue's
        // warning, not at the caller.
        sender.Value.Post(() => QvAppsFlyerManager.LogRichEvent(eventName, copy));
    }

    public void SetUserProperty(string name, string value) { }

    /// <summary>
    /// Runs on the caller's thread and hands over the caller's own map, without the copy that
    /// SendEvent makes.
    /// </summary>
    public void TrackCrossPromoImpression(string appId, Dictionary<string, string>? parameters, Action<bool>? callback) =>
        QvAppsFlyerManager.TrackCrossPromoImpression(appId, parameters, callback);

    public void TrackCrossPromoClick(string appId, Dictionary<string, string>? parameters) =>
        QvAppsFlyerManager.TrackCrossPromoClick(appId, parameters, null);

    public string QvAppsFlyerGetAppsFlyerUID() => QvAppsFlyerManager.QvAppsFlyerGetAppsFlyerUID();

    void OnBridgeInitialized(BridgeStatus status)
    {
        QvAppsFlyerManager.OnAppsFlyerInit -= OnBridgeInitialized;
        // None from the bridge means failure here, while a status not listed becomes None.
        OnServiceInitialized?.Invoke(this, status switch
        {
            BridgeStatus.Success => InitializationStatus.Success,
            BridgeStatus.None or BridgeStatus.Failed => InitializationStatus.Failed,
            BridgeStatus.Warning => InitializationStatus.Warning,
            _ => InitializationStatus.None,
        });
    }
}
