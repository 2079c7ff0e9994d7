namespace Engine.Sound.Synthesis;

/// <summary>One partial of a resonating body: a damped sine driven by an excitation.</summary>
static class Resonator
{
    /// <param name="ring">Seconds until it has fallen by 60 dB.</param>
    public static void Add(Span<float> sound, ReadOnlySpan<float> push, float hertz, float ring, float level)
    {
        if (hertz > 14000 || ring <= 0) return;
        double angle = 2 * Math.PI * hertz / Clock.Rate;
        double decay = Math.Exp(-6.9078 / (ring * Clock.Rate));
        double turn = 2 * decay * Math.Cos(angle);
        double shrink = decay * decay;
        double gain = level * Math.Sin(angle);
        int end = Math.Min(sound.Length, push.Length + Clock.Samples(ring * 1.25f));
        double last = 0, before = 0;
        for (int i = 0; i < end; i++)
        {
            double now = turn * last - shrink * before;
            if (i < push.Length) now += gain * push[i];
            sound[i] += (float)now;
            before = last;
            last = now;
        }
    }
}
