using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>Shorthands for templates: common layouts, and access to the parts of the controls that <see cref="Kit"/> creates.</summary>
public static class LayoutExtensions
{
    /// <summary>Stretches a rectangle along the top or bottom edge of its parent.</summary>
    public static RectTransform StretchAlong(this RectTransform rect, Vector2 edge, float height)
    {
        rect.Anchor(edge with { X = 0 }, edge with { X = 1 }, edge).SizeDelta = new(0, height);
        rect.AnchoredPosition = default;
        return rect;
    }

    /// <summary>Makes a rectangle without a graphic a raycast target.</summary>
    public static RectTransform AddHitArea(this RectTransform rect) => rect.AddComponent<Image>(image => image.Color = Color.Clear).Rect;

    /// <summary>Lays a rectangle's children out in a row.</summary>
    public static void AddRowLayout(this RectTransform rect, float spacing, Vector2 alignment) =>
        rect.AddComponent<HorizontalLayoutGroup>(row =>
        {
            row.Spacing = spacing;
            row.Alignment = alignment;
        });

    /// <summary>Makes a graphic rotate clockwise, on unscaled time.</summary>
    public static T Spins<T>(this T graphic, float degreesPerSecond) where T : Graphic
    {
        graphic.AddComponent<Rotator>(rotator =>
        {
            rotator.speed = new(0, 0, -degreesPerSecond);
            rotator.IsUnscaled = true;
        });
        return graphic;
    }

    public static RectTransform ParentRect(this Component part) => (RectTransform)part.Transform.Parent!;

    /// <summary>The root of a <see cref="Kit.Sign"/>, given its label.</summary>
    public static RectTransform SignRoot(this Label sign) => sign.ParentRect().ParentRect();

    /// <summary>The top face of a kit button, which moves down when it is pressed.</summary>
    public static RectTransform Face(this Button button) => button.GetComponent<BlockFace>()!.Top!;

    /// <summary>The label of a <see cref="Kit.Button"/> or <see cref="Kit.MainButton"/>.</summary>
    public static Label Caption(this Button button) => button.GetComponent<ButtonFeedback>()!.Label!;
}
