/*
 * Computes points as weighted sums of the end points and pivots, where t runs from 0 at the start
 * to 1 at the end. The curve methods hand such a formula to Sample, which evaluates it at even
 * steps of t. Special cases fall back to a simpler curve.
 */
namespace Modules.General.HelperClasses;

/// <summary>Points of Bezier curves. A sampled curve omits the start point and includes the end point.</summary>
public static class Bezier
{
    public static Vector3 GetLinearPoint(Vector3 start, Vector3 end, float t) => start + t * (end - start);

    public static Vector3 GetQuadraticPoint(Vector3 start, Vector3 end, Vector3 pivot, float t)
    {
        float u = 1 - t;
        return u * u * start + 2 * u * t * pivot + t * t * end;
    }

    public static Vector3 GetCubicPoint(Vector3 start, Vector3 end, Vector3 pivot1, Vector3 pivot2, float t)
    {
        float u = 1 - t;
        return u * u * u * start + 3 * u * u * t * pivot1 + 3 * u * t * t * pivot2 + t * t * t * end;
    }

    public static List<Vector3> GetLinearCurve(Vector3 start, Vector3 end, int count) => Sample(count, t => GetLinearPoint(start, end, t));

    public static List<Vector3> GetQuadraticCurve(Vector3 start, Vector3 end, Vector3 pivot, int count) =>
        Sample(count, t => GetQuadraticPoint(start, end, pivot, t));

    /// <summary>
    /// Equal pivots count as one quadratic pivot, which weighs 0.5 at the middle of the curve,
    /// where two cubic ones would weigh 0.75 together.
    /// </summary>
    public static List<Vector3> GetCubicCurve(Vector3 start, Vector3 end, Vector3 pivot1, Vector3 pivot2, int count) =>
        pivot1 == pivot2 ? GetQuadraticCurve(start, end, pivot1, count) : Sample(count, t => GetCubicPoint(start, end, pivot1, pivot2, t));

    /// <summary>An arc in the x-y plane, whose pivot lies <paramref name="curviness"/> half chords beside the midpoint.</summary>
    public static List<Vector3> GetQuadraticCurve(Vector3 start, Vector3 end, float curviness, int count)
    {
        // Ends that coincide in x and y have no direction to normalize below.
        if (curviness == 0 || start.ToVector2() == end.ToVector2()) return GetLinearCurve(start, end, count);
        var middle = (start + end) / 2;
        float offset = Vector3.Distance(start, end) / 2 * curviness;
        var direction = Vector2.Normalize(new(middle.X - end.X, middle.Y - end.Y));
        // The direction, turned by a quarter, gives the side: from (0, 0) to (4, 0) with curviness
        // 1 the pivot is (2, -2).
        return GetQuadraticCurve(start, end, new Vector3(middle.X - offset * direction.Y, middle.Y + offset * direction.X, 0), count);
    }

    /// <summary>
    /// A count of 4 gives t = 0.25, 0.5, 0.75 and 1; zero gives an empty list, and a negative count
    /// throws.
    /// </summary>
    static List<Vector3> Sample(int count, Func<float, Vector3> pointAt) =>
        [.. Enumerable.Range(1, count).Select(i => pointAt((float)i / count))];
}
