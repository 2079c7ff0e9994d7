namespace Engine;

/// <summary>
/// Everything that has a name instead of a place in the code: templates, and the files below "content". An asset's
/// name is its path there without the extension; either slash will do, and large and small letters are alike.
/// </summary>
public static class Assets
{
    static readonly PerWorld<AssetCache> shelf = new(() => new AssetCache());

    static AssetCache Cache
    {
        get
        {
            var value = shelf.Value;
            value.Prepare();
            return value;
        }
    }

    /// <summary>Where the files are. Tests may point it at a folder of their own, before they load anything.</summary>
    public static string Folder
    {
        get => shelf.Value.Content.Root;
        set => shelf.Value.Content = new ContentFolder(value);
    }

    /// <summary>The error of the last file that couldn't be loaded, whoever caught it; null while all could.</summary>
    public static ContentException? LastFailure => shelf.Value.LastFailure;

    /// <summary>
    /// Gives the asset, made when first asked for and shared from then on; none if there is nothing of that name and
    /// kind. The kind may be <see cref="SceneObject"/> or a component of a template's root, a settings class, a
    /// <see cref="TextAsset"/>, or what a loader makes. A file with an error throws <see cref="ContentException"/>.
    /// </summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    public static object? Load(string path, Type kind) => Cache.Load(Clean(path), kind);

    /// <summary>The same, with the file read on another thread.</summary>
    public static async Task<T?> LoadAsync<T>(string path) where T : class
    {
        await Cache.ReadAhead(Clean(path), typeof(T));
        return Load<T>(path);
    }

    /// <summary>The settings of a class: the file that bears its simple name.</summary>
    public static T? Settings<T>() where T : class => Load<T>(typeof(T).Name);

    public static bool Exists(string path) => Cache.Exists(Clean(path));

    /// <summary>Names of all assets below a folder, in order.</summary>
    public static IReadOnlyList<string> In(string folder) => Cache.In(Clean(folder));

    /// <summary>With its dot; assets that are made by code have ".asset".</summary>
    public static string ExtensionOf(string path) => FilesOf(path) is [var file, ..] ? file.Extension : ".asset";

    internal static IReadOnlyList<ContentFile> FilesOf(string path) => Cache.Content.Find(Clean(path));

    internal static IEnumerable<(Type Kind, object Maker)> KindsOf(ContentFile file) => Cache.KindsOf(file);

    internal static bool IsTemplate(string path) => Cache.IsTemplate(Clean(path));

    /// <summary>Names a template. It is built when first asked for. Best done in a <see cref="ContentModule"/>.</summary>
    public static void Register(string path, Action<SceneObject> build)
    {
        path = Clean(path);
        shelf.Value.Register(path, () => Template.Make(path[(path.LastIndexOf('/') + 1)..], build));
    }

    /// <summary>The same, for a root of its own kind.</summary>
    public static void Register(string path, Func<SceneObject> make) => shelf.Value.Register(Clean(path), () => Template.Make(make));

    /// <summary>Names an asset that code has made, in place of a file.</summary>
    public static void Add<T>(string path, T asset) where T : class =>
        AddMany(() => [path], name => name.Equals(path, StringComparison.OrdinalIgnoreCase) ? asset : null);

    /// <summary>Lets files with these extensions (with their dots) be loaded as T.</summary>
    public static void AddLoader<T>(Func<ContentFile, T> load, params ReadOnlySpan<string> extensions) where T : class =>
        shelf.Value.AddLoader(new(typeof(T), load, extensions.ToArray()));

    /// <summary>For files that hold many assets each: all their names, and the asset of a name or none.</summary>
    public static void AddMany<T>(Func<IEnumerable<string>> names, Func<string, T?> find) where T : class =>
        shelf.Value.AddCollection(new(typeof(T), names, find));

    /// <summary>Forgets what was loaded under a name; the next load makes it anew. False if there was nothing.</summary>
    public static bool Unload(string path) => Cache.Unload(Clean(path));

    /// <summary>Forgets one loaded asset and ends it; references to it test as none from then on. Templates are only forgotten.</summary>
    public static bool Unload(EngineObject asset) => Cache.Unload(asset);

    /// <summary>
    /// Lets the next garbage collection free the assets that nothing references and nobody has asked for during the last few calls.
    /// Settings stay.
    /// </summary>
    public static void UnloadUnused() => Cache.UnloadUnused();

    static string Clean(string path) => path.Replace('\\', '/').Trim('/');
}
