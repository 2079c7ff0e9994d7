/// <summary>Callbacks that wait for a key, and are called once.</summary>
public sealed class CallbackCache<T>
{
    readonly Dictionary<string, List<Action<T>>> callbacks = [];

    public void AddCallback(string key, Action<T> callback)
    {
        callbacks.TryAdd(key, []);
        callbacks[key].AddExclusive(callback);
    }

    /// <summary>Calls and removes the key's callbacks; false if it has none. If a callback throws, all stay registered.</summary>
    public bool Call(string key, T argument)
    {
        if (!callbacks.TryGetValue(key, out var waiting)) return false;
        foreach (var callback in waiting.ToArray()) callback(argument);
        callbacks.Remove(key);
        return true;
    }

    public bool DoesCallersExist(string key) => callbacks.ContainsKey(key);

    public void RemoveAll(string key) => callbacks.Remove(key);
}
