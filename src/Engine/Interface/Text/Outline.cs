/*
 * Turns a Skia path into line segments in em and measures how far a point is from them. The
 * constructor walks the path's verbs, cuts curves into short lines and passes each to Add, which
 * also grows the bounds. Distance scans the whole list on each query, so its cost grows with the
 * segment count. It only reads, and DistanceField relies on that when its parallel rows query one
 * shape.
 */
using SkiaSharp;

namespace Engine.Interface;

/// <summary>A path flattened to line segments, for distance queries.</summary>
sealed class Outline
{
    readonly List<(Vector2 From, Vector2 To)> segments = [];

    /// <summary>
    /// Starts inverted, so that the first segment sets both corners.
    /// </summary>
    public Vector2 Min = new(float.MaxValue), Max = new(float.MinValue);

    /// <param name="path">A Skia path.</param>
    /// <param name="toEm">Converts the path's coordinates to em, y down, baseline at 0.</param>
    /// <param name="steps">The number of segments per curve.</param>
    public Outline(SKPath path, Func<SKPoint, Vector2> toEm, int steps = 10)
    {
        using var verbs = path.CreateRawIterator();
        var points = new SKPoint[4];
        Vector2 start = default, last = default;
        SKPathVerb verb;
        while ((verb = verbs.Next(points)) != SKPathVerb.Done)
        {
            if (verb == SKPathVerb.Move) start = last = toEm(points[0]);
            else if (verb == SKPathVerb.Close) Add(ref last, start);
            else if (verb == SKPathVerb.Line) Add(ref last, toEm(points[1]));
            else
            {
                // With weight 1 the divisor in Curve is 1, which makes the conic a plain
                // quadratic; cubics ignore the weight.
                float weight = verb == SKPathVerb.Conic ? verbs.ConicWeight() : 1;
                for (int i = 1; i <= steps; i++) Add(ref last, toEm(Curve(verb, points, weight, i / (float)steps)));
            }
        }
    }

    /// <summary>Distance from a point to the path; <paramref name="inside"/> tells whether the closed path encloses it.</summary>
    public float Distance(Vector2 point, out bool inside)
    {
        float nearest = float.MaxValue;
        inside = false;
        foreach (var (from, to) in segments)
        {
            Vector2 along = to - from, away = point - from;
            float length = along.LengthSquared();
            // Clamping keeps the nearest point on the segment: from (0, 0) to (10, 0), the point
            // (3, 4) gives .3 and distance 4.
            float fraction = length > 0 ? Math.Clamp(Vector2.Dot(away, along) / length, 0, 1) : 0;
            nearest = MathF.Min(nearest, (away - along * fraction).LengthSquared());
            // Even-odd rule: each edge crossed to the right of the point flips the result. A
            // horizontal edge never passes this test, so the division by along.Y below has no zero
            // divisor.
            bool crosses = from.Y > point.Y != to.Y > point.Y;
            if (crosses && away.X < along.X * away.Y / along.Y) inside = !inside;
        }
        return MathF.Sqrt(nearest);
    }

    static SKPoint Curve(SKPathVerb verb, SKPoint[] p, float weight, float t)
    {
        float s = 1 - t;
        if (verb == SKPathVerb.Cubic)
        {
            float a = s * s * s, b = 3 * s * s * t, c = 3 * s * t * t, d = t * t * t;
            return new(a * p[0].X + b * p[1].X + c * p[2].X + d * p[3].X, a * p[0].Y + b * p[1].Y + c * p[2].Y + d * p[3].Y);
        }
        float u = s * s, v = 2 * s * t * weight, w = t * t, sum = u + v + w;
        return new((u * p[0].X + v * p[1].X + w * p[2].X) / sum, (u * p[0].Y + v * p[1].Y + w * p[2].Y) / sum);
    }

    void Add(ref Vector2 last, Vector2 next)
    {
        segments.Add((last, next));
        Min = Vector2.Min(Min, Vector2.Min(last, next));
        Max = Vector2.Max(Max, Vector2.Max(last, next));
        last = next;
    }
}
