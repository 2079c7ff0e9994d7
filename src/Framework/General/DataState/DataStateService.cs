using Engine;
using Modules.General.HelperClasses;
using Modules.General.InitializationQueue;
using Modules.General.ServicesInitialization;
using Modules.Trellis.Ioc;

namespace Modules.General;

[InitQueueService(-667, typeof(IDataStateService))]
public sealed class DataStateService : IInitializableService, IDataStateService
{
    static readonly PerWorld<IDataStateService?> instance = new(() => null);

    readonly DataState state = new();

    /// <summary>The one service. Whoever asks before the queue has started it gets it all the same.</summary>
    public static IDataStateService Instance
    {
        get
        {
            if (instance.Value is { } known) return known;
            if (Services.GetService<IDataStateService>() is { } registered) return instance.Value = registered;
            var made = new DataStateService();
            Services.CreateServiceSingleton<IDataStateService, DataStateService>(made);
            return instance.Value = made;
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
        // A value of another type is refused before anything changes.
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

    static T? ReadFromPrefs<T>(string key, T? defaultValue)
    {
        object? value = defaultValue switch
        {
            int number => CustomPlayerPrefs.GetInt(key, number),
            float number => CustomPlayerPrefs.GetFloat(key, number),
            bool flag => CustomPlayerPrefs.GetBool(key, flag),
            DateTime date => CustomPlayerPrefs.GetDateTime(key, date),
            _ when typeof(T) == typeof(string) => Preferences.GetString(key, (string?)(object?)defaultValue),
            _ => CustomPlayerPrefs.GetObjectValue(key, defaultValue),
        };
        return (T?)value;
    }

    static void WriteToPrefs<T>(string key, T? value)
    {
        switch (value)
        {
            case int number: CustomPlayerPrefs.SetInt(key, number); break;
            case float number: CustomPlayerPrefs.SetFloat(key, number); break;
            case bool flag: CustomPlayerPrefs.SetBool(key, flag); break;
            case DateTime date: CustomPlayerPrefs.SetDateTime(key, date); break;
            case string text: CustomPlayerPrefs.SetString(key, text); break;
            default: CustomPlayerPrefs.SetObjectValue(key, value); break;
        }
    }
}
