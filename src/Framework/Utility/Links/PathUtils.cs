/*
 * Builds and takes apart paths, mostly as plain text without looking at the disk; only
 * FindPathByPattern searches folders. The functions that cut a path return an empty string when
 * there is nothing to cut at, and the asset classes rely on that to tell that a path isn't theirs.
 * Paths of streaming assets start from GetDataRoot and can then be given URL prefixes.
 */
using Engine;

namespace Modules.General.HelperClasses;

/// <summary>String functions for paths, extensions and URL prefixes.</summary>
public static class PathUtils
{
    public const string CSV_EXTENSION = "csv";
    public const string PNG_EXTENSION = "png";
    public const string CAF_EXTENSION = "caf";
    public const char CHAR_DOT = '.';
    public const string WWW_FILE_PREFIX = "file://";
    public const string WWW_JAR_PREFIX = "jar:";
    public const string FORMAT_PATH_ADDITION = "{0}{1}";
    public const string FORMAT_PATH_EXTENSION = "{0}.{1}";
    public const string FORMAT_PATH_BASHSHELL = "\"{0}\"";

    /// <summary>
    /// The values start at 1, so a default value of 0 is neither kind: FindPathByPattern then logs
    /// a warning and returns an empty string.
    /// </summary>
    public enum PathPatternType { File = 1, Directory = 2 }

    public static readonly char[] PATH_SEPARATORS = ['/', '\\'];

    /// <summary>The streaming-assets folder.</summary>
    public static string GetDataRoot => Path.Combine(Assets.Folder, "StreamingAssets");

    public static string GetStreamingAssetsFile(string fileName, string? extension)
    {
        string path = AppendPathComponent(GetDataRoot, fileName);
        return extension == null ? path : AppendPathExtension(path, extension);
    }

    public static string GetStreamingAssetsCsv(string fileName) => GetStreamingAssetsFile(fileName, CSV_EXTENSION);
    public static string GetStreamingAssetsPng(string fileName) => GetStreamingAssetsFile(fileName, PNG_EXTENSION);
    public static string GetStreamingAssetsCaf(string fileName) => GetStreamingAssetsFile(fileName, CAF_EXTENSION);

    /// <summary>
    /// Path.Combine drops the first path if the component is itself rooted, so pass a relative one.
    /// </summary>
    public static string AppendPathComponent(string path, string component) => Path.Combine(path, component);

    /// <summary>
    /// The format supplies the dot, so the extension comes without one: "a/b" and "csv" give
    /// "a/b.csv".
    /// </summary>
    public static string AppendPathExtension(string path, string extension) => string.Format(FORMAT_PATH_EXTENSION, path, extension);

    /// <summary>Empty for a path without an extension.</summary>
    public static string RemovePathExtension(string path) => UpToLast(CHAR_DOT, path);

    /// <summary>The file's name without folders and extension.</summary>
    internal static string GetName(string path) => Path.GetFileName(RemovePathExtension(path));

    /// <summary>What follows a folder in a project path; empty if the path doesn't lead through it.</summary>
    internal static string GetPathBelow(string folder, string path)
    {
        // The first match counts, and case matters. For "Resources/" in
        // "Assets/Resources/ui/icon.png" the start is 7, and the text from 17 on is "ui/icon.png".
        int start = path.IndexOf(folder, StringComparison.Ordinal);
        return start < 0 ? "" : path[(start + folder.Length)..];
    }

    /// <summary>Empty for a path without folders.</summary>
    public static string RemoveLastPathComponent(string path) => UpToLast(Path.DirectorySeparatorChar, path);

    public static string AppendWwwFilePrefix(string path) => WithPrefix(WWW_FILE_PREFIX, path);

    public static string AppendWwwJarPrefix(string path) => WithPrefix(WWW_JAR_PREFIX, path);

    public static string ShellString(string text) => string.Format(FORMAT_PATH_BASHSHELL, text);

    /// <summary>
    /// Empty parts are dropped, so doubled, leading and trailing separators vanish: "/a//b\c/"
    /// becomes a, b and c joined by the platform's separator, and a rooted path becomes relative.
    /// </summary>
    public static string ValidatePathSeparators(string path) =>
        string.Join(Path.DirectorySeparatorChar, path.Split(PATH_SEPARATORS, StringSplitOptions.RemoveEmptyEntries));

    /// <summary>
    /// The first file or folder below the content folder whose path ends with the pattern; empty if there is none. Several matches are
    /// logged.
    /// </summary>
    public static string FindPathByPattern(string pattern, PathPatternType type)
    {
        // The steps below split at the platform's separator alone, so the pattern has to be
        // brought to that form first.
        pattern = ValidatePathSeparators(pattern);
        if (pattern == "") return "";
        string name = Path.GetFileName(pattern);
        string folder = Path.GetDirectoryName(pattern) ?? "";
        var all = SearchOption.AllDirectories;
        // The search itself matches just the last name; the filter then compares the folders above
        // it. A directory is checked against the whole pattern, a file's folder against the
        // pattern without the file name. For a bare file name that rest is empty and accepts any
        // folder.
        var found = type switch
        {
            PathPatternType.Directory => Directory.EnumerateDirectories(Assets.Folder, name, all)
                .Where(path => IsDirectoryInDirectoriesPattern(new(path), pattern)),
            PathPatternType.File => Directory.EnumerateFiles(Assets.Folder, name, all)
                .Where(path => IsDirectoryInDirectoriesPattern(new(Path.GetDirectoryName(path)!), folder)),
            _ => [],
        };
        // The search is lazy, so it stops at the second match, which is enough to know that the
        // result is ambiguous.
        string[] firstTwo = [.. found.Take(2)];
        if (type is not (PathPatternType.Directory or PathPatternType.File)) CustomDebug.LogWarning("Unknown path pattern type!");
        if (firstTwo.Length > 1)
            CustomDebug.LogWarning($"Found multiple paths with pattern: {pattern}. It may leads to inconsistent results!");
        return firstTwo.FirstOrDefault() ?? "";
    }

    /// <summary>Whether the folder and those above it have the names that the pattern ends with.</summary>
    public static bool IsDirectoryInDirectoriesPattern(DirectoryInfo? directory, string pattern)
    {
        foreach (string name in pattern.Split(Path.DirectorySeparatorChar, StringSplitOptions.RemoveEmptyEntries).Reverse())
        {
            // Names are compared from the innermost folder outwards: "ui/icons" checks "icons",
            // then its parent for "ui". If the parents run out first, the null name differs and
            // the answer is false.
            if (directory?.Name != name) return false;
            directory = directory.Parent;
        }
        return true;
    }

    static string WithPrefix(string prefix, string path) =>
        path.Contains(prefix) ? path : string.Format(FORMAT_PATH_ADDITION, prefix, path);

    static string UpToLast(char separator, string path)
    {
        // The search skips the last character, so a trailing separator doesn't count: "a/b/" gives
        // "a". A separator in first place gives an empty string, as for ".txt". The length check
        // keeps the start index from going negative.
        int index = path.Length < 2 ? -1 : path.LastIndexOf(separator, path.Length - 2);
        return index > 0 ? path[..index] : "";
    }
}
