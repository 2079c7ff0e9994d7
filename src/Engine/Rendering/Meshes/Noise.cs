namespace Engine.Rendering;

/// <summary>Deterministic hash noise, so that procedural art is the same on every run.</summary>
public static class Noise
{
    /// <summary>A hash of three integers, from -1 to 1.</summary>
    public static float At(int a, int b = 0, int c = 0)
    {
        uint h = (uint)(a * 374761393 + b * 668265263 + c * 974634777);
        h = (h ^ h >> 13) * 1274126177;
        return ((h ^ h >> 16) & 0xffff) / 32768f - 1;
    }

    /// <summary>A hash of three integers, mapped to a range.</summary>
    public static float Between(float low, float high, int a, int b = 0, int c = 0) =>
        low + (high - low) * (At(a, b, c) * .5f + .5f);

    public static float SmoothStep(float from, float to, float x)
    {
        float t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
