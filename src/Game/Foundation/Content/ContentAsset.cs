using Engine;
using Engine.Rendering;

/// <summary>The root component of every template that the player can own or play.</summary>
public abstract class ContentAsset : Component
{
    [Authored] public ContentAssetInfo Info = new();
    [Authored] public ContentAssetIcon IconSet = new();

    /// <summary>The full class name, by which the content library groups its items.</summary>
    public string AssetType => GetType().FullName!;
}

[Authored]
public sealed class ContentAssetInfo
{
    /// <summary>Unique within the class, and without commas.</summary>
    public string AssetID = "";
    public string DisplayedName = "";
    public int Price;

    /// <summary>Never offered as something to win or buy.</summary>
    public bool CannotBeReceived;
    public string Tags = "";
}

[Authored]
public sealed class ContentAssetIcon
{
    public Sprite? Icon, LockedIcon;
    public Texture? RawIcon;
    public Sprite? AlternativeIcon, AlternativeLockedIcon;
}
