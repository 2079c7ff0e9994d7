namespace Engine.Interface;

/// <summary>Finds what lies under a point of the screen.</summary>
public static class Picking
{
    /// <summary>The topmost element that catches touches there; none where the point is left to the world.</summary>
    public static RectTransform? Find(Vector2 position)
    {
        var canvases = Canvases.Sorted;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            if (!canvas.OverridesSorting) continue;
            var ray = canvas.Camera.ScreenToRay(position);
            if (IsOpenAbove(canvas.Rect, ray) && FindIn(canvas.Rect, ray, isCanvas: true) is { } found) return found;
        }
        return null;
    }

    /// <summary>A point of the screen in a rectangle's own space.</summary>
    public static bool TryGetLocal(RectTransform rect, Vector2 position, out Vector2 point) =>
        Meet(rect, Canvas.CameraOf(rect).ScreenToRay(position), out point);

    static RectTransform? FindIn(RectTransform at, in Ray ray, bool isCanvas = false)
    {
        if (!at.SceneObject.IsActive || !isCanvas && at.Canvas is { OverridesSorting: true }) return null;
        if (at.Group is { BlocksTouches: false } || at.Mask is not null && !Covers(at, ray)) return null;
        var children = at.Children;
        for (int i = children.Count - 1; i >= 0; i--)
            if (children[i] is RectTransform child && FindIn(child, ray) is { } found) return found;
        return at.Graphic is { IsHitTestable: true } graphic && Meet(at, ray, out var point) && graphic.IsHit(point) ? at : null;
    }

    /// <summary>Groups and masks above a canvas that draws for itself still hold for touches.</summary>
    static bool IsOpenAbove(RectTransform canvas, in Ray ray)
    {
        for (var above = canvas.Parent as RectTransform; above is not null; above = above.Parent as RectTransform)
            if (above.Group is { BlocksTouches: false } || above.Mask is not null && !Covers(above, ray)) return false;
        return true;
    }

    static bool Covers(RectTransform rect, in Ray ray) => Meet(rect, ray, out var point) && rect.Rect.Contains(point);

    static bool Meet(RectTransform rect, in Ray ray, out Vector2 point)
    {
        point = default;
        if (!Matrix4x4.Invert(rect.World, out var inverse)) return false;
        var from = Vector3.Transform(ray.Origin, inverse);
        var along = Vector3.TransformNormal(ray.Direction, inverse);
        if (along.Z == 0) return false;
        var met = from - along * (from.Z / along.Z);
        point = new(met.X, met.Y);
        return true;
    }
}
