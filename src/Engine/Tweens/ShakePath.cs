/*
 * Picks random points around the origin once, then interpolates between neighbours, so the same
 * progress gives the same offset however often it is asked for.
 */
namespace Engine;

/// <summary>The random path of a shake: offsets that alternate across the origin and return to it at the end.</summary>
sealed class ShakePath
{
    readonly Vector3[] points;
    readonly bool snapping;

    public ShakePath(Vector3 strength, float seconds, int vibrato, float randomness, bool fadeOut, bool snapping)
    {
        this.snapping = snapping;
        // There are at least three points. A vibrato of 10 over 0.5 seconds gives 6, of which the
        // first and last stay zero.
        points = new Vector3[Math.Max((int)(vibrato * seconds), 2) + 1];
        float angle = GameRandom.Range(0f, MathF.Tau);
        for (int i = 1; i < points.Length - 1; i++)
        {
            angle += MathF.PI + GameRandom.Range(-randomness, randomness) * Euler.ToRadians;
            float amplitude = fadeOut ? 1 - (float)i / points.Length : 1;
            points[i] = strength * amplitude * new Vector3(MathF.Cos(angle), MathF.Sin(angle), GameRandom.Range(-1f, 1f));
        }
    }

    public Vector3 At(float progress)
    {
        float position = Math.Clamp(progress, 0, 1) * (points.Length - 1);
        // At progress 1 the index stops at the second-last point and t becomes 1, which yields the
        // last point.
        int i = Math.Min((int)position, points.Length - 2);
        float t = position - i;
        var now = Vector3.Lerp(points[i], points[i + 1], t * t * (3 - 2 * t));
        return snapping ? new(MathF.Round(now.X), MathF.Round(now.Y), MathF.Round(now.Z)) : now;
    }
}
