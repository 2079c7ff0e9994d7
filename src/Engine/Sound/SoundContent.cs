namespace Engine.Sound;

/// <summary>The recipes below "content/sounds": each sound is the asset "sounds/NAME".</summary>
public sealed class SoundContent : ContentModule
{
    const string Folder = "sounds/";

    static readonly PerWorld<SoundBank> bank = new(CreateBank);

    /// <summary>The bank of the default content folder, read while the window opens; null once a world has taken it.</summary>
    static Task<SoundBank>? prefetched;

    public static SoundBank Bank => bank.Value;

    public override void Register() => Assets.AddMany(() => Bank.Names.Select(name => Folder + name),
        path => path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) ? Bank.Find(path[Folder.Length..]) : null);

    public override void WarmUp() => prefetched = Task.Run(static () => ReadBank(ContentFolder.Default.Root));

    public override void Check(ContentReport report)
    {
        foreach (string problem in Bank.Inspect()) report.Add(problem);
    }

    /// <summary>Starts synthesizing all sounds; called when an audio device has opened.</summary>
    internal static void PrepareAll()
    {
        Bank.CacheIn(Path.Combine(Preferences.SaveFolder, Folder));
        _ = Bank.PrepareAll();
    }

    static SoundBank CreateBank() => Assets.Folder == ContentFolder.Default.Root && Interlocked.Exchange(ref prefetched, null) is { } task
        ? task.GetAwaiter().GetResult() : ReadBank(Assets.Folder);

    static SoundBank ReadBank(string contentFolder) => new(Path.Combine(contentFolder, Folder));
}
