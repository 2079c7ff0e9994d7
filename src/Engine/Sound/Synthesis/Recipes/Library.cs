namespace Engine.Sound.Synthesis;

/// <summary>The contents of the recipe folder, by name. A malformed recipe is logged with its line, and its sound is silent.</summary>
sealed class Library
{
    public Dictionary<string, Recipe> Sounds { get; } = [];
    public Dictionary<string, Recipe> Instruments { get; } = [];
    public Dictionary<string, StruckMaterial> Materials { get; } = [];
    public Dictionary<string, LoudnessClass> Classes { get; } = [];
    public Dictionary<string, Piece> Pieces { get; } = [];

    /// <summary>Aliases of sounds: "name OTHER is SOUND".</summary>
    public Dictionary<string, RecipeSettings> Names { get; } = [];

    readonly List<RecipeSettings> headings = [];

    Piece? piece;

    /// <summary>
    /// Warnings about the words of all headings and lines that were never read, most likely typos. Complete once everything has been
    /// synthesized.
    /// </summary>
    public IEnumerable<string> Warnings => headings
        .Concat(Sounds.Values.Concat(Instruments.Values).SelectMany(recipe => recipe.Layers).Select(layer => layer.Settings))
        .SelectMany(settings => settings.Warnings).Distinct();

    public static Library Read(string folder)
    {
        var library = new Library();
        if (!Directory.Exists(folder)) return library;
        foreach (string? file in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            foreach (var block in RecipeBlock.ReadFile(file, NameOf(file, folder))) library.Add(block);
        return library;
    }

    public LoudnessClass Class(RecipeSettings settings, string fallback)
    {
        string name = settings.Word("class", fallback);
        return Classes.GetValueOrDefault(name) ?? throw new FormatException($"{settings.Location}: there is no class '{name}'");
    }

    /// <summary>A file's name for messages, including the recipe folder, as with other content.</summary>
    static string NameOf(string file, string folder) =>
        Path.GetRelativePath(Path.GetDirectoryName(Path.TrimEndingDirectorySeparator(folder))!, file).Replace('\\', '/');

    void Add(RecipeBlock block)
    {
        // The sections of a malformed piece belong to no other.
        if (block.Kind == "piece") piece = null;
        try
        {
            switch (block.Kind)
            {
                case "sound": Add(Sounds, block, new Recipe(block, Sounds)); break;
                case "instrument": Add(Instruments, block, new Recipe(block, Instruments)); break;
                case "material": Add(Materials, block, new StruckMaterial(block)); break;
                case "class": Add(Classes, block, new LoudnessClass(block)); break;
                case "piece": Add(Pieces, block, piece = Piece.Read(block, Pieces)); break;
                case "name": Add(Names, block, block.Settings); break;
                case "section" when piece != null: piece.AddSection(block); break;
                case "section": throw new FormatException($"{block.Location}: there is no piece above the section '{block.Name}'");
                default: throw new FormatException($"{block.Location}: unknown heading '{block.Kind}'");
            }
            headings.Add(block.Settings);
            if (block is { Kind: "class" or "name" or "piece", Lines: [var line, ..] })
                throw new FormatException($"{line.Location}: a {block.Kind} has no lines of its own");
        }
        catch (FormatException error)
        {
            Log.Error(error.Message);
            if (block.Kind == "sound") Sounds.TryAdd(block.Name, Recipe.Silence(block));
        }
    }

    static void Add<T>(Dictionary<string, T> all, RecipeBlock block, T made)
    {
        if (!all.TryAdd(block.Name, made)) throw new FormatException($"{block.Location}: there is another {block.Kind} '{block.Name}'");
    }
}
