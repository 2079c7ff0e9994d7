using Engine;

/// <summary>A settings file that points at one item's template, for tools that build the content library.</summary>
public sealed class ContentAssetRef : SettingsAsset
{
    public ContentAsset? Asset;
}

/// <summary>A settings file with one item's icons, for tools that build the content library.</summary>
public sealed class ContentAssetIconRef : SettingsAsset
{
    /// <summary>Follows the item's name in the name of the file.</summary>
    public const string FILE_NAME_POSTFIX = "_Icons";

    public ContentAssetIcon IconSet = new();
}
