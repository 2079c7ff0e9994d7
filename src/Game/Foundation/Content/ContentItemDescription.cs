using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>An entry of the content library: an item's facts, and links to its template and icons.</summary>
[Authored]
public sealed class ContentItemDescription
{
    public AssetLink Asset = new();
    public AssetLink Icon = new();
    public AssetLink LockedIcon = new();
    public AssetLink RawIcon = new();
    public AssetLink AlternativeIcon = new();
    public AssetLink AlternativeLockedIcon = new();
    public ContentAssetInfo AssetInfo = new();

    /// <summary>Full name of the class on the template's root.</summary>
    public string AssetType = "";

    /// <summary>The library is sorted by this.</summary>
    public int Order;

    /// <summary>The template's component; null, with a log entry, if the template doesn't exist.</summary>
    public T? Load<T>() where T : class
    {
        if (LoadTemplate() is { } template) return template.GetComponent<T>();
        CustomDebug.Log($"Can not load {Asset.ResourcePath}");
        return null;
    }

    /// <summary>Instantiates the template and returns the instance's component, or null. The caller owns the instance.</summary>
    public T? LoadAndInstantiate<T>() where T : class => Load<T>() == null ? null : LoadAndInstantiate()!.GetComponent<T>();

    public SceneObject? LoadAndInstantiate() => LoadTemplate() is { } template ? EngineObject.Instantiate(template) : null;

    public Sprite? LoadIcon() => Icon.GetSprite();

    public Sprite? LoadIconLocked() => LockedIcon.GetSprite();

    public Sprite? LoadAlternativeIcon() => AlternativeIcon.GetSprite();

    public Sprite? LoadAlternativeLockedIcon() => AlternativeLockedIcon.GetSprite();

    public Texture? LoadRawIcon() => RawIcon.GetAsset() as Texture;

    public bool HasAlternativeIcon() => AlternativeIcon.IsAssetExists;

    public bool HasAlternativeLockedIcon() => AlternativeLockedIcon.IsAssetExists;

    SceneObject? LoadTemplate()
    {
        var template = Asset.GetAsset() as SceneObject;
        // The link would keep every level and skin ever loaded alive. The asset cache keeps those that are in use.
        if (template != null) Asset.Unload();
        return template;
    }
}
