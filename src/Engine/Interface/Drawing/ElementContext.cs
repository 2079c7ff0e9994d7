namespace Engine.Interface;

/// <summary>What the groups and masks from the root down to an object make of it.</summary>
/// <param name="Alpha">All groups together.</param>
/// <param name="ToMask">From the world to the space of the nearest mask.</param>
/// <param name="Mask">What shows, in that space; none where it has no width.</param>
/// <param name="MaskRadius">Of its corners.</param>
/// <param name="IsScreen">The mask is the screen itself, in a window of another shape.</param>
readonly record struct ElementContext(float Alpha, Matrix4x4 ToMask, Rect Mask, float MaskRadius, bool IsScreen)
{
    public bool IsMasked => Mask.Width > 0;

    /// <summary>With the object's own group and mask.</summary>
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
            // A mask in a mask leaves what both show; the outer one's corners are looked at from the inner one.
            var min = Vector3.Transform(new Vector3(Mask.Min, 0), fromOuter * toMask);
            var max = Vector3.Transform(new Vector3(Mask.Max, 0), fromOuter * toMask);
            area = area.Overlap(new(new Vector2(min.X, min.Y), new Vector2(max.X - min.X, max.Y - min.Y)));
        }
        // An empty mask shows nothing, which is something else than no mask.
        area = area with { Width = MathF.Max(area.Width, 1e-4f) };
        return here with { ToMask = toMask, Mask = area, MaskRadius = mask.Radius, IsScreen = false };
    }
}
