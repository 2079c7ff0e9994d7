namespace Engine.Sound.Synthesis;

/// <summary>An envelope that is interpolated smoothly through its points over a sound's duration.</summary>
readonly struct Contour(params float[] points)
{
    public float Start => points[0];

    /// <summary>The value at a normalized time, from 0 to 1.</summary>
    public float At(float moment)
    {
        if (points.Length == 1) return points[0];
        float position = Math.Clamp(moment, 0, 1) * (points.Length - 1);
        int index = Math.Min((int)position, points.Length - 2);
        float fraction = position - index;
        fraction = fraction * fraction * (3 - 2 * fraction);
        return points[index] + (points[index + 1] - points[index]) * fraction;
    }

    public Contour Times(float factor) => new([.. points.Select(point => point * factor)]);
}
