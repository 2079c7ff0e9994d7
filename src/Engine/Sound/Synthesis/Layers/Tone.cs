namespace Engine.Sound.Synthesis;

/// <summary>A held tone made of harmonics: whistle (bright 0), flute, pad, toy horn (bright 0.7), reed (hollow 1).</summary>
sealed class Tone : Layer
{
    public override bool Held => true;

    public override float[] Make(Take take)
    {
        var pitch = take.Pitch;
        float[] sound = new float[Clock.Samples(take.Length)];
        float[] harmonics = Harmonics(take.Number("bright", 0), take.Number("hollow", 0), pitch.Start);
        float chorus = take.Number("chorus", 0);
        if (chorus > 0)
        {
            Add(sound, take, pitch.Times(1 + chorus), harmonics);
            Add(sound, take, pitch.Times(1 - chorus), harmonics);
        }
        else Add(sound, take, pitch, harmonics);
        AddBreath(sound, take, pitch);
        return sound;
    }

    static float[] Harmonics(float bright, float hollow, float pitch)
    {
        int count = bright <= 0 ? 1 : Math.Clamp((int)(5000 / pitch), 1, 16);
        float[] levels = new float[count];
        for (int i = 0; i < count; i++)
            levels[i] = MathF.Pow(i + 1, -4 + 3 * bright) * (i % 2 == 1 ? 1 - hollow : 1);
        return levels;
    }

    static void Add(float[] sound, Take take, Contour pitch, float[] harmonics)
    {
        float vibrato = take.Number("vibrato", 0);
        float speed = take.Number("speed", 5.2f);
        double phase = take.Random.NextDouble();
        for (int i = 0; i < sound.Length; i++)
        {
            float seconds = (float)i / Clock.Rate;
            float sway = vibrato > 0 ? 1 + vibrato * MathF.Min(seconds * 3, 1) * MathF.Sin(2 * MathF.PI * speed * seconds) : 1;
            phase += pitch.At((float)i / sound.Length) * sway / Clock.Rate;
            phase -= Math.Floor(phase);
            sound[i] += Sum(harmonics, 2 * MathF.PI * (float)phase);
        }
    }

    /// <summary>Each next harmonic follows from the two before it, which saves a sine for each.</summary>
    static float Sum(float[] harmonics, float angle)
    {
        float now = MathF.Sin(angle);
        if (harmonics.Length == 1) return now;
        float turn = 2 * MathF.Cos(angle);
        float before = 0, sum = 0;
        foreach (float level in harmonics)
        {
            sum += level * now;
            (before, now) = (now, turn * now - before);
        }
        return sum;
    }

    static void AddBreath(float[] sound, Take take, Contour pitch)
    {
        float breath = take.Number("breath", 0);
        if (breath <= 0) return;
        var filter = new Filter();
        for (int i = 0; i < sound.Length; i++)
        {
            if (i % 64 == 0) filter.Tune(pitch.At((float)i / sound.Length) * 1.5f, 2);
            filter.Next(take.Random.NextSingle() * 2 - 1);
            sound[i] += filter.Band * breath;
        }
    }
}
