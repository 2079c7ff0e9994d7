namespace Engine.Sound.Synthesis;

/// <summary>A finished sound with one or two channels.</summary>
sealed record Recording(string Name, float[][] Channels, bool Loops)
{
    public int Length => Channels[0].Length;
    public float Seconds => (float)Length / Clock.Rate;
    public float Peak => Channels.Max(channel => Amplitude.Peak(channel));
}
