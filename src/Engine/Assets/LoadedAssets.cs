namespace Engine;

/// <summary>The assets that have been loaded, by name. One name may stand for several kinds of asset.</summary>
sealed class LoadedAssets
{
    /// <summary>
    /// So many calls of <see cref="ReleaseUnused"/> pass before an asset that nobody asks for is released. What the rooms load in turn
    /// thus stays, and isn't built again at every switch.
    /// </summary>
    const int IdlePasses = 4;

    readonly Dictionary<string, List<Entry>> entries = new(StringComparer.OrdinalIgnoreCase);
    int pass;

    public bool Contains(string path) => entries.TryGetValue(path, out var alike) && alike.Exists(static entry => entry.Asset != null);

    /// <summary>The living asset of that name and kind, or null. Asking keeps it in memory.</summary>
    public object? Find(string path, Type kind)
    {
        if (!entries.TryGetValue(path, out var alike)) return null;
        foreach (var entry in alike)
        {
            if (entry.Asset is not { } asset || !kind.IsInstanceOfType(asset)) continue;
            entry.Held = asset;
            entry.LastUsePass = pass;
            return asset;
        }
        return null;
    }

    public object Add(string path, object asset)
    {
        if (!entries.TryGetValue(path, out var alike)) entries[path] = alike = [];
        alike.RemoveAll(static entry => entry.Asset == null);
        alike.Add(new Entry(asset) { LastUsePass = pass });
        return asset;
    }

    /// <summary>Forgets all assets of a name, and returns those that were alive.</summary>
    public List<object> RemoveAll(string path) =>
        entries.Remove(path, out var alike) ? [.. alike.Select(entry => entry.Asset).OfType<object>()] : [];

    public bool Remove(object asset) => entries.Values.Any(alike => alike.RemoveAll(entry => ReferenceEquals(entry.Asset, asset)) > 0);

    /// <summary>Leaves idle assets to the garbage collector. One that is still referenced elsewhere stays the asset of its name.</summary>
    public void ReleaseUnused()
    {
        pass++;
        foreach (var alike in entries.Values)
        {
            // Settings may have been changed since they were read, and a disposable needs its call.
            foreach (var entry in alike)
                if (pass - entry.LastUsePass > IdlePasses && entry.Held is not (SettingsAsset or IDisposable)) entry.Held = null;
        }
    }

    sealed class Entry(object asset)
    {
        readonly WeakReference reference = new(asset);

        /// <summary>The strong reference; null once released.</summary>
        public object? Held = asset;

        public int LastUsePass;

        /// <summary>Null once collected or destroyed.</summary>
        public object? Asset => reference.Target is var target && !target.IsNullOrDestroyed() ? target : null;
    }
}
