using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>The sounds of a recipe folder, by name. "Knock" is the sound with all its variations, "Knock_2" its second one.</summary>
public sealed class SoundBank : IDisposable
{
    readonly Dictionary<string, SoundClip> clips = new(StringComparer.OrdinalIgnoreCase);
    readonly Library library;
    readonly Synthesizer synthesizer;
    readonly MusicRenderer music;
    readonly string recipes;
    readonly CancellationTokenSource end = new();
    volatile SoundCache? cache;

    /// <param name="recipes">Folder with the recipe files.</param>
    public SoundBank(string recipes)
    {
        this.recipes = recipes;
        library = Library.Read(recipes);
        synthesizer = new Synthesizer(library);
        music = new MusicRenderer(library, synthesizer);
        foreach (var piece in library.Pieces.Values) Add(piece.Name, () => Add(piece));
        foreach (var recipe in library.Sounds.Values) Add(recipe.Name, () => Add(recipe));
        foreach (var (name, settings) in library.Names) Add(name, () => Add(name, settings));
    }

    /// <summary>The name of every sound, without variations and aliases.</summary>
    public IEnumerable<string> Names => library.Pieces.Keys.Concat(library.Sounds.Keys);

    /// <summary>The clips under every name that <see cref="Find"/> accepts.</summary>
    public IReadOnlyDictionary<string, SoundClip> Clips => clips;

    public SoundClip? Find(string name) => clips.GetValueOrDefault(name);

    /// <summary>Caches synthesized sounds in a folder for the next start. The folder may be emptied at any time.</summary>
    public void CacheIn(string folder) => cache = new SoundCache(folder, recipes);

    /// <summary>Synthesizes all sounds on a worker thread, music last, so that playback never has to wait.</summary>
    public Task PrepareAll() => Task.Run(async () =>
    {
        var all = Names.Select(name => clips[name]).SelectMany(clip => clip.Variations);
        foreach (var clip in all.OrderBy(clip => clip.Seconds).ToArray())
        {
            if (end.IsCancellationRequested) return;
            await clip.Load();
        }
    });

    /// <summary>Synthesizes every sound, and returns the audible faults and the words in the recipes that nothing reads.</summary>
    internal IReadOnlyList<string> Inspect()
    {
        bool isComplete = true;
        List<string> faults =
        [
            .. library.Pieces.Values.Select(piece => Inspect(piece.Name, piece.Settings, "music", () => music.Play(piece)))
                .Concat(library.Sounds.Values.SelectMany(recipe => Enumerable.Range(0, recipe.Variations)
                    .Select(version => Inspect(recipe.Name, recipe.Settings, "blocks", () => synthesizer.Make(recipe, version)))))
                .AsParallel().AsOrdered().SelectMany(found => found()),
        ];
        // What can't be synthesized leaves good words unread too, so its error comes first.
        return isComplete ? [.. faults, .. library.Warnings] : faults;

        Func<string[]> Inspect(string name, RecipeSettings settings, string defaultClass, Func<Recording> make) => () =>
        {
            try
            {
                var found = Inspection.Faults(make(), library.Class(settings, defaultClass), settings.Number("within", 0) / 1000);
                return [.. found.Select(fault => $"{settings.Location}: {name}: {fault}.")];
            }
            catch (FormatException error)
            {
                isComplete = false;
                return [error.Message];
            }
        };
    }

    public void Dispose() => end.Cancel();

    void Add(string name, Action add)
    {
        try
        {
            add();
        }
        catch (FormatException error)
        {
            Log.Error(error.Message);
            clips[name] = new SoundClip(name, "", 0, false, () => Samples.Silence);
        }
    }

    void Add(Piece piece) =>
        clips[piece.Name] = new SoundClip(piece.Name, piece.Settings.Word("class", "music"), piece.Seconds, piece.Loops,
            () => Make(piece.Name, () => music.Play(piece), [piece.Settings]));

    void Add(Recipe recipe)
    {
        var versions = new SoundClip[recipe.Variations];
        for (int i = 0; i < versions.Length; i++)
        {
            int version = i;
            RecipeSettings[] lines = i == 0 ? [recipe.Settings, .. recipe.Layers.Select(layer => layer.Settings)] : [];
            string name = versions.Length == 1 ? recipe.Name : $"{recipe.Name}_{i + 1}";
            versions[i] = clips[name] = new SoundClip(name, recipe.Settings.Word("class", "blocks"), recipe.RoughSeconds, recipe.Loops,
                () => recipe.Layers.Count == 0 ? Samples.Silence : Make(name, () => synthesizer.Make(recipe, version), lines))
            {
                MinInterval = recipe.Settings.Number("apart", 0) / 1000,
            };
        }
        if (versions.Length > 1) clips[recipe.Name] = new SoundClip(recipe.Name, versions);
    }

    void Add(string name, RecipeSettings settings)
    {
        string known = settings.Word("is", "");
        clips[name] = Find(known) ?? throw new FormatException($"{settings.Location}: there is no sound '{known}'");
    }

    Samples Make(string name, Func<Recording> make, RecipeSettings[] lines)
    {
        if (cache?.Find(name) is { } found) return found;
        var samples = Samples.From(make().Channels);
        foreach (string warning in lines.SelectMany(line => line.Warnings)) Log.Warning(warning);
        cache?.Store(name, samples);
        return samples;
    }
}
