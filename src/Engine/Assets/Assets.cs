namespace Engine;

/// <summary>
/// The asset database: templates, and the files below "content". An asset's name is its path there without the extension. Names
/// are case-insensitive and may use either slash.
/// </summary>
public static class Assets
{
    static readonly PerWorld<AssetCache> cache = new(() => new AssetCache());

    static AssetCache Cache
    {
        get
        {
            var value = cache.Value;
            value.Prepare();
            return value;
        }
    }

    /// <summary>The content folder. Tests may point it at a folder of their own before they load anything.</summary>
    public static string Folder
    {
        get => cache.Value.Content.Root;
        set => cache.Value.Content = new ContentFolder(value);
    }

    /// <summary>The exception of the last file that failed to load, even if it was caught; null if no load has failed.</summary>
    public static ContentException? LastFailure => cache.Value.LastFailure;

    /// <summary>
    /// Loads an asset on first use and caches it; null if there is no asset of that name and type. The type may be
    /// <see cref="SceneObject"/> or a component of a template's root, a settings class, a <see cref="TextAsset"/>, or the result
    /// of a registered loader.
    /// </summary>
    /// <exception cref="ContentException">The file has an error.</exception>
    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    public static object? Load(string path, Type kind) => Cache.Load(Normalize(path), kind);

    /// <summary>Like <see cref="Load{T}(string)"/>, but reads the file on a worker thread.</summary>
    public static async Task<T?> LoadAsync<T>(string path) where T : class
    {
        await Cache.ReadAhead(Normalize(path), typeof(T));
        return Load<T>(path);
    }

    /// <summary>Loads the settings file that has the simple name of the class; null if there is no such file.</summary>
    public static T? Settings<T>() where T : class => Load<T>(typeof(T).Name);

    public static bool Exists(string path) => Cache.Exists(Normalize(path));

    /// <summary>The sorted names of all assets below a folder.</summary>
    public static IReadOnlyList<string> In(string folder) => Cache.In(Normalize(folder));

    /// <summary>The file extension, with its dot; ".asset" for assets created by code.</summary>
    public static string ExtensionOf(string path) => FilesOf(path) is [var file, ..] ? file.Extension : ".asset";

    internal static IReadOnlyList<ContentFile> FilesOf(string path) => Cache.Content.Find(Normalize(path));

    internal static IEnumerable<(Type Kind, object Maker)> KindsOf(ContentFile file) => Cache.KindsOf(file);

    internal static bool IsTemplate(string path) => Cache.IsTemplate(Normalize(path));

    /// <summary>Registers a template, which is built on first load. Call it from <see cref="ContentModule.Register"/>.</summary>
    /// <exception cref="ArgumentException">The name is already registered.</exception>
    public static void Register(string path, Action<SceneObject> build)
    {
        path = Normalize(path);
        cache.Value.Register(path, () => Template.Make(path[(path.LastIndexOf('/') + 1)..], build));
    }

    /// <summary>Registers a template whose builder creates the root object itself.</summary>
    public static void Register(string path, Func<SceneObject> make) => cache.Value.Register(Normalize(path), () => Template.Make(make));

    /// <summary>Registers an asset that was created by code instead of loaded from a file.</summary>
    public static void Add<T>(string path, T asset) where T : class =>
        AddMany(() => [path], name => name.Equals(path, StringComparison.OrdinalIgnoreCase) ? asset : null);

    /// <summary>Registers a loader for files with these extensions (with their dots).</summary>
    public static void AddLoader<T>(Func<ContentFile, T> load, params ReadOnlySpan<string> extensions) where T : class =>
        cache.Value.AddLoader(new(typeof(T), load, extensions.ToArray()));

    /// <summary>
    /// Registers a collection of assets that share files: a list of their names, and a lookup that returns null for other names.
    /// </summary>
    public static void AddMany<T>(Func<IEnumerable<string>> names, Func<string, T?> find) where T : class =>
        cache.Value.AddCollection(new(typeof(T), names, find));

    /// <summary>Evicts everything cached under a name, so that the next load recreates it. False if nothing was cached.</summary>
    public static bool Unload(string path) => Cache.Unload(Normalize(path));

    /// <summary>Evicts and destroys one asset; references to it equal null from then on. Templates are only evicted.</summary>
    public static bool Unload(EngineObject asset) => Cache.Unload(asset);

    /// <summary>
    /// Lets the garbage collector free the assets that are unreferenced and were not loaded during the last few calls. Settings
    /// stay cached.
    /// </summary>
    public static void UnloadUnused() => Cache.UnloadUnused();

    static string Normalize(string path) => path.Replace('\\', '/').Trim('/');
}
