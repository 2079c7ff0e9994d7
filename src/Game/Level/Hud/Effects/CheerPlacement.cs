using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The parent of the level-complete announcers, which moves them below the rider where they would cover him.</summary>
public sealed class CheerPlacement : Component
{
    const float Gap = 16;

    /// <summary>The anchored position that it has while nothing is in the way.</summary>
    [Authored] public Vector2 defaultPosition;

    /// <param name="obstacle">The area to keep clear, in the parent's local space.</param>
    public void Avoid(Rect obstacle)
    {
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = defaultPosition;
        var area = rect.Rect.Move(rect.LocalPosition.X, rect.LocalPosition.Y);
        if (area.Intersect(obstacle) is { Width: > 0, Height: > 0 })
            rect.AnchoredPosition -= new Vector2(0, area.Max.Y - obstacle.Min.Y + Gap);
    }
}
