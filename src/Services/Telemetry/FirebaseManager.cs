/*
 * Keeps one module for each facility interface and routes every static call to the module
 * registered under that interface. Callers may first swap modules in FirebaseModules, must then
 * call SetUserConsent, and then await Initialize. That starts the modules group by group and
 * raises OnInitialize at the end. Authentication, database, remote configuration and installations
 * are null objects unless replaced.
 */
using System.Collections.Concurrent;
using Engine;

namespace Modules.Firebase;

/// <summary>The facade of the telemetry library: one module for each facility, started in groups by priority.</summary>
public static class FirebaseManager
{
    /// <summary>
    /// Records that an answer was given, not which one: a refusal also allows the start.
    /// </summary>
    static readonly PerWorld<bool> isConsentSpecified = new(() => false);
    static readonly PerWorld<Action?> initialized = new(() => null);

    // Events look their module up on a pool thread.
    static readonly PerWorld<ConcurrentDictionary<Type, IFirebaseModule>> modules = new(() => new()
    {
        [typeof(IFirebaseAnalytics)] = new FirebaseAnalyticsImplementation(),
        [typeof(IFirebaseAuthentication)] = new FirebaseAuthenticationDummy(),
        [typeof(IFirebaseCrashlytics)] = new FirebaseCrashlyticsImplementation(),
        [typeof(IFirebaseDatabase)] = new FirebaseDatabaseDummy(),
        [typeof(IFirebaseInitialization)] = new FirebaseInitializationImplementation(),
        [typeof(IFirebaseRemoteConfig)] = new FirebaseRemoteConfigDummy(),
        [typeof(IFirebaseInstallations)] = new FirebaseInstallationsDummy(),
    });

    /// <summary>Raised when all modules have started.</summary>
    public static event Action? OnInitialize
    {
        // Handlers are called during a successful Initialize. One that is added afterwards isn't
        // called for that start.
        add => initialized.Value += value;
        remove => initialized.Value -= value;
    }

    /// <summary>The modules by their interfaces. Replace one before <see cref="Initialize"/>.</summary>
    public static IDictionary<Type, IFirebaseModule> FirebaseModules => modules.Value;

    public static bool IsLoggedIn => Require<IFirebaseAuthentication>().IsLoggedIn;

    /// <summary>The module of an interface, or null.</summary>
    public static T? GetModule<T>() where T : class, IFirebaseModule => modules.Value.GetValueOrDefault(typeof(T)) as T;

    public static void SetUserConsent(bool isConsentAvailable)
    {
        // The flag follows the call, so it stays false if the module throws.
        Require<IFirebaseAnalytics>().SetUserConsent(isConsentAvailable);
        isConsentSpecified.Value = true;
    }

    /// <summary>Starts the modules. False if one of them fails, or if <see cref="SetUserConsent"/> wasn't called before.</summary>
    public static async Task<bool> Initialize(QvFirebaseSettings? settings)
    {
        if (!isConsentSpecified.Value)
        {
            CustomDebug.LogError("You should call SetUserConsent method before Initialize!");
            return false;
        }
        // Null settings count as false here. The swap replaces whichever analytics module is
        // registered, and has to precede the loop so that the new module is the one started.
        // Consent given earlier survives it with the default module, since both classes write it
        // to the telemetry library and not to themselves.
        if (settings?.shouldSendGameAnalytics != true) FirebaseModules[typeof(IFirebaseAnalytics)] = new FirebaseAnalyticsAttribution();
        try
        {
            // Each group is awaited before the next begins. By default the initialization module
            // with priority 100 runs alone, then the others with priority 0 run together. An
            // exception from a module keeps later groups from starting and makes the result false.
            foreach (var group in FirebaseModules.Values.GroupBy(module => module.InitializationPriority).OrderByDescending(g => g.Key))
                await Task.WhenAll(group.Select(module => module.Initialize(settings)));
        }
        catch (Exception error)
        {
            Log.Warning($"A telemetry module could not start: {error.Message}");
            return false;
        }
        // Outside the try block, so an exception from a handler reaches the caller and isn't
        // reported as a module that failed to start.
        initialized.Value?.Invoke();
        return true;
    }

    /// <summary>
    /// May run off the main thread, as the analytics service calls it from its background queue.
    /// </summary>
    public static void LogEvent(string eventName, Dictionary<string, object>? parameters = null) =>
        Require<IFirebaseAnalytics>().LogEvent(eventName, parameters);

    public static void SetUserProperty(string name, string value) => Require<IFirebaseAnalytics>().SetUserProperty(name, value);
    public static void SetScreenName(string name, string screenClass) => Require<IFirebaseAnalytics>().SetScreenName(name, screenClass);
    public static void SetUserId(string userId) => Require<IFirebaseAnalytics>().SetUserId(userId);

    public static float GetRemoteSettingsFloat(string key) => Require<IFirebaseRemoteConfig>().GetRemoteSettingsFloat(key);
    public static int GetRemoteSettingsInt(string key) => Require<IFirebaseRemoteConfig>().GetRemoteSettingsInt(key);
    public static bool GetRemoteSettingsBool(string key) => Require<IFirebaseRemoteConfig>().GetRemoteSettingsBool(key);
    public static string GetRemoteSettingsString(string key) => Require<IFirebaseRemoteConfig>().GetRemoteSettingsString(key);

    public static void SignIn(string token, Action<bool>? callback) => Require<IFirebaseAuthentication>().SignIn(token, callback);
    public static void SetUserData(string data, Action<bool>? callback) => Require<IFirebaseDatabase>().SetUserData(data, callback);
    public static void GetUserData(Action<string>? callback) => Require<IFirebaseDatabase>().GetUserData(callback);

    public static void SetCrashlyticsUserMetadata(string key, string value) => Require<IFirebaseCrashlytics>().SetUserMetadata(key, value);
    public static void SetCrashlyticsUserId(string userId) => Require<IFirebaseCrashlytics>().SetUserId(userId);
    public static void LogException(Exception exception) => Require<IFirebaseCrashlytics>().LogException(exception);

    public static void FetchInstanceId(Action<string>? callback) => Require<IFirebaseInstallations>().FetchInstanceId(callback);

    /// <summary>
    /// Throws if no module is registered under the interface or if it doesn't implement it, whereas
    /// GetModule returns null in both cases.
    /// </summary>
    static T Require<T>() where T : class, IFirebaseModule => (T)modules.Value[typeof(T)];
}
