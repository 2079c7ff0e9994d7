namespace Ketterby;

/// <summary>A polyline with a parameter from 0 to 1, of which every segment takes an equal share, whatever its length.</summary>
public sealed class Spline
{
    readonly Vector3[] points;

    public Spline(IReadOnlyList<Vector3> points)
    {
        if (points.Count < 2) throw new ArgumentException("A line needs two points.", nameof(points));
        this.points = [.. points];
        for (int i = 1; i < points.Count; i++) Length += Vector3.Distance(points[i - 1], points[i]);
    }

    public float Length { get; }

    /// <param name="t">From 0 to 1.</param>
    /// <param name="prevIndex">The index of the point before.</param>
    /// <param name="nextIndex">The index of the point after.</param>
    /// <param name="lastPoint">Whether the end is reached; both indices are then the last one.</param>
    public Vector3 GetPoint(float t, out int prevIndex, out int nextIndex, out bool lastPoint)
    {
        float position = Math.Clamp(t, 0, 1) * (points.Length - 1);
        prevIndex = (int)position;
        lastPoint = prevIndex == points.Length - 1;
        nextIndex = lastPoint ? prevIndex : prevIndex + 1;
        return Vector3.Lerp(points[prevIndex], points[nextIndex], position - prevIndex);
    }
}
