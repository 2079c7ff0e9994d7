namespace Engine.Hosting;

/// <summary>Where code may keep files of its own. Neither folder need exist yet.</summary>
public static class DataFolders
{
    /// <summary>For files that must outlive the program.</summary>
    public static string Persistent => Preferences.SaveFolder;

    /// <summary>For files that can be made again; the player may delete them at any time.</summary>
    public static string TemporaryCache => Path.Combine(Persistent, "cache");
}
