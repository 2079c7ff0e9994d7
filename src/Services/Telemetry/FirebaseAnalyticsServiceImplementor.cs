/*
 * Adapts the static FirebaseManager to IAnalyticsService, mostly by forwarding calls.
 * SetUserConsent has to come before Initialize, or the start ends as Failed. A successful start
 * reports back only once a user id is known and handed on: the one set earlier, or else the one
 * that DeviceInfo delivers. Events leave through a background queue, while the other calls run on
 * the caller's thread.
 */
using Engine;
using Modules.Analytics;
using Modules.General.Abstraction;
using Modules.General.HelperClasses;
using Modules.General.ServicesInitialization;

namespace Modules.Firebase;

/// <summary>The analytics back-end over the telemetry library, for builds that list it in their analytics settings.</summary>
public sealed class FirebaseAnalyticsServiceImplementor(QvFirebaseSettings? settings) : IAnalyticsService
{
    static readonly PerWorld<BackgroundQueue> sender = new(() => new());

    /// <summary>
    /// Empty means that no id was given yet, which makes OnManagerInitialized ask DeviceInfo for
    /// one.
    /// </summary>
    string deviceId = "";
    bool isInitialized;

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public bool IsAsyncInitializationEnabled => false;
    public bool IsAsyncWorkAvailable => true;
    public bool IsLoggedIn => FirebaseManager.IsLoggedIn;

    public void PreInitialize() { }

    public void SetUserConsent(bool isConsentAvailable) => FirebaseManager.SetUserConsent(isConsentAvailable);

    public async void Initialize()
    {
        // Subscribes first, because the manager raises the event before its task returns true. On
        // success the handler unsubscribes and reports; on false it was never called, so both are
        // done here.
        FirebaseManager.OnInitialize += OnManagerInitialized;
        if (await FirebaseManager.Initialize(settings)) return;
        FirebaseManager.OnInitialize -= OnManagerInitialized;
        OnServiceInitialized?.Invoke(this, InitializationStatus.Failed);
    }

    public void SetDeviceId(string userId)
    {
        // Before the start the id is only kept: after SetDeviceId("a"), OnManagerInitialized calls
        // Report("a"), which comes back here and passes it on.
        deviceId = userId;
        if (isInitialized) FirebaseManager.SetUserId(userId);
    }

    public void SendEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        // Copies the parameters before queueing, so that later changes to the caller's dictionary
        // can't reach the event. Null stays null.
        var values = parameters?.ToDictionary(pair => pair.Key, object (pair) => pair.Value);
        sender.Value.Post(() => FirebaseManager.LogEvent(eventName, values));
    }

    public void SetUserProperty(string name, string value) => FirebaseManager.SetUserProperty(name, value);
    public void SetScreenName(string screenName, string screenClass) => FirebaseManager.SetScreenName(screenName, screenClass);
    public float GetRemoteSettingsFloat(string key) => FirebaseManager.GetRemoteSettingsFloat(key);
    public int GetRemoteSettingsInt(string key) => FirebaseManager.GetRemoteSettingsInt(key);
    public bool GetRemoteSettingsBool(string key) => FirebaseManager.GetRemoteSettingsBool(key);
    public string GetRemoteSettingsString(string key) => FirebaseManager.GetRemoteSettingsString(key);
    public void SignIn(string token, Action<bool>? callback) => FirebaseManager.SignIn(token, callback);
    public void SetUserData(string data, Action<bool>? callback) => FirebaseManager.SetUserData(data, callback);
    public void GetUserData(Action<string>? callback) => FirebaseManager.GetUserData(callback);
    public void SetCrashlyticsUserMetadata(string key, string value) => FirebaseManager.SetCrashlyticsUserMetadata(key, value);
    public void SetCrashlyticsUserId(string userId) => FirebaseManager.SetCrashlyticsUserId(userId);
    public void LogException(Exception exception) => FirebaseManager.LogException(exception);
    public void FetchInstanceId(Action<string>? callback) => FirebaseManager.FetchInstanceId(callback);

    void OnManagerInitialized()
    {
        FirebaseManager.OnInitialize -= OnManagerInitialized;
        // Has to be set before Report, whose SetDeviceId would otherwise only store the id.
        isInitialized = true;
        if (deviceId.Length > 0) Report(deviceId);
        else DeviceInfo.RequestDeviceId(Report);
    }

    void Report(string userId)
    {
        SetDeviceId(userId);
        OnServiceInitialized?.Invoke(this, InitializationStatus.Success);
    }
}
