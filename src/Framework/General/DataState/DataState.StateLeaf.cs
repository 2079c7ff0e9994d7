namespace Modules.General;

public sealed partial class DataState
{
    /// <summary>
    /// One node of the tree, holding values and further nodes by the parts of their paths. A value and a node may share a
    /// name: "a.b" and "a.b.c" live side by side.
    /// </summary>
    public sealed class StateLeaf
    {
        readonly Dictionary<string, object?> values = [];
        readonly Dictionary<string, StateLeaf> leaves = [];

        /// <summary>Null for the root.</summary>
        public StateLeaf? Parent { get; private set; }

        public void SetParent(StateLeaf? parent) => Parent = parent;

        /// <summary>The child of that name, or null.</summary>
        public StateLeaf? GetLeaf(string leafName) => leaves.GetValueOrDefault(leafName);

        /// <summary>Attaches a child. An existing child of that name stays.</summary>
        public void AddLeaf(string leafName, StateLeaf leaf)
        {
            if (leaves.TryAdd(leafName, leaf)) leaf.SetParent(this);
        }

        /// <exception cref="InvalidCastException">The stored value is of another type.</exception>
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
                if (leaf.GetLeaf(part) == null) leaf.AddLeaf(part, new StateLeaf());
                leaf = leaf.GetLeaf(part)!;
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
            for (int i = 0; i < parts.Length - 1 && leaf != null; i++) leaf = leaf.GetLeaf(parts[i]);
            return leaf;
        }
    }
}
