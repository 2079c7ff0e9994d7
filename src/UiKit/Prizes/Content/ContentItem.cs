/*
 * Holds an item's authored data and resolves its links to sprites or a preview template when a
 * getter is called. ContentDatabase finds such items by their id.
 */
using Engine;
using Engine.Rendering;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>A content item whose icons and preview are asset links.</summary>
[Authored]
public class ContentItem : IContentItem
{
    /// <summary>
    /// The database returns the first match, so a duplicate id hides the later item.
    /// </summary>
    [Authored] string id = "", contentType = "", displayName = "";
    [Authored] bool isPremium;
    [Authored] AssetLink icon = new(), inactiveIcon = new(), flatIcon = new();
    [Authored] AssetLink? previewObject;

    public virtual string Id => id;
    public virtual string ContentType => contentType;
    public virtual string DisplayName => displayName;
    public virtual bool IsPremium => isPremium;

    public AssetLink Icon => icon;
    public AssetLink InactiveIcon => inactiveIcon;
    public AssetLink? PreviewObject => previewObject;

    public virtual Sprite? GetIcon() => icon.GetSprite();
    /// <summary>
    /// Falls back to the normal icon if no valid flat one is set.
    /// </summary>
    public virtual Sprite? GetFlatIcon() => (flatIcon.IsValid() ? flatIcon : icon).GetSprite();
    public virtual Sprite? GetInactiveIcon() => inactiveIcon.GetSprite();
    /// <summary>
    /// Null without a link, and also if the linked asset isn't a SceneObject.
    /// </summary>
    public virtual SceneObject? GetPreviewObject() => previewObject?.GetAsset() as SceneObject;
}
