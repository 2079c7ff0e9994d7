using Engine;
using Newtonsoft.Json;

namespace Modules.General.HelperClasses;

/// <summary>Names an asset without loading it. Content files write the asset's name.</summary>
[JsonConverter(typeof(AssetLinkConverter))]
public class AssetLink : Asset
{
    internal const string RESOURCE_FOLDER = "Resources/";

    /// <summary>The asset's name, which is its identifier.</summary>
    public string assetGUID = "";

    string? fullPath, resourcePath, name;
    EngineObject? loadedAsset;

    public AssetLink() { }

    /// <summary>A link to one of the assets, by its name.</summary>
    public static AssetLink To(string assetName) => new() { assetGUID = assetName };

    /// <param name="projectPath">A path with "Resources/" in it and an extension.</param>
    public AssetLink(string projectPath) => fullPath = projectPath;

    public string FullPath => fullPath ??= assetGUID == "" ? "" : GUIDMapper.GUIDToAssetPath(assetGUID);

    /// <summary>Whether the link leads anywhere; nothing is loaded for that.</summary>
    public bool IsAssetExists => FullPath != "";

    /// <summary>The asset's own name, without folders.</summary>
    public string Name => name ??= Path.GetFileName(PathUtils.RemovePathExtension(FullPath));

    /// <summary>The name to load it by; nothing if it isn't among the assets.</summary>
    public string ResourcePath => resourcePath ??= FindResourcePath();

    public bool IsResource => ResourcePath != "";

    public override bool IsLoaded => loadedAsset != null;

    public override void Load()
    {
        if (!IsLoaded && IsResource) loadedAsset = Assets.Load<EngineObject>(ResourcePath);
    }

    public override async void LoadAsync(Action? callback)
    {
        if (!IsLoaded && IsResource) loadedAsset = await Assets.LoadAsync<EngineObject>(ResourcePath);
        callback?.Invoke();
    }

    /// <summary>The asset, loaded when first asked for; none if there is none.</summary>
    public EngineObject? GetAsset()
    {
        Load();
        return IsLoaded ? loadedAsset : null;
    }

    /// <summary>A copy of the asset.</summary>
    public EngineObject? GetInstance() => GetAsset() is { } asset ? EngineObject.Instantiate(asset) : null;

    /// <summary>Calls back with the asset: at once if it is loaded already.</summary>
    public void GetAssetAsync(Action<EngineObject?> callback) => LoadAsync(() => callback(IsLoaded ? loadedAsset : null));

    public void GetInstanceAsync(Action<EngineObject?> callback) =>
        LoadAsync(() => callback(IsLoaded ? EngineObject.Instantiate(loadedAsset!) : null));

    /// <summary>Forgets the asset. Templates stay in memory, and so answer false.</summary>
    public override bool Unload()
    {
        var asset = loadedAsset;
        loadedAsset = null;
        return asset != null && asset is not SceneObject && Assets.Unload(asset);
    }

    string FindResourcePath()
    {
        int start = FullPath.IndexOf(RESOURCE_FOLDER, StringComparison.Ordinal);
        return start < 0 ? "" : PathUtils.RemovePathExtension(FullPath[(start + RESOURCE_FOLDER.Length)..]);
    }
}

sealed class AssetLinkConverter : JsonConverter<AssetLink>
{
    public override AssetLink? ReadJson(JsonReader reader, Type type, AssetLink? existing, bool hasExisting, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        if (reader.Value is not string name) throw Error("Expected the path of an asset.");
        if (name == "") return new();
        return Assets.Exists(name) ? AssetLink.To(name) : throw Error($"There is no asset \"{name}\".");

        JsonSerializationException Error(string problem) => new(problem, reader.Path, ContentJson.LineOf(reader), 0, null);
    }

    public override void WriteJson(JsonWriter writer, AssetLink? value, JsonSerializer serializer) => writer.WriteValue(value?.ResourcePath);
}
