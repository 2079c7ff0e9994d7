namespace Engine.Sound.Synthesis;

/// <summary>One layer of a sound: what makes it (wood, air, voice ...) and its settings.</summary>
sealed record LayerRecipe(string Kind, RecipeSettings Settings);

/// <summary>A sound of the game, or an instrument of the band. "like OTHER" starts from the layers and settings of another.</summary>
sealed class Recipe
{
    const int MaxVariations = 20;

    public string Name { get; }
    public RecipeSettings Settings { get; }
    public List<LayerRecipe> Layers { get; }

    public Recipe(RecipeBlock block, Dictionary<string, Recipe> earlier)
    {
        Name = block.Name;
        var model = block.Settings.Model(earlier);
        Settings = model == null ? block.Settings : block.Settings.Over(model.Settings);
        Layers = [.. model?.Layers ?? [], .. block.Lines.Select(ReadLayer)];
    }

    Recipe(string name, RecipeSettings settings)
    {
        Name = name;
        Settings = settings;
        Layers = [];
    }

    /// <summary>A silent placeholder for a malformed recipe.</summary>
    public static Recipe Silence(RecipeBlock block) => new(block.Name, new RecipeSettings(block.Location));

    static LayerRecipe ReadLayer(RecipeLine line) => new(line.Words[0], RecipeSettings.Read(line.Words.AsSpan(1), line.Location));

    /// <summary>The number of variations. "steps 0,4,7" makes one for each entry, transposed by so many semitones.</summary>
    public int Variations =>
        Math.Clamp(Math.Max((int)Settings.Number("versions", 1), Settings.Find("steps")?.Count ?? 1), 1, MaxVariations);

    public bool Loops => Settings.Number("loop", 0) > 0;

    /// <summary>An estimate of the duration in seconds, without rendering.</summary>
    public float RoughSeconds
    {
        get
        {
            if (Settings.Number("loop", 0) is > 0 and var loop) return loop / 1000;
            float longest = Layers.Select(layer => layer.Settings).Select(layer =>
                layer.Peek("at", 0) + layer.Peek("every", 0) * (layer.Peek("times", layer.LongestList) - 1)
                + layer.Peek("length", layer.Peek("ring", 150))).DefaultIfEmpty(0).Max();
            return (Settings.Number("within", 0) is > 0 and var within ? Math.Min(longest, within) : longest) / 1000;
        }
    }
}
