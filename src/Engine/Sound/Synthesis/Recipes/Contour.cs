namespace Engine.Sound.Synthesis;

/// <summary>An envelope that is interpolated smoothly through its points over a sound's duration.</summary>
readonly struct Contour(params float[] points)
{
    public float Start => points[0];

    /// <summary>The value at a normalized time, from 0 to 1.</summary>
    public float At(float moment)
    {
        if (points.Length == 1) return points[0];
        float place = Math.Clamp(moment, 0, 1) * (points.Length - 1);
        int index = Math.Min((int)place, points.Length - 2);
        float share = place - index;
        share = share * share * (3 - 2 * share);
        return points[index] + (points[index + 1] - points[index]) * share;
    }

    public Contour Times(float factor) => new([.. points.Select(point => point * factor)]);
}
