namespace Engine.Sound.Synthesis;

/// <summary>A feedback delay network of eight damped delay lines.</summary>
sealed class Reverb
{
    const float Softness = .45f;

    /// <summary>The delay lines of a small wooden room, in samples.</summary>
    static readonly int[] room = [331, 419, 523, 641, 757, 887, 1013, 1151];

    /// <summary>
    /// The delay lines for music. In short ones the resonances stand so far apart that single notes jump out of a tune. These were found
    /// by a search: neighbouring notes of the scale differ by less than 3 dB, and the woodblock has no separate echoes.
    /// </summary>
    static readonly int[] hall = [881, 1097, 1409, 1801, 2437, 2957, 3671, 4817];

    readonly float[][] lines;
    readonly int[] places = new int[8];
    readonly float[] feedback = new float[8], dark = new float[8];
    readonly float[] echo = new float[8];

    Reverb(int[] lengths, float size, float tail)
    {
        lines = [.. lengths.Select(length => new float[(int)(length * size)])];
        for (int i = 0; i < 8; i++) feedback[i] = MathF.Pow(10, -3f * lines[i].Length / (tail * Clock.Rate)) / MathF.Sqrt(8);
    }

    /// <summary>A room for a single sound, which is larger the longer its echo lasts.</summary>
    /// <param name="tail">Seconds until the echo has fallen by 60 dB.</param>
    public static Reverb ForSound(float tail) => new(room, Math.Clamp(.6f + tail, .8f, 2.2f), tail);

    /// <param name="tail">Seconds until the echo has fallen by 60 dB.</param>
    public static Reverb ForMusic(float tail) => new(hall, 1, tail);

    public (float Left, float Right) Next(float value)
    {
        for (int i = 0; i < 8; i++) echo[i] = lines[i][places[i]];
        float left = echo[0] - echo[2] + echo[4] - echo[6];
        float right = echo[1] - echo[3] + echo[5] - echo[7];
        Mix(echo);
        for (int i = 0; i < 8; i++)
        {
            dark[i] += (echo[i] * feedback[i] - dark[i]) * (1 - Softness);
            lines[i][places[i]] = dark[i] + ((i & 1) == 0 ? value : -value);
            if (++places[i] == lines[i].Length) places[i] = 0;
        }
        return (left * .35f, right * .35f);
    }

    /// <summary>The feedback matrix, which mixes every delay line into every other one without adding energy.</summary>
    static void Mix(float[] v)
    {
        for (int half = 1; half < 8; half *= 2)
            for (int i = 0; i < 8; i++)
                if ((i & half) == 0) (v[i], v[i + half]) = (v[i] + v[i + half], v[i] - v[i + half]);
    }
}
