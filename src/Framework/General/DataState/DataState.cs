namespace Modules.General;

/// <summary>A tree of values by dotted path, with change listeners.</summary>
public sealed partial class DataState
{
    const string DefaultGroup = "default";

    readonly StateLeaf leaf = new();
    readonly List<StateListener> listeners = [];
    string currentGroup = DefaultGroup;

    public bool TryGet<T>(string valueName, out T? value) => leaf.TryGet(valueName, out value);

    public T? Get<T>(string valueName) => leaf.Get<T>(valueName);

    public void Set<T>(string valueName, T? value)
    {
        var old = leaf.Get<T>(valueName);
        leaf.Set(valueName, value);
        foreach (var listener in GetListeners(valueName)) listener.UpdateCallback(old, value);
    }

    /// <summary>Removes a value and its subtree, and returns the paths of all removed values.</summary>
    public List<string> Remove(string valueName) => leaf.Remove(valueName);

    public void AddListener(string valueName, Action<object?, object?> callback) =>
        listeners.Add(new StateListener(currentGroup, valueName, callback));

    public void RemoveListener(string valueName) => RemoveFirst(listener => listener.ListenValue == valueName);

    public void RemoveListener(string valueName, Action<object?, object?> callback) =>
        RemoveFirst(listener => listener.ListenValue == valueName && listener.UpdateCallback == callback);

    /// <summary>A snapshot of a path's listeners, in the order in which they were added.</summary>
    public StateListener[] GetListeners(string valueName) => [.. listeners.Where(listener => listener.ListenValue == valueName)];

    /// <summary>Listeners added from now on belong to this group.</summary>
    public void Listen(string groupName) => currentGroup = groupName;

    /// <summary>Removes all listeners of a group.</summary>
    public void Stop(string groupName) => listeners.RemoveAll(listener => listener.GroupName == groupName);

    void RemoveFirst(Predicate<StateListener> match)
    {
        int index = listeners.FindIndex(match);
        if (index >= 0) listeners.RemoveAt(index);
    }

    public sealed record StateListener(string GroupName, string ListenValue, Action<object?, object?> UpdateCallback);
}
