/*
 * Presents content library entries to the reward screens. OnLoaded passes the library's entries,
 * or none if no library is set, to SetElements, which replaces the database's items with one new
 * UiKitContentItem for each entry. An item takes over the id, the name and the asset links, and
 * its getters resolve those links when they are called.
 */
using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;
using Modules.UiKit;

/// <summary>An adapter from a content library entry to the reward screens' item.</summary>
public sealed class UiKitContentItem : IContentItem
{
    [Authored] string id = "", displayName = "";
    [Authored] AssetLink icon = new(), inactiveIcon = new(), previewObject = new();

    public UiKitContentItem() { }

    public UiKitContentItem(ContentItemDescription item)
    {
        id = item.AssetInfo.AssetID;
        displayName = item.AssetInfo.DisplayedName;
        icon = item.Icon;
        inactiveIcon = item.LockedIcon;
        previewObject = item.Asset;
    }

    public string Id => id;
    public string ContentType => "uikit_content";
    public string DisplayName => displayName;
    public bool IsPremium => false;

    public Sprite? GetIcon() => icon.GetSprite();
    public Sprite? GetFlatIcon() => icon.GetSprite();
    public Sprite? GetInactiveIcon() => inactiveIcon.GetSprite();
    /// <summary>
    /// The existence check comes before GetAsset, and an asset that is not a SceneObject also gives
    /// null.
    /// </summary>
    public SceneObject? GetPreviewObject() => previewObject.IsAssetExists ? previewObject.GetAsset() as SceneObject : null;
}

/// <summary>The content library as the reward screens' database.</summary>
public sealed class UiKitContentLibrary : ContentDatabase<UiKitContentItem>
{
    [Authored] ContentLibrary? library;

    protected override void OnLoaded() => SetElements(library?.Items ?? []);

    public void SetElements(IEnumerable<ContentItemDescription> elements) =>
        items = [.. elements.Select(item => new UiKitContentItem(item))];
}
