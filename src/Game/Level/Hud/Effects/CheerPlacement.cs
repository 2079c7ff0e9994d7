using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The parent of the level-complete announcers, which moves them below whatever they would cover.</summary>
public sealed class CheerPlacement : Component
{
    const float Gap = 16;

    /// <summary>The anchored position that it has while nothing is in the way.</summary>
    [Authored] public Vector2 defaultPosition;

    /// <param name="obstacles">The areas to keep clear, from top to bottom, in the parent's local space.</param>
    public void Avoid(params ReadOnlySpan<Rect> obstacles)
    {
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = defaultPosition;
        foreach (var obstacle in obstacles)
        {
            var area = AreaOf(rect);
            if (area.Intersect(obstacle) is { Width: > 0, Height: > 0 })
                rect.AnchoredPosition -= new Vector2(0, area.Max.Y - obstacle.Min.Y + Gap);
        }
    }

    /// <summary>The rectangle of an unscaled element in its parent's local space.</summary>
    public static Rect AreaOf(RectTransform rect) => rect.Rect.Move(rect.LocalPosition.X, rect.LocalPosition.Y);
}
