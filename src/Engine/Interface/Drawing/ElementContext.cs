using Engine.Rendering;

namespace Engine.Interface;

/// <summary>The alpha and clipping that a UI element inherits from the groups and masks of its ancestors.</summary>
/// <param name="Alpha">The product of all group alphas.</param>
/// <param name="ToMask">The matrix from world space to the nearest mask's space.</param>
/// <param name="Mask">The clip rectangle in that space; a width of 0 means no mask.</param>
/// <param name="MaskRadius">The mask's corner radius.</param>
/// <param name="IsScreen">Whether the mask is the screen itself, in a window of another aspect ratio.</param>
readonly record struct ElementContext(float Alpha, Matrix4x4 ToMask, Rect Mask, float MaskRadius, bool IsScreen)
{
    public bool IsMasked => Mask.Width > 0;

    /// <summary>The context of an element, including its own group and mask.</summary>
    public static ElementContext Of(RectTransform at, RectTransform? screen)
    {
        if (at.Parent is RectTransform parent) return Of(parent, screen).Below(at);
        var all = new ElementContext(1, default, default, 0, false);
        if (screen is not null && Matrix4x4.Invert(screen.World, out var toScreen)) all = new(1, toScreen, screen.Rect, 0, true);
        return all.Below(at);
    }

    public ElementContext Below(RectTransform at)
    {
        var here = this;
        if (at.Group is { } group) here = here with { Alpha = group.IgnoresGroupsAbove ? group.Alpha : Alpha * group.Alpha };
        if (at.Mask is not { } mask || !Matrix4x4.Invert(at.World, out var toMask)) return here;
        var area = at.Rect;
        if (IsMasked && Matrix4x4.Invert(ToMask, out var fromOuter))
        {
            // Nested masks intersect; the outer rectangle is transformed into the inner one's space.
            var min = Vector3.Transform(new Vector3(Mask.Min, 0), fromOuter * toMask);
            var max = Vector3.Transform(new Vector3(Mask.Max, 0), fromOuter * toMask);
            var outer = new Rect(new Vector2(min.X, min.Y), new Vector2(max.X - min.X, max.Y - min.Y));
            area = mask.Bleeds && IsScreen ? ExtendToWindow(area, outer) : area.Intersect(outer);
        }
        // An empty mask must hide everything, while a width of 0 would mean no mask.
        area = area with { Width = MathF.Max(area.Width, 1e-4f) };
        return here with { ToMask = toMask, Mask = area, MaskRadius = mask.Radius, IsScreen = false };
    }

    /// <summary>Extends a mask by the window's margins, on the sides where it touches the screen's edges.</summary>
    static Rect ExtendToWindow(Rect area, Rect screen)
    {
        const float Tolerance = 1;
        var margin = Screen.Margin / Canvas.PixelsPerUnit;
        Vector2 min = area.Min, max = area.Max;
        for (int axis = 0; axis < 2; axis++)
        {
            if (min[axis] <= screen.Min[axis] + Tolerance) min[axis] -= margin[axis];
            if (max[axis] >= screen.Max[axis] - Tolerance) max[axis] += margin[axis];
        }
        return new(min, max - min);
    }
}
