namespace Engine.Sound.Synthesis;

/// <summary>Automated quality checks of a synthesized sound.</summary>
static class Inspection
{
    const float MaxSharpness = .1f;

    /// <param name="within">Longest length in seconds; 0 for any.</param>
    public static IEnumerable<string> Faults(Recording clip, LoudnessClass group, float within)
    {
        float off = Meter.Loudness(clip, group.Steady) - group.Target;
        if (Math.Abs(off) > 1) yield return $"it is {Math.Abs(off):0.0} dB too {(off > 0 ? "loud" : "soft")} for its class";
        if (clip.Peak > .95f) yield return "it clips";
        if (within > 0 && clip.Seconds > within + .001f) yield return "it is too long";
        foreach (float[] sound in clip.Channels)
        {
            if (Sharpness(sound) > MaxSharpness) yield return "it is sharp: too much lies above 6 kHz";
            if (clip.Loops && Jump(sound) > 1) yield return "it clicks where the loop closes";
            if (!clip.Loops && Math.Max(Math.Abs(sound[0]), Math.Abs(sound[^1])) > .001f) yield return "it clicks at its start or end";
        }
    }

    /// <summary>The fraction of the energy above 6 kHz.</summary>
    static float Sharpness(float[] sound)
    {
        float[] high = sound.ToArray();
        Filter.CutBelow(high, 6000);
        Filter.CutBelow(high, 6000);
        return Energy(high) / Math.Max(Energy(sound), 1e-12f);
    }

    static float Energy(float[] sound) => sound.Sum(value => value * value);

    /// <summary>The largest discontinuity at the loop point, relative to the largest in the 50 ms around it.</summary>
    static float Jump(float[] sound)
    {
        float near = Enumerable.Range(4, Clock.Samples(.05f)).Max(i => Math.Max(Bend(i), Bend(-i)));
        return Enumerable.Range(-2, 4).Max(Bend) / Math.Max(near, 1e-4f);

        float Bend(int at) => Math.Abs(Value(at - 1) - 2 * Value(at) + Value(at + 1));

        float Value(int at) => sound[(at % sound.Length + sound.Length) % sound.Length];
    }
}
