namespace Engine.Sound.Synthesis;

/// <summary>Modal synthesis of a single hit: a short excitation makes the partials of a material ring.</summary>
sealed class Struck(string material) : Layer
{
    public override float[] Make(Take take)
    {
        var body = take.Material(material);
        float pitch = take.Pitch.Start;
        float[] push = Push(take.Number("hard", .5f));
        float[] sound = Ring(body, push, pitch, take.Seconds("ring", 100), take.Random);
        AddBlow(sound, body.Noise * take.Number("blow", 1), pitch, take.Random);
        return sound;
    }

    /// <summary>The response of all partials of a material to an excitation.</summary>
    public static float[] Ring(StruckMaterial body, float[] push, float pitch, float ring, Random random)
    {
        float[] sound = new float[push.Length + Clock.Samples(ring * 1.25f)];
        for (int i = 0; i < body.Partials.Length; i++)
        {
            float partial = body.Partials[i];
            float hertz = pitch * partial * (i == 0 ? 1 : 1 + (random.NextSingle() - .5f) * .008f);
            float time = ring / MathF.Pow(partial / body.Partials[0], body.Damping);
            Resonator.Add(sound, push, hertz, time, body.Levels[i]);
            if (body.Beat > 0) Resonator.Add(sound, push, hertz + body.Beat, time, body.Levels[i] * .6f);
        }
        return sound;
    }

    /// <summary>The excitation pulse: a soft mallet's lasts 3 ms and excites only low partials, metal on metal's 0.06 ms.</summary>
    static float[] Push(float hard)
    {
        float[] push = new float[Math.Max(3, Clock.Samples(.003f * MathF.Pow(.02f, hard)))];
        for (int i = 0; i < push.Length; i++)
            push[i] = (1 - MathF.Cos(2 * MathF.PI * (i + .5f) / push.Length)) / push.Length;
        return push;
    }

    static void AddBlow(float[] sound, float level, float pitch, Random random)
    {
        if (level <= 0) return;
        level *= Amplitude.Peak(sound);
        var filter = new Filter();
        filter.Tune(Math.Clamp(pitch * 4, 900, 4500), .9f);
        int count = Math.Min(sound.Length, Clock.Samples(.025f));
        for (int i = 0; i < count; i++)
        {
            float seconds = (float)i / Clock.Rate;
            filter.Next((random.NextSingle() * 2 - 1) * MathF.Min(seconds / .0006f, 1) * MathF.Exp(-seconds / .0035f));
            sound[i] += filter.Band * level * 2;
        }
    }
}
