namespace Engine.Sound.Synthesis;

/// <summary>The synthesizer: renders a recipe's layers, adds reverb and masters the result.</summary>
sealed class Synthesizer(Library library)
{
    /// <summary>Seconds of the longest sound; music may last longer.</summary>
    public const float MaxSeconds = 20;

    const int MaxRepeats = 1000;

    public Recording Make(Recipe recipe, int version)
    {
        var settings = recipe.Settings;
        var random = new Random(Seed(recipe.Name) + version * 7919);
        var steps = settings.Find("steps");
        float bend = MathF.Pow(2, (steps?.Draw(random, version, 1).Start ?? 0) / 12);
        bend *= 1 + settings.Number("sway", 0) * (random.NextSingle() * 2 - 1);
        int loop = Clock.Samples(Math.Clamp(settings.Number("loop", 0) / 1000, 0, MaxSeconds));
        float[] sound = Play(recipe, random, 440, .3f, bend, loop);
        sound = AddReverb(sound, settings.Number("room", 0), Math.Clamp(settings.Number("tail", 300) / 1000, .01f, MaxSeconds), loop > 0);
        string name = recipe.Variations > 1 ? $"{recipe.Name}_{version + 1}" : recipe.Name;
        var clip = new Recording(name, [sound], loop > 0);
        return Master.Finish(clip, library.Class(settings, "blocks"), settings.Number("within", 0) / 1000);
    }

    /// <summary>Renders all layers of a sound or instrument once. In a loop, the tail wraps around to the start.</summary>
    public float[] Play(Recipe recipe, Random random, float note, float noteSeconds, float bend = 1, int loop = 0)
    {
        var parts = new List<(float[] Sound, int Start)>();
        foreach (var layer in recipe.Layers)
        {
            try
            {
                AddParts(parts, layer, repeat => new Take(layer.Settings, library, random, repeat, note, noteSeconds, bend));
            }
            catch (Exception error) when (error is not FormatException)
            {
                throw new FormatException($"{layer.Settings.Location}: {error.Message}", error);
            }
        }
        int end = parts.Select(part => part.Start + part.Sound.Length).DefaultIfEmpty(0).Max();
        float[] sound = new float[loop > 0 ? loop : Math.Min(end, Clock.Samples(MaxSeconds))];
        foreach (var (part, start) in parts) Mix(sound, part, start, loop > 0);
        return sound;
    }

    static void AddParts(List<(float[] Sound, int Start)> parts, LayerRecipe recipe, Func<int, Take> draw)
    {
        var (kind, settings) = recipe;
        var layer = Layer.Find(kind);
        int repeats = Math.Min((int)settings.Number("times", settings.LongestList), MaxRepeats);
        float time = 0f;
        for (int repeat = 0; repeat < repeats; repeat++)
        {
            var take = draw(repeat);
            if (repeat == 0) time = take.Seconds("at", 0);
            else time += take.Seconds("every", 0);
            float[] sound = Shape(layer, take, layer.Make(take), take.Number("level", 0) + repeat * take.Number("fade", 0));
            parts.Add((sound, Clock.Samples(time)));
        }
    }

    static void Mix(float[] sound, float[] part, int start, bool wraps)
    {
        int end = wraps ? start + part.Length : Math.Min(sound.Length, start + part.Length);
        for (int i = start; i < end; i++) sound[wraps ? i % sound.Length : i] += part[i - start];
    }

    static float[] Shape(Layer layer, Take take, float[] part, float decibels)
    {
        if (take.Number("low", 0) is > 0 and var low) Filter.CutAbove(part, low);
        if (take.Number("high", 0) is > 0 and var high) Filter.CutBelow(part, high);
        int rise = Clock.Samples(take.Seconds("rise", layer.Held ? 12 : 0));
        int fall = Clock.Samples(take.Seconds("fall", layer.Held ? 40 : 0));
        var shape = take.Contour("shape", 1);
        for (int i = 0; i < part.Length; i++)
        {
            float level = shape.At((float)i / part.Length);
            if (i < rise) level *= MathF.Sin(MathF.PI / 2 * i / rise);
            if (part.Length - i <= fall) level *= MathF.Sin(MathF.PI / 2 * (part.Length - 1 - i) / fall);
            part[i] *= level;
        }
        Amplitude.Scale(part, Amplitude.Factor(decibels) / Math.Max(Amplitude.Peak(part), 1e-6f));
        return part;
    }

    static float[] AddReverb(float[] sound, float amount, float tail, bool loops)
    {
        if (amount <= 0) return sound;
        var room = Reverb.ForSound(tail);
        float[] wide = new float[sound.Length + (loops ? 0 : Clock.Samples(tail))];
        sound.CopyTo(wide, 0);
        if (loops) foreach (float value in sound) room.Next(value);
        for (int i = 0; i < wide.Length; i++) wide[i] += room.Next(i < sound.Length ? sound[i] : 0).Left * amount;
        return wide;
    }

    /// <summary>A random seed from a name, the same on every machine.</summary>
    public static int Seed(string name) => name.Aggregate(17, (seed, letter) => (seed * 31 + letter) & 0xFFFFFF);
}
