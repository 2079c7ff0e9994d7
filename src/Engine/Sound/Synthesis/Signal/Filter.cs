namespace Engine.Sound.Synthesis;

/// <summary>
/// A two-pole state variable filter with low-pass, band-pass and high-pass outputs, which may be modulated while it runs.
/// </summary>
struct Filter
{
    float first, second, corner, damping, scale;

    public float Low, Band, High;

    /// <param name="sharpness">The resonance (Q): 0.7 is flat; larger values ring at the cutoff.</param>
    public void Tune(float hertz, float sharpness = .707f)
    {
        corner = MathF.Tan(MathF.PI * Math.Clamp(hertz, 5, Clock.Rate * .45f) / Clock.Rate);
        damping = 1 / sharpness;
        scale = 1 / (1 + corner * (corner + damping));
    }

    public void Next(float value)
    {
        High = (value - (damping + corner) * first - second) * scale;
        Band = corner * High + first;
        first = corner * High + Band;
        Low = corner * Band + second;
        second = corner * Band + Low;
    }

    public static void CutAbove(Span<float> sound, float hertz)
    {
        var filter = new Filter();
        filter.Tune(hertz);
        foreach (ref float value in sound) { filter.Next(value); value = filter.Low; }
    }

    public static void CutBelow(Span<float> sound, float hertz)
    {
        var filter = new Filter();
        filter.Tune(hertz);
        foreach (ref float value in sound) { filter.Next(value); value = filter.High; }
    }
}
