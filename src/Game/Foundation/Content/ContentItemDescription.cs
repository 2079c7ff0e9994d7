using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

/// <summary>An item of the content library: all that is known of it before its template is loaded.</summary>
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

    /// <summary>The component of the template itself; none, with a note in the log, if there is no such template.</summary>
    public T? Load<T>() where T : class
    {
        if (Asset.GetAsset() is SceneObject template) return template.GetComponent<T>();
        CustomDebug.Log($"Can not load {Asset.ResourcePath}");
        return null;
    }

    /// <summary>The component of a new copy, which is the caller's.</summary>
    public T? LoadAndInstantiate<T>() where T : class => Load<T>() == null ? null : LoadAndInstantiate()!.GetComponent<T>();

    public SceneObject? LoadAndInstantiate() => Asset.GetInstance() as SceneObject;

    public Sprite? LoadIcon() => Icon.GetSprite();

    public Sprite? LoadIconLocked() => LockedIcon.GetSprite();

    public Sprite? LoadAlternativeIcon() => AlternativeIcon.GetSprite();

    public Sprite? LoadAlternativeLockedIcon() => AlternativeLockedIcon.GetSprite();

    public Texture? LoadRawIcon() => RawIcon.GetAsset() as Texture;

    public bool HasAlternativeIcon() => AlternativeIcon.IsAssetExists;

    public bool HasAlternativeLockedIcon() => AlternativeLockedIcon.IsAssetExists;
}
