namespace Engine.Sound.Synthesis;

/// <summary>Keeps peaks under a ceiling by turning the sound down a little before each peak and back up after it.</summary>
static class Limiter
{
    static readonly int Ahead = Clock.Samples(0.003f);
    static readonly float Release = 1f / Clock.Samples(0.08f);

    public static void Hold(Recording clip, float ceiling)
    {
        if (clip.Peak <= ceiling) return;
        var gains = new float[clip.Length];
        for (var i = 0; i < gains.Length; i++)
            gains[i] = Math.Min(1, ceiling / Math.Max(clip.Channels.Max(channel => Math.Abs(channel[i])), 1e-6f));
        Spread(gains);
        foreach (var channel in clip.Channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= gains[i];
    }

    /// <summary>Lets every dip begin early and end late, so that no step is heard.</summary>
    static void Spread(float[] gains)
    {
        for (var i = 1; i < gains.Length; i++) gains[i] = Math.Min(gains[i], gains[i - 1] + Release);
        for (var i = gains.Length - 2; i >= 0; i--) gains[i] = Math.Min(gains[i], gains[i + 1] + 1f / Ahead);
    }
}
