namespace Modules.General;

/// <summary>A tree of values, and who listens to them.</summary>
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

    /// <summary>Gives the paths of all values that went.</summary>
    public List<string> Remove(string valueName) => leaf.Remove(valueName);

    public void AddListener(string valueName, Action<object?, object?> callback) =>
        listeners.Add(new StateListener(currentGroup, valueName, callback));

    public void RemoveListener(string valueName) => RemoveFirst(listener => listener.ListenValue == valueName);

    public void RemoveListener(string valueName, Action<object?, object?> callback) =>
        RemoveFirst(listener => listener.ListenValue == valueName && listener.UpdateCallback == callback);

    /// <summary>The listeners as they are now, whatever their callbacks change.</summary>
    public StateListener[] GetListeners(string valueName) => [.. listeners.Where(listener => listener.ListenValue == valueName)];

    /// <summary>Listeners added from now on belong to this group.</summary>
    public void Listen(string groupName) => currentGroup = groupName;

    public void Stop(string groupName) => listeners.RemoveAll(listener => listener.GroupName == groupName);

    void RemoveFirst(Predicate<StateListener> wanted)
    {
        int index = listeners.FindIndex(wanted);
        if (index >= 0) listeners.RemoveAt(index);
    }

    public sealed record StateListener(string GroupName, string ListenValue, Action<object?, object?> UpdateCallback);
}
