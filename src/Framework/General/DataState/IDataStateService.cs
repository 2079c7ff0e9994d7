namespace Modules.General;

/// <summary>A store of typed values by dotted path. A path such as "player.keys" is also the key of its preference.</summary>
public interface IDataStateService
{
    /// <summary>The value in memory. The first read of a path loads it from the preferences, or takes the default, and caches it.</summary>
    T? Get<T>(string path, T? defaultValue = default);

    /// <summary>The value in memory; the preferences are not read.</summary>
    bool TryGet<T>(string path, out T? value);

    void Set<T>(string path, T? value, bool writeToPrefs = true);

    /// <summary>Removes a value, with all values below it.</summary>
    void Remove(string path);

    /// <summary>Adds a listener that gets the old and the new value on every set, even if they are equal.</summary>
    void AddListener(string valueName, Action<object?, object?> callback);

    /// <summary>Removes the path's first listener, whoever added it.</summary>
    void RemoveListener(string valueName);

    /// <summary>Removes the path's listener with that callback.</summary>
    void RemoveListener(string valueName, Action<object?, object?> callback);
}
