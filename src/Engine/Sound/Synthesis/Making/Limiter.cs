namespace Engine.Sound.Synthesis;

/// <summary>Keeps peaks under a ceiling by turning the sound down a little before each peak and back up after it.</summary>
static class Limiter
{
    static readonly int ahead = Clock.Samples(.003f);
    static readonly float release = 1f / Clock.Samples(.08f);

    public static void Hold(Recording clip, float ceiling)
    {
        if (clip.Peak <= ceiling) return;
        float[] gains = new float[clip.Length];
        for (int i = 0; i < gains.Length; i++)
            gains[i] = Math.Min(1, ceiling / Math.Max(clip.Channels.Max(channel => Math.Abs(channel[i])), 1e-6f));
        Spread(gains);
        foreach (float[] channel in clip.Channels)
            for (int i = 0; i < channel.Length; i++) channel[i] *= gains[i];
    }

    /// <summary>Lets every dip begin early and end late, so that no step is heard.</summary>
    static void Spread(float[] gains)
    {
        for (int i = 1; i < gains.Length; i++) gains[i] = Math.Min(gains[i], gains[i - 1] + release);
        for (int i = gains.Length - 2; i >= 0; i--) gains[i] = Math.Min(gains[i], gains[i + 1] + 1f / ahead);
    }
}
