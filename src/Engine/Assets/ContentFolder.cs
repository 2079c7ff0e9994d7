/*
 * Scans a content folder once, in the constructor, and groups its files by path without extension.
 * Lookups through Find then use only that index, so files added later are not seen. Default builds
 * its instance on first use, from the folder that Locate finds.
 */
namespace Engine;

/// <summary>An index of a content folder's files by asset name.</summary>
sealed class ContentFolder
{
    static readonly Lazy<ContentFolder> standard = new(() => new ContentFolder(Locate()));

    /// <summary>
    /// Files that differ only in extension or case share one entry: "a/Icon.png" and "a/icon.json"
    /// are both found as "a/icon".
    /// </summary>
    readonly Dictionary<string, List<ContentFile>> files = new(StringComparer.OrdinalIgnoreCase);

    public ContentFolder(string root)
    {
        Root = root;
        if (!Directory.Exists(root)) return;
        // Sorting keeps the order within a name independent of the file system.
        foreach (string file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var entry = new ContentFile(root, file);
            if (Path.GetFileName(file).StartsWith('.')) continue;
            if (!files.TryGetValue(entry.Path, out var sameName)) files[entry.Path] = sameName = [];
            sameName.Add(entry);
        }
    }

    /// <summary>The game's content folder.</summary>
    public static ContentFolder Default => standard.Value;

    public string Root { get; }

    public IEnumerable<string> Names => files.Keys;

    public IReadOnlyList<ContentFile> Find(string path) => files.TryGetValue(path, out var found) ? found : [];

    /// <summary>Searches upwards from the executable, which finds both an installed game's folder and the repository's.</summary>
    static string Locate()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            string content = Path.Combine(at.FullName, "content");
            if (Directory.Exists(content)) return content;
        }
        // This folder doesn't exist, so the index stays empty.
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
