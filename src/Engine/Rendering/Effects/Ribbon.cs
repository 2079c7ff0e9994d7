namespace Engine.Rendering;

/// <summary>A flat band through points, always turned to the camera.</summary>
static class Ribbon
{
    /// <param name="context">Where to draw.</param>
    /// <param name="material">Its picture runs once along the band.</param>
    /// <param name="points">In the world.</param>
    /// <param name="from">Width at the start.</param>
    /// <param name="to">Width at the end.</param>
    /// <param name="colors">From start to end.</param>
    /// <param name="closed">The end meets the start.</param>
    public static void Draw(DrawContext context, Material material, ReadOnlySpan<Vector3> points, float from, float to, Gradient colors,
        bool closed = false)
    {
        int steps = closed ? points.Length : points.Length - 1;
        if (steps < 1) return;
        var forward = context.Camera.Transform.Forward;
        var before = Side(points, 0, closed, forward) * from / 2;
        for (int i = 0; i < steps; i++)
        {
            float share = (i + 1f) / steps;
            var a = points[i];
            var b = points[(i + 1) % points.Length];
            var after = Side(points, (i + 1) % points.Length, closed, forward) * (from + (to - from) * share) / 2;
            context.Quad(material, a - before, b - after, b + after, a + before, new((float)i / steps, 0, 1f / steps, 1),
                colors.Evaluate(share - .5f / steps));
            before = after;
        }
    }

    /// <summary>Across the band at a point, a little longer in bends so that the width stays.</summary>
    static Vector3 Side(ReadOnlySpan<Vector3> points, int i, bool closed, Vector3 forward)
    {
        int last = points.Length - 1;
        var arriving = Along(points[i > 0 ? i - 1 : closed ? last : 0], points[i]);
        var leaving = Along(points[i], points[i < last ? i + 1 : closed ? 0 : last]);
        if (arriving == default) arriving = leaving;
        if (leaving == default) leaving = arriving;
        var middle = arriving + leaving;
        if (middle.LengthSquared() < 1e-6f) middle = leaving;
        var side = Vector3.Cross(forward, middle);
        if (side.LengthSquared() < 1e-12f) return default;
        side = Vector3.Normalize(side);
        float bend = Vector3.Dot(side, Vector3.Normalize(Vector3.Cross(forward, leaving == default ? middle : leaving)));
        return side / Math.Clamp(bend, .4f, 1);

        static Vector3 Along(Vector3 a, Vector3 b) => a == b ? default : Vector3.Normalize(b - a);
    }
}
