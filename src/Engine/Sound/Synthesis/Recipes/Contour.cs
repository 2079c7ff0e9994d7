namespace Engine.Sound.Synthesis;

/// <summary>A value that moves softly through its points while a sound lasts.</summary>
readonly struct Contour(params float[] points)
{
    public float Start => points[0];

    /// <summary>The value at a moment from 0 (start) to 1 (end).</summary>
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
