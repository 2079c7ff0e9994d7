namespace Modules.General.HelperClasses;

/// <summary>Points on curves. A list of them leaves out the start and ends with the end.</summary>
public static class Bezier
{
    public static Vector3 GetLinearPoint(Vector3 start, Vector3 end, float t) => start + t * (end - start);

    public static Vector3 GetQuadraticPoint(Vector3 start, Vector3 end, Vector3 pivot, float t)
    {
        float rest = 1 - t;
        return rest * rest * start + 2 * rest * t * pivot + t * t * end;
    }

    public static Vector3 GetCubicPoint(Vector3 start, Vector3 end, Vector3 pivot1, Vector3 pivot2, float t)
    {
        float rest = 1 - t;
        return rest * rest * rest * start + 3 * rest * rest * t * pivot1 + 3 * rest * t * t * pivot2 + t * t * t * end;
    }

    public static List<Vector3> GetLinearCurve(Vector3 start, Vector3 end, int count) => Points(count, t => GetLinearPoint(start, end, t));

    public static List<Vector3> GetQuadraticCurve(Vector3 start, Vector3 end, Vector3 pivot, int count) =>
        Points(count, t => GetQuadraticPoint(start, end, pivot, t));

    public static List<Vector3> GetCubicCurve(Vector3 start, Vector3 end, Vector3 pivot1, Vector3 pivot2, int count) =>
        pivot1 == pivot2 ? GetQuadraticCurve(start, end, pivot1, count) : Points(count, t => GetCubicPoint(start, end, pivot1, pivot2, t));

    /// <summary>An arc in the x-y plane. Its pivot stands so many half chords away from the middle, on the one side or the other.</summary>
    public static List<Vector3> GetQuadraticCurve(Vector3 start, Vector3 end, float curviness, int count)
    {
        if (curviness == 0 || start == end) return GetLinearCurve(start, end, count);
        var middle = (start + end) / 2;
        float reach = Vector3.Distance(start, end) / 2 * curviness;
        var along = Vector2.Normalize(new(middle.X - end.X, middle.Y - end.Y));
        return GetQuadraticCurve(start, end, new Vector3(middle.X - reach * along.Y, middle.Y + reach * along.X, 0), count);
    }

    static List<Vector3> Points(int count, Func<float, Vector3> at) => [.. Enumerable.Range(1, count).Select(i => at((float)i / count))];
}
