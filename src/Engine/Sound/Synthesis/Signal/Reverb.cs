namespace Engine.Sound.Synthesis;

/// <summary>A feedback delay network of eight damped delay lines, tuned as a small wooden room.</summary>
sealed class Reverb
{
    static readonly int[] lengths = [331, 419, 523, 641, 757, 887, 1013, 1151];

    readonly float[][] lines;
    readonly int[] places = new int[8];
    readonly float[] feedback = new float[8], dark = new float[8];
    readonly float[] echo = new float[8];
    readonly float softness;

    /// <param name="tail">Seconds until the echo has fallen by 60 dB.</param>
    public Reverb(float tail, float softness = .45f)
    {
        this.softness = softness;
        float size = Math.Clamp(.6f + tail, .8f, 2.2f);
        lines = [.. lengths.Select(length => new float[(int)(length * size)])];
        for (int i = 0; i < 8; i++) feedback[i] = MathF.Pow(10, -3f * lines[i].Length / (tail * Clock.Rate)) / MathF.Sqrt(8);
    }

    public (float Left, float Right) Next(float value)
    {
        for (int i = 0; i < 8; i++) echo[i] = lines[i][places[i]];
        float left = echo[0] - echo[2] + echo[4] - echo[6];
        float right = echo[1] - echo[3] + echo[5] - echo[7];
        Mix(echo);
        for (int i = 0; i < 8; i++)
        {
            dark[i] += (echo[i] * feedback[i] - dark[i]) * (1 - softness);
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
