namespace Modules.General;

/// <summary>Named values of any type. A path like "player.keys" is also the key of the preference behind it.</summary>
public interface IDataStateService
{
    /// <summary>The value in memory; the first time, the one in the preferences, or the default, which is then kept.</summary>
    T? Get<T>(string path, T? defaultValue = default);

    /// <summary>Looks in memory only.</summary>
    bool TryGet<T>(string path, out T? value);

    void Set<T>(string path, T? value, bool writeToPrefs = true);

    /// <summary>Removes a value, with all values below it.</summary>
    void Remove(string path);

    /// <summary>Calls back with the old and the new value whenever one is set, be they equal or not.</summary>
    void AddListener(string valueName, Action<object?, object?> callback);

    /// <summary>Removes the listener that was added first, whoever did it.</summary>
    void RemoveListener(string valueName);

    /// <summary>Removes one's own listener.</summary>
    void RemoveListener(string valueName, Action<object?, object?> callback);
}
