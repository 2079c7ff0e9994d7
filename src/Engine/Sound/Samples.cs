using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>PCM data as the mixer plays it: 16-bit samples with interleaved channels.</summary>
sealed class Samples(short[] values, int channels)
{
    public const int Rate = Clock.Rate;

    public static readonly Samples Silence = new([], 1);

    public short[] Values => values;

    public int Channels => channels;

    /// <summary>The length in sample frames.</summary>
    public int Length { get; } = values.Length / channels;

    public float Seconds => (float)Length / Rate;

    /// <summary>Converts a sample from -1 to 1 to 16 bits, clipping what lies beyond.</summary>
    public static short Quantize(float value) => (short)MathF.Round(Math.Clamp(value, -1, 1) * short.MaxValue);

    public static Samples From(float[][] channels)
    {
        short[] values = new short[channels[0].Length * channels.Length];
        for (int channel = 0; channel < channels.Length; channel++)
        {
            float[] from = channels[channel];
            for (int i = 0, to = channel; i < from.Length; i++, to += channels.Length) values[to] = Quantize(from[i]);
        }
        return new Samples(values, channels.Length);
    }
}
