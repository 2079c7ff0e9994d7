using Engine;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General;

/// <summary>The data-state store: an in-memory tree that reads through from the preferences and writes back to them.</summary>
[InitQueueService(-667, typeof(IDataStateService))]
public sealed class DataStateService : IInitializableService, IDataStateService
{
    static readonly PerWorld<IDataStateService?> instance = new(() => null);

    readonly DataState state = new();

    /// <summary>
    /// The registered service. One is created and registered if it is needed before the initialization queue has started it.
    /// </summary>
    public static IDataStateService Instance
    {
        get
        {
            if (instance.Value is { } cached) return cached;
            if (Services.GetService<IDataStateService>() is { } registered) return instance.Value = registered;
            var created = new DataStateService();
            Services.CreateServiceSingleton<IDataStateService, DataStateService>(created);
            return instance.Value = created;
        }
    }

    public void InitializeService(IServiceContainer container, Action? onCompleteCallback,
        Action<IInitializableService, InitializationStatus>? onErrorCallback)
    {
        if (container.GetService<IDataStateService>() == null) instance.Value = this;
        onCompleteCallback?.Invoke();
    }

    public T? Get<T>(string path, T? defaultValue = default)
    {
        if (state.TryGet(path, out T? value)) return value;
        state.Set(path, ReadFromPrefs(path, defaultValue));
        return state.Get<T>(path);
    }

    public bool TryGet<T>(string path, out T? value) => state.TryGet(path, out value);

    public void Set<T>(string path, T? value, bool writeToPrefs = true)
    {
        // Throws for a stored value of another type before the preferences are changed.
        state.Get<T>(path);
        if (writeToPrefs) WriteToPrefs(path, value);
        state.Set(path, value);
    }

    public void Remove(string path)
    {
        Preferences.DeleteKey(path);
        foreach (string removed in state.Remove(path)) Preferences.DeleteKey(removed);
    }

    public void AddListener(string valueName, Action<object?, object?> callback) => state.AddListener(valueName, callback);
    public void RemoveListener(string valueName) => state.RemoveListener(valueName);
    public void RemoveListener(string valueName, Action<object?, object?> callback) => state.RemoveListener(valueName, callback);

    // Both go by T, not by the value's class, so that a value is read in the encoding in which it was written.
    static T? ReadFromPrefs<T>(string key, T? defaultValue) => (T?)(defaultValue switch
    {
        int number when typeof(T) == typeof(int) => CustomPlayerPrefs.GetInt(key, number),
        float number when typeof(T) == typeof(float) => CustomPlayerPrefs.GetFloat(key, number),
        bool flag when typeof(T) == typeof(bool) => CustomPlayerPrefs.GetBool(key, flag),
        DateTime date when typeof(T) == typeof(DateTime) => CustomPlayerPrefs.GetDateTime(key, date),
        _ when typeof(T) == typeof(string) => Preferences.GetString(key, defaultValue as string),
        _ => (object?)CustomPlayerPrefs.GetObjectValue(key, defaultValue),
    });

    static void WriteToPrefs<T>(string key, T? value)
    {
        switch (value)
        {
            case int number when typeof(T) == typeof(int): CustomPlayerPrefs.SetInt(key, number); break;
            case float number when typeof(T) == typeof(float): CustomPlayerPrefs.SetFloat(key, number); break;
            case bool flag when typeof(T) == typeof(bool): CustomPlayerPrefs.SetBool(key, flag); break;
            case DateTime date when typeof(T) == typeof(DateTime): CustomPlayerPrefs.SetDateTime(key, date); break;
            case string text when typeof(T) == typeof(string): CustomPlayerPrefs.SetString(key, text); break;
            default: CustomPlayerPrefs.SetObjectValue(key, value); break;
        }
    }
}
