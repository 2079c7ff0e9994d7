namespace Engine.Sound.Synthesis;

/// <summary>An offline look-ahead limiter, which lowers the gain shortly before each peak and restores it afterwards.</summary>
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

    /// <summary>Smooths the gain curve with an attack and a release, so that no step is audible.</summary>
    static void Spread(float[] gains)
    {
        for (int i = 1; i < gains.Length; i++) gains[i] = Math.Min(gains[i], gains[i - 1] + release);
        for (int i = gains.Length - 2; i >= 0; i--) gains[i] = Math.Min(gains[i], gains[i + 1] + 1f / ahead);
    }
}
