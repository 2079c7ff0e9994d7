using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>An item that a player can win or own, such as a skin.</summary>
public interface IContentItem
{
    string Id { get; }
    string ContentType { get; }
    string DisplayName { get; }
    bool IsPremium { get; }

    Sprite? GetIcon();
    Sprite? GetFlatIcon();

    /// <summary>The icon of the locked or claimed look.</summary>
    Sprite? GetInactiveIcon();

    /// <summary>The template of a 3D preview; null if the item has none.</summary>
    SceneObject? GetPreviewObject();
}
