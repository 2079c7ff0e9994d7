/*
 * Converts decibels to linear factors, so that -20 gives 0.1, and measures or scales samples in
 * place.
 */
namespace Engine.Sound.Synthesis;

/// <summary>Decibels and peaks.</summary>
static class Amplitude
{
    public static float Factor(float decibels) => MathF.Pow(10, decibels / 20);

    public static float Peak(ReadOnlySpan<float> sound)
    {
        // Starting at 0 makes an empty sound's peak 0.
        float peak = 0f;
        foreach (float value in sound) peak = Math.Max(peak, Math.Abs(value));
        return peak;
    }

    public static void Scale(Span<float> sound, float factor)
    {
        foreach (ref float value in sound) value *= factor;
    }
}
