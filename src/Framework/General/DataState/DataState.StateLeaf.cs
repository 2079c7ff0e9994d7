namespace Modules.General;

public sealed partial class DataState
{
    /// <summary>
    /// A node of the tree: values and child nodes by path segment. A value and a child may share a name, so "a.b" and "a.b.c" can both hold
    /// a value.
    /// </summary>
    public sealed class StateLeaf
    {
        const char Separator = '.';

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
            if (Find(path, out var name) is not { } leaf) return false;
            if (!leaf.values.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out object? found)) return false;
            value = (T?)found;
            return true;
        }

        public T? Get<T>(string path) => TryGet(path, out T? value) ? value : default;

        public void Set<T>(string path, T? value)
        {
            var leaf = this;
            string[] segments = path.Split(Separator);
            foreach (string segment in segments.AsSpan(0, segments.Length - 1))
            {
                if (leaf.GetLeaf(segment) == null) leaf.AddLeaf(segment, new StateLeaf());
                leaf = leaf.GetLeaf(segment)!;
            }
            leaf.values[segments[^1]] = value;
        }

        /// <summary>Removes a value and its subtree, and returns the removed paths. A subtree without a value at its root stays.</summary>
        public List<string> Remove(string path)
        {
            var removed = new List<string>();
            if (Find(path, out var name) is not { } leaf || !leaf.values.Remove(name.ToString())) return removed;
            removed.Add(path);
            if (leaf.leaves.Remove(name.ToString(), out var subtree)) subtree.CollectPaths(path, removed);
            return removed;
        }

        void CollectPaths(string path, List<string> found)
        {
            foreach (string name in values.Keys) found.Add($"{path}.{name}");
            foreach (var (name, leaf) in leaves) leaf.CollectPaths($"{path}.{name}", found);
        }

        /// <summary>The node that holds a path's last segment; null if a node on the way is missing. It allocates nothing.</summary>
        StateLeaf? Find(ReadOnlySpan<char> path, out ReadOnlySpan<char> name)
        {
            var leaf = this;
            name = path;
            while (leaf != null && name.IndexOf(Separator) is >= 0 and var end)
            {
                leaf.leaves.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name[..end], out leaf);
                name = name[(end + 1)..];
            }
            return leaf;
        }
    }
}
