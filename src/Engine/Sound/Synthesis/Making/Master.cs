namespace Engine.Sound.Synthesis;

/// <summary>
/// Mastering, the last step of every sound: removes rumble, trims the ends, normalizes to its class's loudness and limits peaks.
/// </summary>
static class Master
{
    const float Ceiling = .89f;
    const int Start = 20;

    /// <param name="within">Longest length in seconds; 0 lets the sound ring out.</param>
    public static Recording Finish(Recording clip, LoudnessClass group, float within = 0)
    {
        foreach (float[] channel in clip.Channels) CutRumble(channel, clip.Loops);
        if (!clip.Loops) clip = clip with { Channels = Trim(clip, within) };
        float gain = Amplitude.Factor(group.Target - Meter.Loudness(clip, group.Steady));
        foreach (float[] channel in clip.Channels) Amplitude.Scale(channel, gain);
        Limiter.Hold(clip, Ceiling);
        return clip;
    }

    static void CutRumble(float[] sound, bool loops)
    {
        var filter = new Filter();
        filter.Tune(30);
        if (loops) foreach (float value in sound) filter.Next(value);
        foreach (ref float value in sound.AsSpan()) { filter.Next(value); value = filter.High; }
    }

    /// <summary>Starts within half a millisecond; ends where nothing can be heard any more (56 dB below the peak).</summary>
    static float[][] Trim(Recording clip, float within)
    {
        float quiet = clip.Peak * .0016f;
        int end = clip.Length;
        while (end > 1 && clip.Channels.All(channel => Math.Abs(channel[end - 1]) < quiet)) end--;
        if (within > 0) end = Math.Min(end, Clock.Samples(within));
        int fade = Math.Max(end / 5, 1);
        float[][] channels = clip.Channels.Select(channel => channel[..end]).ToArray();
        foreach (float[]? channel in channels)
        {
            for (int i = 0; i < Math.Min(Start, end); i++) channel[i] *= (float)i / Start;
            for (int i = 0; i < fade; i++) channel[end - 1 - i] *= MathF.Sin(MathF.PI / 2 * i / fade);
        }
        return channels;
    }
}
