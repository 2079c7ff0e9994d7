namespace Engine;

/// <summary>The assets of one world: what can be loaded, and what has been.</summary>
sealed class AssetCache
{
    /// <summary>For files that no loader of their own takes.</summary>
    static readonly AssetLoader[] general =
    [
        new(typeof(TextAsset), AsText, [".txt", ".json", ".csv", ".md"]),
        new(typeof(TextAsset), AsText, []),
        new(typeof(byte[]), file => file.ReadBytes(), []),
    ];

    readonly Dictionary<string, Func<SceneObject>> templates = new(StringComparer.OrdinalIgnoreCase);
    readonly LoadedAssets loaded = new();
    readonly List<AssetLoader> loaders = [];
    readonly List<AssetCollection> collections = [];
    bool isReady;

    public ContentFolder Content { get; set; } = ContentFolder.Default;

    public ContentException? LastFailure { get; private set; }

    public void Prepare()
    {
        if (isReady) return;
        isReady = true;
        foreach (var module in ContentModule.All) module.Register();
    }

    public void Register(string path, Func<SceneObject> make)
    {
        if (!templates.TryAdd(path, make)) throw new ArgumentException($"There are two templates \"{path}\".");
    }

    public void AddLoader(AssetLoader loader) => loaders.Add(loader);

    public void AddCollection(AssetCollection collection) => collections.Add(collection);

    public bool IsTemplate(string path) => templates.ContainsKey(path);

    /// <summary>All that a file can be loaded as, besides its plain text and bytes, and by what.</summary>
    public IEnumerable<(Type Kind, object Maker)> KindsOf(ContentFile file)
    {
        foreach (var loader in loaders) if (loader.Fits(file, typeof(object))) yield return (loader.Kind, loader);
        if (file.IsJson && file.NamedKind is { } kind) yield return (kind, kind);
    }

    public bool Exists(string path) =>
        templates.ContainsKey(path) || Content.Find(path).Count > 0 || collections.Exists(collection => collection.Find(path) != null);

    public List<string> In(string folder) =>
    [
        .. templates.Keys.Concat(Content.Names).Concat(collections.SelectMany(collection => collection.Names()))
            .Distinct(StringComparer.OrdinalIgnoreCase)
            .Where(name => folder == "" || name.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase))
            .Order(StringComparer.OrdinalIgnoreCase),
    ];

    public object? Load(string path, Type wanted)
    {
        try
        {
            return FindOrMake(path, wanted);
        }
        catch (ContentException error)
        {
            LastFailure = error;
            throw;
        }
    }

    object? FindOrMake(string path, Type wanted)
    {
        foreach (var collection in collections)
            if (wanted.IsAssignableFrom(collection.Kind) && collection.Find(path) is { } found) return found;
        // A file may bear the same name, such as the one that a template is built from.
        if (templates.TryGetValue(path, out var make) && CanBeTemplate(wanted))
        {
            var template = (SceneObject)(loaded.Find(path, typeof(SceneObject)) ?? loaded.Add(path, make()));
            if (wanted.IsInstanceOfType(template)) return template;
            foreach (var part in template.components) if (wanted.IsInstanceOfType(part)) return part;
        }
        if (Source(path, wanted) is not { } source) return null;
        if (loaded.Find(path, source.Kind) is { } known) return known;
        if (source.Loader != null) return loaded.Add(path, Read(source.File, source.Loader));

        // Settings are known before they are filled, so that they may name each other.
        object settings = loaded.Add(path, Activator.CreateInstance(source.Kind, nonPublic: true)!);
        if (settings is SettingsAsset asset) asset.Name = source.File.Name;
        try
        {
            ContentJson.Fill(settings, source.File);
            return settings;
        }
        catch
        {
            loaded.Remove(settings);
            throw;
        }
    }

    public Task ReadAhead(string path, Type wanted) =>
        !loaded.Contains(path) && Source(path, wanted) is { } source ? source.File.ReadAhead() : Task.CompletedTask;

    public bool Unload(string path)
    {
        var assets = loaded.RemoveAll(path);
        foreach (object asset in assets) End(asset);
        return assets.Count > 0;
    }

    public bool Unload(EngineObject asset)
    {
        if (asset is Component part) asset = part.SceneObject;
        if (!loaded.Remove(asset)) return false;
        End(asset);
        return true;
    }

    public void UnloadUnused() => loaded.ReleaseUnused();

    /// <summary>The file that gives this kind of asset, and how.</summary>
    public (ContentFile File, AssetLoader? Loader, Type Kind)? Source(string path, Type wanted)
    {
        var files = Content.Find(path);
        foreach (var file in files)
            foreach (var loader in loaders) if (loader.Fits(file, wanted)) return (file, loader, loader.Kind);
        foreach (var file in files)
            if (file.IsJson && ContentJson.KindOf(file, wanted) is { } kind) return (file, null, kind);
        foreach (var loader in general)
            foreach (var file in files) if (loader.Fits(file, wanted)) return (file, loader, loader.Kind);
        return null;
    }

    /// <summary>Whatever a loader stumbles over, the error names the file.</summary>
    static object Read(ContentFile file, AssetLoader loader)
    {
        try
        {
            return loader.Load(file);
        }
        catch (Exception error) when (error is not ContentException)
        {
            throw new ContentException(file.RelativeName, 0, error.Message, error);
        }
    }

    static bool CanBeTemplate(Type wanted) =>
        wanted.IsAssignableFrom(typeof(SceneObject)) || wanted.IsAssignableTo(typeof(Component)) || wanted.IsInterface;

    static TextAsset AsText(ContentFile file) => new(file.ReadBytes()) { Name = file.Name };

    static void End(object asset)
    {
        if (asset is EngineObject and not SceneObject) DestroyQueue.End((EngineObject)asset);
        (asset as IDisposable)?.Dispose();
    }
}
