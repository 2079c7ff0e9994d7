namespace Engine;

/// <summary>The loaded assets by name. One name may map to assets of several types.</summary>
sealed class LoadedAssets
{
    /// <summary>
    /// The number of <see cref="ReleaseUnused"/> calls before an unused asset is released. Assets of alternating rooms thus stay
    /// cached and aren't rebuilt at every switch.
    /// </summary>
    const int IdlePasses = 4;

    readonly Dictionary<string, List<Entry>> entries = new(StringComparer.OrdinalIgnoreCase);
    int pass;

    public bool Contains(string path) =>
        entries.TryGetValue(path, out var sameName) && sameName.Exists(static entry => entry.Asset != null);

    /// <summary>The cached asset of that name and type, or null. A hit marks it as recently used.</summary>
    public object? Find(string path, Type kind)
    {
        if (!entries.TryGetValue(path, out var sameName)) return null;
        foreach (var entry in sameName)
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
        if (!entries.TryGetValue(path, out var sameName)) entries[path] = sameName = [];
        sameName.RemoveAll(static entry => entry.Asset == null);
        sameName.Add(new Entry(asset) { LastUsePass = pass });
        return asset;
    }

    /// <summary>Evicts all assets of a name and returns those that were still alive.</summary>
    public List<object> RemoveAll(string path) =>
        entries.Remove(path, out var sameName) ? [.. sameName.Select(entry => entry.Asset).OfType<object>()] : [];

    public bool Remove(object asset) =>
        entries.Values.Any(sameName => sameName.RemoveAll(entry => ReferenceEquals(entry.Asset, asset)) > 0);

    /// <summary>
    /// Drops the strong references to idle assets. One that is still referenced elsewhere stays cached through its weak
    /// reference.
    /// </summary>
    public void ReleaseUnused()
    {
        pass++;
        foreach (var sameName in entries.Values)
        {
            // Settings may have been modified since they were read, and a disposable must be disposed.
            foreach (var entry in sameName)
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
