using Engine;

namespace Modules.General.HelperClasses;

/// <summary>An asset that the engine loads by its name.</summary>
public sealed class AssetResource : Asset
{
    internal const string RESOURCE_FOLDER = "Resources/";

    EngineObject? loadedAsset;

    /// <param name="projectPath">A path with "Resources/" in it and an extension.</param>
    public AssetResource(string projectPath)
    {
        FullPath = projectPath;
        Name = PathUtils.GetName(projectPath);
        ResourcePath = PathUtils.RemovePathExtension(PathUtils.GetPathBelow(RESOURCE_FOLDER, projectPath));
    }

    public string FullPath { get; }

    /// <summary>The file name without folders and extension.</summary>
    public string Name { get; }

    /// <summary>The path below "Resources/", without extension; empty if the asset is not a resource.</summary>
    public string ResourcePath { get; }

    public override bool IsLoaded => loadedAsset != null;

    public override void Load()
    {
        if (!IsLoaded && ResourcePath != "") loadedAsset = Assets.Load<EngineObject>(ResourcePath);
    }

    public override async void LoadAsync(Action? callback)
    {
        try
        {
            if (!IsLoaded && ResourcePath != "") loadedAsset = await Assets.LoadAsync<EngineObject>(ResourcePath);
        }
        catch (ContentException error)
        {
            // The caller is waiting for an answer: a damaged asset counts as a missing one.
            Log.Error(error.Message);
        }
        callback?.Invoke();
    }

    /// <summary>The asset, loaded when first asked for; null if it is missing.</summary>
    public EngineObject? GetAsset()
    {
        Load();
        return IsLoaded ? loadedAsset : null;
    }

    /// <summary>A new instance of the asset; null if it is missing.</summary>
    public EngineObject? GetInstance() => GetAsset() is { } asset ? EngineObject.Instantiate(asset) : null;

    /// <summary>Calls back with the asset: at once if it is loaded already.</summary>
    public void GetAssetAsync(Action<EngineObject?> callback) => LoadAsync(() => callback(IsLoaded ? loadedAsset : null));

    public void GetInstanceAsync(Action<EngineObject?> callback) =>
        LoadAsync(() => callback(IsLoaded ? EngineObject.Instantiate(loadedAsset!) : null));

    /// <summary>Releases the asset. False for a template, which stays in memory.</summary>
    public override bool Unload()
    {
        var asset = loadedAsset;
        loadedAsset = null;
        return asset != null && asset is not SceneObject && Assets.Unload(asset);
    }
}
