/*
 * Keeps the progress in a dictionary in memory and exchanges it with a native class. Initialize
 * has to succeed first, as it registers the reply callbacks; until then Save, LoadGameProgress and
 * DeleteGameProgress return silently. Getters and setters work on memory, and a new value reaches
 * the service with shouldSaveImmediately or a later Save. Replies arrive in OnSaveReply and
 * OnLoadReply, which update IsLoaded and raise the events.
 */
using System.Globalization;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.Native;
using Newtonsoft.Json;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The saved game, as one JSON object in the games service. Its events are raised on the thread that replies.</summary>
public sealed class SavedGamesGpgs(ISocialGpgs socialGpgsImplementation) : ISavedGamesGpgs
{
    public const string InitMethodName = "QvSavedGamesGPGSInit";
    public const string SetCallbacksMethodName = "QvSavedGamesGPGSSetCallbacks";
    public const string LoadGameProgressMethodName = "QvSavedGamesGPGSLoadGameProgress";
    public const string SaveGameProgressMethodName = "QvSavedGamesGPGSSaveGameProgress";
    public const string DeleteGameProgressMethodName = "QvSavedGamesGPGSDeleteGameProgress";

    internal const string ClassName = "com.brindle.QvSocialGPGS.QvSavedGamesGPGS";

    /// <summary>
    /// Values set in this session keep their own type. After a load they have the types Json.NET
    /// chooses, such as long for whole numbers and double for fractions.
    /// </summary>
    Dictionary<string, object?> gameProgress = [];
    bool isInitialized;

    public event Action<bool>? OnProgressLoad;
    public event Action<bool>? OnProgressSaved;

    public bool IsAuthenticated => isInitialized && socialGpgsImplementation.HasPermission(GooglePermission.DriveAppFolder)
        && socialGpgsImplementation.HasPermission(GooglePermission.GamesLite);

    public bool IsLoaded { get; private set; }

    public void Initialize()
    {
        // Registers the callbacks only once, however often Initialize is called.
        if (isInitialized) return;
        CallStatic(InitMethodName);
        if (socialGpgsImplementation.localUser is { authenticated: true })
        {
            CustomDebug.Log("SavedGamesGpgs initialized.");
            isInitialized = true;
            CallStatic(SetCallbacksMethodName, ProxyCallback(OnSaveReply), ProxyCallback(OnLoadReply));
            return;
        }
        CustomDebug.Log("Try authenticate for initialize SavedGamesGpgs");
        // After a sign-in Initialize runs again from the top and now finds the user authenticated.
        // A failed sign-in leaves isInitialized false, so a later call can try again.
        socialGpgsImplementation.localUser?.Authenticate(isSuccess =>
        {
            if (isSuccess) Initialize();
        });
    }

    public void SetBool(string key, bool value, bool shouldSaveImmediately = false) => Set(key, value, shouldSaveImmediately);
    public void SetFloat(string key, float value, bool shouldSaveImmediately = false) => Set(key, value, shouldSaveImmediately);
    public void SetDouble(string key, double value, bool shouldSaveImmediately = false) => Set(key, value, shouldSaveImmediately);
    public void SetInt(string key, int value, bool shouldSaveImmediately = false) => Set(key, value, shouldSaveImmediately);
    public void SetDateTime(string key, DateTime value, bool shouldSaveImmediately = false) => Set(key, value, shouldSaveImmediately);
    public void SetString(string key, string? value, bool shouldSaveImmediately = false) => Set(key, value, shouldSaveImmediately);

    public bool GetBool(string key, bool defaultValue = false) => Get(key, defaultValue);
    public float GetFloat(string key, float defaultValue = 0) => Get(key, defaultValue);
    public double GetDouble(string key, double defaultValue = 0) => Get(key, defaultValue);
    public int GetInt(string key, int defaultValue = 0) => Get(key, defaultValue);
    public DateTime GetDateTime(string key, DateTime defaultValue) => Get(key, defaultValue);
    public string? GetString(string key, string? defaultValue) => Get(key, defaultValue);

    public bool HasKey(string key) => gameProgress.ContainsKey(key);

    public void DeleteKey(string key)
    {
        // An unknown key changes nothing, so no save is sent.
        if (gameProgress.Remove(key)) Save();
    }

    public void DeleteAll()
    {
        if (gameProgress.Count == 0) return;
        gameProgress.Clear();
        // Writes an empty JSON object over the saved game, whereas DeleteGameProgress has the
        // native side delete it.
        Save();
    }

    public void Save()
    {
        if (!IsAuthenticated) return;
        string json = JsonConvert.SerializeObject(gameProgress);
        CustomDebug.Log($"Save GameProgress {json}");
        CallStatic(SaveGameProgressMethodName, json);
    }

    public void LoadGameProgress()
    {
        if (!IsAuthenticated) return;
        CustomDebug.Log("Load GameProgress");
        CallStatic(LoadGameProgressMethodName);
    }

    public void DeleteGameProgress()
    {
        if (!IsAuthenticated) return;
        CustomDebug.Log("Delete GameProgress");
        // Acts on the service's copy; the values in gameProgress stay in memory.
        CallStatic(DeleteGameProgressMethodName);
    }

    static void CallStatic(string methodName, params object?[] args) => NativeClass.Find(ClassName).Call(methodName, args);

    void Set(string key, object? value, bool shouldSaveImmediately)
    {
        // A null value still creates the key: HasKey is then true, while GetString returns its
        // default.
        gameProgress[key] = value;
        if (shouldSaveImmediately) Save();
    }

    /// <summary>
    /// The exact type is tried first, then a conversion. An int 3 comes back from a load as a long,
    /// and GetInt converts it to 3. A missing key, a null, or a string read as a number gives the
    /// default. A number too large for T throws an OverflowException.
    /// </summary>
    T Get<T>(string key, T defaultValue) => gameProgress.GetValueOrDefault(key) switch
    {
        T value => value,
        ValueType other => (T)Convert.ChangeType(other, typeof(T), CultureInfo.InvariantCulture),
        _ => defaultValue,
    };

    void OnSaveReply(bool isSuccess)
    {
        CustomDebug.Log($"Gpgs: game progress saved {isSuccess}");
        if (!isSuccess)
        {
            // The service's state is unknown after a failed save, so it is read again. If that
            // load succeeds, its values replace those in memory, including the ones that weren't
            // saved.
            IsLoaded = false;
            LoadGameProgress();
        }
        OnProgressSaved?.Invoke(isSuccess);
    }

    /// <summary>Only a valid document replaces the values in memory: were they emptied, the next save would wipe the saved game.</summary>
    void OnLoadReply(string json)
    {
        CustomDebug.Log($"Gpgs: json game progress loaded {json}");
        IsLoaded = false;
        // Null for an empty or unreadable reply, and for the JSON literal null; the current values
        // are kept then.
        var loaded = NativeReply.Read<Dictionary<string, object?>>(json);
        gameProgress = loaded ?? gameProgress;
        // Handlers run while IsLoaded is still false, so they should go by the argument. They can
        // already read the new values, as gameProgress was replaced before.
        OnProgressLoad?.Invoke(loaded != null);
        IsLoaded = loaded != null;
    }
}
