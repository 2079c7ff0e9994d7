namespace Ketterby;

/// <summary>A line through points, each stretch of which takes an equal share of the way from 0 to 1.</summary>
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
    /// <param name="prevIndex">The point before, and the one after.</param>
    /// <param name="nextIndex">The point after.</param>
    /// <param name="lastPoint">The end is reached, and both are the last one.</param>
    public Vector3 GetPoint(float t, out int prevIndex, out int nextIndex, out bool lastPoint)
    {
        float way = Math.Clamp(t, 0, 1) * (points.Length - 1);
        prevIndex = (int)way;
        lastPoint = prevIndex == points.Length - 1;
        nextIndex = lastPoint ? prevIndex : prevIndex + 1;
        return Vector3.Lerp(points[prevIndex], points[nextIndex], way - prevIndex);
    }
}
