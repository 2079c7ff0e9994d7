namespace Engine.Sound;

/// <summary>The recipes below "content/sounds": each sound is the asset "sounds/NAME".</summary>
public sealed class SoundContent : ContentModule
{
    const string Folder = "sounds/";

    static readonly PerWorld<SoundBank> bank = new(() => new SoundBank(Path.Combine(Assets.Folder, Folder)));

    public static SoundBank Bank => bank.Value;

    public override void Register() => Assets.AddMany(() => Bank.Names.Select(name => Folder + name),
        path => path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) ? Bank.Find(path[Folder.Length..]) : null);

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
}
