using Engine.Sound.Synthesis;

namespace Engine.Sound;

/// <summary>
/// All sounds of a folder of recipes, by name. "Knock" is the sound with all its versions, "Knock_2" its second one.
/// </summary>
public sealed class SoundBank : IDisposable
{
    readonly Dictionary<string, SoundClip> clips = new(StringComparer.OrdinalIgnoreCase);
    readonly Library library;
    readonly SoundMaker maker;
    readonly Band band;
    readonly string recipes;
    readonly CancellationTokenSource end = new();
    volatile SoundCache? shelf;

    /// <param name="recipes">Folder with the recipe files.</param>
    public SoundBank(string recipes)
    {
        this.recipes = recipes;
        library = Library.Read(recipes);
        maker = new SoundMaker(library);
        band = new Band(library, maker);
        foreach (var piece in library.Pieces.Values) Add(piece.Name, () => Add(piece));
        foreach (var recipe in library.Sounds.Values) Add(recipe.Name, () => Add(recipe));
        foreach (var (name, settings) in library.Names) Add(name, () => Add(name, settings));
    }

    /// <summary>Every sound once, without its single versions and other names.</summary>
    public IEnumerable<string> Names => library.Pieces.Keys.Concat(library.Sounds.Keys);

    /// <summary>By every name that <see cref="Find"/> knows.</summary>
    public IReadOnlyDictionary<string, SoundClip> Clips => clips;

    public SoundClip? Find(string name) => clips.GetValueOrDefault(name);

    /// <summary>Keeps finished sounds in a folder for the next start. It may be emptied at any time.</summary>
    public void KeepIn(string folder) => shelf = new SoundCache(folder, recipes);

    /// <summary>Makes one sound after another on another thread, music last, so that none has to be waited for later.</summary>
    public Task PrepareAll() => Task.Run(async () =>
    {
        var all = Names.Select(name => clips[name]).SelectMany(clip => clip.Versions);
        foreach (var clip in all.OrderBy(clip => clip.Seconds).ToArray())
        {
            if (end.IsCancellationRequested) return;
            await clip.Load();
        }
    });

    /// <summary>Makes every sound and names what an ear would complain about.</summary>
    internal IEnumerable<string> Inspect() =>
        library.Pieces.Values.Select(piece => Inspect(piece.Name, piece.Settings, "music", () => band.Play(piece)))
            .Concat(library.Sounds.Values.SelectMany(recipe => Enumerable.Range(0, recipe.Versions)
                .Select(version => Inspect(recipe.Name, recipe.Settings, "blocks", () => maker.Make(recipe, version)))))
            .AsParallel().AsOrdered().SelectMany(found => found());

    Func<string[]> Inspect(string name, RecipeSettings settings, string usualClass, Func<Recording> make) => () =>
    {
        try
        {
            var faults = Inspection.Faults(make(), library.Class(settings, usualClass), settings.Number("within", 0) / 1000);
            return [.. faults.Select(fault => $"{settings.Place}: {name}: {fault}.")];
        }
        catch (FormatException error)
        {
            return [error.Message];
        }
    };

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
            () => Make(piece.Name, () => band.Play(piece), [piece.Settings]));

    void Add(Recipe recipe)
    {
        var versions = new SoundClip[recipe.Versions];
        for (int i = 0; i < versions.Length; i++)
        {
            int version = i;
            RecipeSettings[] lines = i == 0 ? [recipe.Settings, .. recipe.Layers.Select(layer => layer.Settings)] : [];
            string name = versions.Length == 1 ? recipe.Name : $"{recipe.Name}_{i + 1}";
            versions[i] = clips[name] = new SoundClip(name, recipe.Settings.Word("class", "blocks"), recipe.RoughSeconds, recipe.Loops,
                () => recipe.Layers.Count == 0 ? Samples.Silence : Make(name, () => maker.Make(recipe, version), lines));
        }
        if (versions.Length > 1) clips[recipe.Name] = new SoundClip(recipe.Name, versions);
    }

    void Add(string name, RecipeSettings settings)
    {
        string known = settings.Word("is", "");
        clips[name] = Find(known) ?? throw new FormatException($"{settings.Place}: there is no sound '{known}'");
    }

    Samples Make(string name, Func<Recording> make, RecipeSettings[] lines)
    {
        if (shelf?.Find(name) is { } found) return found;
        var samples = Samples.From(make().Channels);
        foreach (string complaint in lines.SelectMany(line => line.Complaints)) Log.Warning(complaint);
        shelf?.Keep(name, samples);
        return samples;
    }
}
