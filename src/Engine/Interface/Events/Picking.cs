namespace Engine.Interface;

/// <summary>Hit testing of the UI at a screen position.</summary>
public static class Picking
{
    /// <summary>The distance in canvas units within which a pointer rests: a finger's two taps are that far apart.</summary>
    const float SpotRadius = 40;

    /// <summary>The topmost hit-testable element at a screen position in pixels; null if no UI is there.</summary>
    public static RectTransform? Find(Vector2 position)
    {
        var canvases = Canvases.Sorted;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            if (!canvas.OverridesSorting) continue;
            var ray = canvas.Camera.ScreenToRay(position);
            if (IsHittableInParents(canvas.Rect, ray) && FindIn(canvas.Rect, ray, isCanvas: true) is { } found) return found;
        }
        return null;
    }

    /// <summary>Converts a screen position to a rectangle's local space; false if the ray misses its plane.</summary>
    public static bool TryGetLocal(RectTransform rect, Vector2 position, out Vector2 point) =>
        Intersect(rect, Canvas.CameraOf(rect).ScreenToRay(position), out point);

    /// <summary>Whether two screen positions in pixels are so close that a player means the same by both.</summary>
    public static bool IsSameSpot(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < SpotRadius * Canvas.PixelsPerUnit;

    static RectTransform? FindIn(RectTransform at, in Ray ray, bool isCanvas = false)
    {
        if (!at.SceneObject.IsActive || !isCanvas && at.Canvas is { OverridesSorting: true }) return null;
        if (at.Group is { BlocksTouches: false } || at.Mask is not null && !Covers(at, ray)) return null;
        var children = at.Children;
        for (int i = children.Count - 1; i >= 0; i--)
            if (children[i] is RectTransform child && FindIn(child, ray) is { } found) return found;
        return at.Graphic is { IsHitTestable: true } graphic && Intersect(at, ray, out var point) && graphic.IsHit(point) ? at : null;
    }

    /// <summary>The groups and masks of a separately sorted canvas's ancestors still apply to hit testing.</summary>
    static bool IsHittableInParents(RectTransform canvas, in Ray ray)
    {
        for (var ancestor = canvas.Parent as RectTransform; ancestor is not null; ancestor = ancestor.Parent as RectTransform)
            if (ancestor.Group is { BlocksTouches: false } || ancestor.Mask is not null && !Covers(ancestor, ray)) return false;
        return true;
    }

    static bool Covers(RectTransform rect, in Ray ray) => Intersect(rect, ray, out var point) && rect.Rect.Contains(point);

    static bool Intersect(RectTransform rect, in Ray ray, out Vector2 point)
    {
        point = default;
        if (!Matrix4x4.Invert(rect.World, out var inverse)) return false;
        var from = Vector3.Transform(ray.Origin, inverse);
        var along = Vector3.TransformNormal(ray.Direction, inverse);
        if (along.Z == 0) return false;
        var intersection = from - along * (from.Z / along.Z);
        point = new(intersection.X, intersection.Y);
        return true;
    }
}
