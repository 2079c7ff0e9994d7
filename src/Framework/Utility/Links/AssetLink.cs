using Engine;
using Newtonsoft.Json;

namespace Modules.General.HelperClasses;

/// <summary>
/// Names an asset without loading it. Content files write the asset's name, and that is its identifier too.
/// </summary>
[JsonConverter(typeof(AssetLinkConverter))]
public class AssetLink : Asset
{
    internal const string RESOURCE_FOLDER = "Resources/";

    public string assetGUID = "";

    string? fullPath, resourcePath, name;
    EngineObject? loadedAsset;

    public AssetLink() { }

    /// <param name="projectPath">A path with "Resources/" in it and an extension.</param>
    public AssetLink(string projectPath) => fullPath = projectPath;

    public string FullPath => fullPath ??= GUIDMapper.GUIDToAssetPath(assetGUID);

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
    public override AssetLink? ReadJson(JsonReader reader, Type type, AssetLink? existing, bool hasExisting, JsonSerializer serializer) =>
        reader.TokenType switch
        {
            JsonToken.Null => null,
            JsonToken.String => new() { assetGUID = (string)reader.Value! },
            _ => throw new JsonSerializationException("A link is the name of an asset."),
        };

    public override void WriteJson(JsonWriter writer, AssetLink? value, JsonSerializer serializer) => writer.WriteValue(value?.assetGUID);
}
