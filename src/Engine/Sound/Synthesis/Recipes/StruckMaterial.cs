namespace Engine.Sound.Synthesis;

/// <summary>The modes of a struck material: its partials as multiples of the pitch, with their levels and decay.</summary>
sealed class StruckMaterial
{
    public string Name { get; }
    public float[] Partials { get; }
    public float[] Levels { get; }

    /// <summary>How much sooner high partials die: each rings ring / partial ^ damping.</summary>
    public float Damping { get; }

    /// <summary>Loudness of the short noise of the blow itself, 0 to 1.</summary>
    public float Noise { get; }

    /// <summary>Shimmer: each partial has a twin so many Hz above it.</summary>
    public float Beat { get; }

    public StruckMaterial(RecipeBlock block)
    {
        Name = block.Name;
        Damping = block.Settings.Number("damping", 1);
        Noise = block.Settings.Number("noise", 0);
        Beat = block.Settings.Number("beat", 0);
        if (block.Lines.Find(line => line.Words[0] is not ("partials" or "levels")) is { } unknown)
            throw new FormatException($"{unknown.Location}: a material has partials and levels, but no '{unknown.Words[0]}'");
        Partials = Numbers(block, "partials");
        Levels = [.. Numbers(block, "levels").Select(Amplitude.Factor)];
        if (Partials.Length == 0 || Partials.Length != Levels.Length)
            throw new FormatException($"{block.Settings.Location}: {Name} needs as many levels as partials");
    }

    static float[] Numbers(RecipeBlock block, string key) =>
        [.. block.Lines.Where(line => line.Words[0] == key)
            .SelectMany(line => line.Words.Skip(1).Select(word => new RecipeValue(word, line.Location).First))];
}
