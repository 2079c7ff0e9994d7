namespace Engine.Sound.Synthesis;

/// <summary>Something hit once: a short push makes the partials of its material ring.</summary>
sealed class Struck(string material) : Layer
{
    public override float[] Make(Take take)
    {
        var body = take.Material(material);
        var pitch = take.Pitch.Start;
        var push = Push(take.Number("hard", 0.5f));
        var sound = Ring(body, push, pitch, take.Seconds("ring", 100), take.Chance);
        AddBlow(sound, body.Noise * take.Number("blow", 1), pitch, take.Chance);
        return sound;
    }

    /// <summary>Lets all partials of a material answer a push.</summary>
    public static float[] Ring(Material body, float[] push, float pitch, float ring, Random chance)
    {
        var sound = new float[push.Length + Clock.Samples(ring * 1.25f)];
        for (var i = 0; i < body.Partials.Length; i++)
        {
            var partial = body.Partials[i];
            var hertz = pitch * partial * (i == 0 ? 1 : 1 + (chance.NextSingle() - 0.5f) * 0.008f);
            var time = ring / MathF.Pow(partial / body.Partials[0], body.Damping);
            Resonator.Add(sound, push, hertz, time, body.Levels[i]);
            if (body.Beat > 0) Resonator.Add(sound, push, hertz + body.Beat, time, body.Levels[i] * 0.6f);
        }
        return sound;
    }

    /// <summary>A soft mallet stays on the body for 3 ms and wakes only low partials, metal on metal leaves after 0.06 ms.</summary>
    static float[] Push(float hard)
    {
        var push = new float[Math.Max(3, Clock.Samples(0.003f * MathF.Pow(0.02f, hard)))];
        for (var i = 0; i < push.Length; i++)
            push[i] = (1 - MathF.Cos(2 * MathF.PI * (i + 0.5f) / push.Length)) / push.Length;
        return push;
    }

    static void AddBlow(float[] sound, float level, float pitch, Random chance)
    {
        if (level <= 0) return;
        level *= Level.Peak(sound);
        var filter = new Filter();
        filter.Tune(Math.Clamp(pitch * 4, 900, 4500), 0.9f);
        var count = Math.Min(sound.Length, Clock.Samples(0.025f));
        for (var i = 0; i < count; i++)
        {
            var seconds = (float)i / Clock.Rate;
            filter.Next((chance.NextSingle() * 2 - 1) * MathF.Min(seconds / 0.0006f, 1) * MathF.Exp(-seconds / 0.0035f));
            sound[i] += filter.Band * level * 2;
        }
    }
}
