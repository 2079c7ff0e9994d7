/*
 * Defines the contracts between FirebaseManager and its modules. Each facility interface doubles
 * as the key under which the manager stores and finds its module. FirebaseModule supplies a
 * default start, so a module overrides only the priority or the start that it needs.
 */
namespace Modules.Firebase;

/// <summary>One facility of the telemetry library.</summary>
public interface IFirebaseModule
{
    /// <summary>Higher priorities start first; modules of equal priority start together.</summary>
    int InitializationPriority { get; }

    /// <summary>
    /// The manager awaits the task before it starts lower priorities. Throwing is how a module
    /// makes the whole start fail; a normal return counts as success.
    /// </summary>
    Task Initialize(QvFirebaseSettings? settings);
}

public interface IFirebaseAnalytics : IFirebaseModule
{
    /// <summary>
    /// Called before Initialize, so an implementation has to accept it while not yet started.
    /// </summary>
    void SetUserConsent(bool isConsentAvailable);
    void LogEvent(string eventName, Dictionary<string, object>? parameters);
    void SetUserProperty(string propertyName, string propertyValue);
    void SetScreenName(string screenName, string screenClass);
    void SetUserId(string userId);
}

public interface IFirebaseAuthentication : IFirebaseModule
{
    bool IsLoggedIn { get; }
    void SignIn(string token, Action<bool>? callback);
}

public interface IFirebaseCrashlytics : IFirebaseModule
{
    void SetUserMetadata(string dataKey, string dataValue);
    void SetUserId(string userId);
    void LogException(Exception exception);
}

public interface IFirebaseDatabase : IFirebaseModule
{
    void SetUserData(string data, Action<bool>? callback);
    void GetUserData(Action<string>? callback);
}

/// <summary>
/// Adds no members; it exists as a key, so that the module can be looked up and replaced like the
/// others.
/// </summary>
public interface IFirebaseInitialization : IFirebaseModule;

public interface IFirebaseRemoteConfig : IFirebaseModule
{
    /// <summary>Tells whether the fetch succeeded.</summary>
    event Action<bool>? OnRemoteConfigFetch;

    bool IsDataFetched { get; }
    float GetRemoteSettingsFloat(string key);
    int GetRemoteSettingsInt(string key);
    bool GetRemoteSettingsBool(string key);
    string GetRemoteSettingsString(string key);
}

public interface IFirebaseInstallations : IFirebaseModule
{
    void FetchInstanceId(Action<string>? callback);
}

/// <summary>Base of modules; by default one has priority 0 and nothing to start.</summary>
public abstract class FirebaseModule : IFirebaseModule
{
    /// <summary>
    /// A module that others depend on needs a higher value, since those of equal priority don't
    /// wait for each other.
    /// </summary>
    public virtual int InitializationPriority => 0;

    public virtual Task Initialize(QvFirebaseSettings? settings) => Task.CompletedTask;
}
