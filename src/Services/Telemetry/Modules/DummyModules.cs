namespace Modules.Firebase;

// Null objects for the facilities that a build leaves out.

public sealed class FirebaseAnalyticsDummy : FirebaseModule, IFirebaseAnalytics
{
    public void SetUserConsent(bool isConsentAvailable) { }
    public void LogEvent(string eventName, Dictionary<string, object>? parameters) { }
    public void SetUserProperty(string propertyName, string propertyValue) { }
    public void SetScreenName(string screenName, string screenClass) { }
    public void SetUserId(string userId) { }
}

public sealed class FirebaseAuthenticationDummy : FirebaseModule, IFirebaseAuthentication
{
    public bool IsLoggedIn => false;

    /// <summary>
    /// The callback runs before SignIn returns, so the caller's state must be ready by then.
    /// </summary>
    public void SignIn(string token, Action<bool>? callback) => callback?.Invoke(false);
}

public sealed class FirebaseCrashlyticsDummy : FirebaseModule, IFirebaseCrashlytics
{
    public void SetUserMetadata(string dataKey, string dataValue) { }
    public void SetUserId(string userId) { }

    /// <summary>Throws, so that the failure doesn't go unreported.</summary>
    public void LogException(Exception exception) => throw new Exception(exception.Message);
}

public sealed class FirebaseDatabaseDummy : FirebaseModule, IFirebaseDatabase
{
    public void SetUserData(string data, Action<bool>? callback) => callback?.Invoke(false);
    public void GetUserData(Action<string>? callback) => callback?.Invoke("");
}

public sealed class FirebaseInitializationDummy : FirebaseModule, IFirebaseInitialization;

public sealed class FirebaseInstallationsDummy : FirebaseModule, IFirebaseInstallations
{
    public void FetchInstanceId(Action<string>? callback) => callback?.Invoke("");
}

public sealed class FirebaseRemoteConfigDummy : FirebaseModule, IFirebaseRemoteConfig
{
    public event Action<bool>? OnRemoteConfigFetch;

    public bool IsDataFetched => false;

    public override Task Initialize(QvFirebaseSettings? settings)
    {
        // Raised during the start, so only handlers subscribed before FirebaseManager.Initialize
        // hear that nothing was fetched.
        OnRemoteConfigFetch?.Invoke(false);
        return Task.CompletedTask;
    }

    public float GetRemoteSettingsFloat(string key) => 0;
    public int GetRemoteSettingsInt(string key) => 0;
    public bool GetRemoteSettingsBool(string key) => false;
    public string GetRemoteSettingsString(string key) => "";
}
