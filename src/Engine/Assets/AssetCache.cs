/*
 * Resolves a path and a wanted type to an asset, creating it on first use and keeping it until it
 * is unloaded. A load asks the collections first, then the templates, then the content files,
 * where Source picks the file and its loader or settings class. Results from templates and files
 * go into the loaded set, while collections are asked again on each load. Prepare lets the content
 * modules register their templates and loaders, so it has to run before lookups.
 */
namespace Engine;

/// <summary>The asset cache of one world: its registered templates and loaders, and the assets loaded so far.</summary>
sealed class AssetCache
{
    /// <summary>Fallback loaders, for files that no registered loader accepts.</summary>
    static readonly AssetLoader[] fallbackLoaders =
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
        // The flag is set before the modules run, so a module that uses assets while registering
        // returns here instead of starting the registration again.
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

    /// <summary>The types that a file can be loaded as, besides text and bytes, each with its loader or settings class.</summary>
    public IEnumerable<(Type Kind, object Maker)> KindsOf(ContentFile file)
    {
        // Asking for object matches a loader of any kind, so only the file's extension decides.
        foreach (var loader in loaders) if (loader.Accepts(file, typeof(object))) yield return (loader.Kind, loader);
        if (file.IsJson && file.NamedKind is { } kind) yield return (kind, kind);
    }

    public bool Exists(string path) =>
        templates.ContainsKey(path) || Content.Find(path).Count > 0 || collections.Exists(collection => collection.Find(path) != null);

    /// <summary>
    /// The slash keeps siblings out: "ui" lists "ui/Shop" but not "uiOld/Shop". An empty folder
    /// lists everything.
    /// </summary>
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
            return FindOrCreate(path, wanted);
        }
        catch (ContentException error)
        {
            // Recorded before rethrowing, so the failure can still be queried if a caller swallows
            // the exception.
            LastFailure = error;
            throw;
        }
    }

    object? FindOrCreate(string path, Type wanted)
    {
        foreach (var collection in collections)
            if (wanted.IsAssignableFrom(collection.Kind) && collection.Find(path) is { } found) return found;
        // A file may have the same name, such as the one that a template is built from.
        if (templates.TryGetValue(path, out var make) && CanBeTemplate(wanted))
        {
            // Cached under SceneObject whatever type was wanted, so requests for the root and for
            // its components share one instance.
            var template = (SceneObject)(loaded.Find(path, typeof(SceneObject)) ?? loaded.Add(path, make()));
            if (wanted.IsInstanceOfType(template)) return template;
            // Only the root's components are searched. Without a match, the lookup goes on to the
            // files of that name.
            foreach (var component in template.components) if (wanted.IsInstanceOfType(component)) return component;
        }
        if (Source(path, wanted) is not { } source) return null;
        // The key includes the concrete kind, so one path can hold several assets, such as a
        // file's text and its bytes.
        if (loaded.Find(path, source.Kind) is { } known) return known;
        if (source.Loader != null) return loaded.Add(path, Read(source.File, source.Loader));

        // Settings are cached before they are populated, so that they may reference each other.
        object settings = loaded.Add(path, Activator.CreateInstance(source.Kind, nonPublic: true)!);
        if (settings is SettingsAsset asset) asset.Name = source.File.Name;
        try
        {
            ContentJson.Fill(settings, source.File);
            return settings;
        }
        catch
        {
            // A half-filled object must not stay cached, or the next load would return it instead
            // of reading the file again.
            loaded.Remove(settings);
            throw;
        }
    }

    /// <summary>
    /// Only fetches the file; nothing is created or cached as an asset until Load runs. Anything
    /// already loaded under the path, of whatever kind, skips the reading.
    /// </summary>
    public Task ReadAhead(string path, Type wanted) =>
        !loaded.Contains(path) && Source(path, wanted) is { } source ? source.File.ReadAhead() : Task.CompletedTask;

    public bool Unload(string path)
    {
        var assets = loaded.RemoveAll(path);
        foreach (object asset in assets) Release(asset);
        return assets.Count > 0;
    }

    public bool Unload(EngineObject asset)
    {
        // Templates are cached by their root, so a component stands for its whole object.
        if (asset is Component component) asset = component.SceneObject;
        if (!loaded.Remove(asset)) return false;
        Release(asset);
        return true;
    }

    public void UnloadUnused() => loaded.ReleaseUnused();

    /// <summary>The file, loader and concrete type that provide the wanted asset, or null.</summary>
    public (ContentFile File, AssetLoader? Loader, Type Kind)? Source(string path, Type wanted)
    {
        // Registered loaders get the first choice among all files of the name, then JSON settings,
        // then the fallbacks.
        var files = Content.Find(path);
        foreach (var file in files)
            foreach (var loader in loaders) if (loader.Accepts(file, wanted)) return (file, loader, loader.Kind);
        foreach (var file in files)
            if (file.IsJson && ContentJson.KindOf(file, wanted) is { } kind) return (file, null, kind);
        // Here the loader is the outer loop, so its order outranks that of the files: for "a.png"
        // and "a.txt", a wanted TextAsset comes from "a.txt" even if the image is listed first.
        foreach (var loader in fallbackLoaders)
            foreach (var file in files) if (loader.Accepts(file, wanted)) return (file, loader, loader.Kind);
        return null;
    }

    /// <summary>Runs a loader and wraps whatever it throws in an exception that names the file.</summary>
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

    /// <summary>
    /// The first test also admits base types of SceneObject, including object. Interfaces qualify
    /// because a root component may implement them.
    /// </summary>
    static bool CanBeTemplate(Type wanted) =>
        wanted.IsAssignableFrom(typeof(SceneObject)) || wanted.IsAssignableTo(typeof(Component)) || wanted.IsInterface;

    static TextAsset AsText(ContentFile file) => new(file.ReadBytes()) { Name = file.Name };

    static void Release(object asset)
    {
        // Scene objects are left alive, since instances in use may refer to them; other engine
        // objects are destroyed at once.
        if (asset is EngineObject and not SceneObject) DestroyQueue.DestroyNow((EngineObject)asset);
        (asset as IDisposable)?.Dispose();
    }
}
