namespace Engine.Rendering;

/// <summary>A camera-facing strip of quads along a polyline.</summary>
static class Ribbon
{
    /// <param name="context">The draw context.</param>
    /// <param name="material">The material, whose texture is stretched once along the strip.</param>
    /// <param name="points">The points, in world space.</param>
    /// <param name="from">Width at the start.</param>
    /// <param name="to">Width at the end.</param>
    /// <param name="colors">The colour gradient from start to end.</param>
    /// <param name="closed">Whether the last point is connected to the first.</param>
    public static void Draw(DrawContext context, Material material, ReadOnlySpan<Vector3> points, float from, float to, Gradient colors,
        bool closed = false)
    {
        int steps = closed ? points.Length : points.Length - 1;
        if (steps < 1) return;
        var forward = context.Camera.Transform.Forward;
        var before = Side(points, 0, closed, forward) * from / 2;
        for (int i = 0; i < steps; i++)
        {
            float t = (i + 1f) / steps;
            var a = points[i];
            var b = points[(i + 1) % points.Length];
            var after = Side(points, (i + 1) % points.Length, closed, forward) * (from + (to - from) * t) / 2;
            context.Quad(material, a - before, b - after, b + after, a + before, new((float)i / steps, 0, 1f / steps, 1),
                colors.Evaluate(t - .5f / steps));
            before = after;
        }
    }

    /// <summary>The miter vector at a point: across the strip, and longer in bends to keep the width constant.</summary>
    static Vector3 Side(ReadOnlySpan<Vector3> points, int i, bool closed, Vector3 forward)
    {
        int last = points.Length - 1;
        var arriving = Along(points[i > 0 ? i - 1 : closed ? last : 0], points[i]);
        var leaving = Along(points[i], points[i < last ? i + 1 : closed ? 0 : last]);
        if (arriving == default) arriving = leaving;
        if (leaving == default) leaving = arriving;
        var center = arriving + leaving;
        if (center.LengthSquared() < 1e-6f) center = leaving;
        var side = Vector3.Cross(forward, center);
        if (side.LengthSquared() < 1e-12f) return default;
        side = Vector3.Normalize(side);
        float bend = Vector3.Dot(side, Vector3.Normalize(Vector3.Cross(forward, leaving == default ? center : leaving)));
        return side / Math.Clamp(bend, .4f, 1);

        static Vector3 Along(Vector3 a, Vector3 b) => a == b ? default : Vector3.Normalize(b - a);
    }
}
