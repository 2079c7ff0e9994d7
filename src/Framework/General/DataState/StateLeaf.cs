namespace Modules.General;

/// <summary>
/// One node of the tree, holding values and further nodes by the parts of their paths. A value and a node may share a
/// name: "a.b" and "a.b.c" live side by side.
/// </summary>
sealed class StateLeaf
{
    readonly Dictionary<string, object?> values = [];
    readonly Dictionary<string, StateLeaf> leaves = [];

    public bool TryGet<T>(string path, out T? value)
    {
        value = default;
        if (Find(path, out string name) is not { } leaf || !leaf.values.TryGetValue(name, out object? found)) return false;
        value = (T?)found;
        return true;
    }

    public T? Get<T>(string path) => TryGet(path, out T? value) ? value : default;

    public void Set<T>(string path, T? value)
    {
        var leaf = this;
        string[] parts = path.Split('.');
        foreach (string part in parts.AsSpan(0, parts.Length - 1))
        {
            if (!leaf.leaves.TryGetValue(part, out var next)) leaf.leaves[part] = next = new StateLeaf();
            leaf = next;
        }
        leaf.values[parts[^1]] = value;
    }

    /// <summary>Removes a value with everything below it; where there is only something below, that stays.</summary>
    public List<string> Remove(string path)
    {
        var removed = new List<string>();
        if (Find(path, out string name) is not { } leaf || !leaf.values.Remove(name)) return removed;
        removed.Add(path);
        if (leaf.leaves.Remove(name, out var below)) below.Collect(path, removed);
        return removed;
    }

    void Collect(string path, List<string> found)
    {
        foreach (string name in values.Keys) found.Add($"{path}.{name}");
        foreach (var (name, leaf) in leaves) leaf.Collect($"{path}.{name}", found);
    }

    /// <summary>The node that holds what a path names, and the name there.</summary>
    StateLeaf? Find(string path, out string name)
    {
        var leaf = this;
        string[] parts = path.Split('.');
        name = parts[^1];
        for (int i = 0; i < parts.Length - 1 && leaf != null; i++) leaf = leaf.leaves.GetValueOrDefault(parts[i]);
        return leaf;
    }
}
