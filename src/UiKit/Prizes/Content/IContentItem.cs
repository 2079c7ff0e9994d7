using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>Something that a player can win or own, as the screens see it.</summary>
public interface IContentItem
{
    string Id { get; }
    string ContentType { get; }
    string DisplayName { get; }
    bool IsPremium { get; }

    Sprite? GetIcon();
    Sprite? GetFlatIcon();

    /// <summary>For what is locked or already taken.</summary>
    Sprite? GetInactiveIcon();

    /// <summary>A template that shows the item itself.</summary>
    SceneObject? GetPreviewObject();
}
