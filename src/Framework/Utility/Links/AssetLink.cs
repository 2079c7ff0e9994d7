using Engine;
using Newtonsoft.Json;

namespace Modules.General.HelperClasses;

/// <summary>
/// A reference to an asset that doesn't load it. It stores the asset's GUID; content files and code give the asset's name.
/// </summary>
[JsonConverter(typeof(AssetLinkConverter))]
public class AssetLink : Asset
{
    public string assetGUID = "";

    string? fullPath;
    AssetResource? resource;
    AssetStreaming? streaming;

    public AssetLink() { }

    /// <param name="projectPath">A path with "Resources/" or "StreamingAssets/" in it and an extension.</param>
    public AssetLink(string projectPath) => fullPath = projectPath;

    /// <summary>A link to a loaded object. Only a scene editor can tell an object's identifier, so in the game it stays empty.</summary>
    public AssetLink(EngineObject? asset) => SetAsset(asset);

    /// <summary>A link to one of the assets, by its name.</summary>
    public static AssetLink To(string assetName) => new() { assetGUID = GUIDMapper.GUIDOf(assetName) };

    public string FullPath => fullPath ??= assetGUID == "" ? "" : GUIDMapper.GUIDToAssetPath(assetGUID);

    /// <summary>Whether the link resolves to a path. Nothing is loaded.</summary>
    public bool IsAssetExists => FullPath != "";

    /// <summary>The file name without folders and extension.</summary>
    public string Name => Resource.Name;

    /// <summary>The path below "Resources/", without extension; empty if the asset is not a resource.</summary>
    public string ResourcePath => Resource.ResourcePath;

    public bool IsResource => ResourcePath != "";

    /// <summary>The file path; empty if the asset is not a streaming asset.</summary>
    public string StreamingAssetPath => Streaming.StreamingAssetPath;

    public string CachedWWWStreamingAssetPath => Streaming.CachedWWWStreamingAssetPath;

    public bool IsStreamingAsset => StreamingAssetPath != "";

    public override bool IsLoaded => Target.IsLoaded;

    AssetResource Resource => resource ??= new(FullPath);

    AssetStreaming Streaming => streaming ??= new(FullPath);

    Asset Target => IsResource ? Resource : Streaming;

    /// <summary>A scene editor's way to point the link at an object. It does nothing in the game; use <see cref="To"/>.</summary>
    public virtual void SetAsset(EngineObject? asset) { }

    public override void Load() => Target.Load();

    public override void LoadAsync(Action? callback) => Target.LoadAsync(callback);

    public EngineObject? GetAsset() => Resource.GetAsset();

    /// <summary>A new instance of the asset; null if it is missing.</summary>
    public EngineObject? GetInstance() => Resource.GetInstance();

    public Download? GetWWW() => IsResource ? null : Streaming.GetWWW();

    /// <summary>Calls back with the asset: at once if it is loaded already.</summary>
    public void GetAssetAsync(Action<EngineObject?> callback) => Resource.GetAssetAsync(callback);

    public void GetInstanceAsync(Action<EngineObject?> callback) => Resource.GetInstanceAsync(callback);

    public void GetWWWAsync(Action<Download?> callback)
    {
        if (IsResource) callback(null);
        else Streaming.GetWWWAsync(callback);
    }

    /// <summary>Releases the asset. False for a template, which stays in memory.</summary>
    public override bool Unload() => Target.Unload();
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

    public override void WriteJson(JsonWriter writer, AssetLink? value, JsonSerializer serializer) =>
        writer.WriteValue(value?.ResourcePath);
}
