using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// Links name assets by identifiers, which follow from the assets' paths. The file "guids" in the streaming folder
/// leads from them to project paths; it is made anew whenever the assets have changed.
/// </summary>
public static class AssetIds
{
    const string resources = "Assets/Resources/", template = ".template";

    static readonly PerWorld<string> folder = new(() => Write(System.IO.Path.Combine(AppContext.BaseDirectory, "StreamingAssets")));

    /// <summary>Files that game code opens by their full names.</summary>
    public static string StreamingFolder => folder.Value;

    /// <summary>32 hexadecimal digits.</summary>
    public static string Of(string path) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(path.Replace('\\', '/').Trim('/').ToLowerInvariant())), 0, 16);

    static string Write(string folder)
    {
        var paths = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (string name in Assets.In("")) paths[Of(name)] = resources + name + (Assets.FilesOf(name) is [var first, ..] ? first.Extension : template);
        string text = JsonConvert.SerializeObject(paths, Formatting.Indented), file = System.IO.Path.Combine(folder, "guids");
        try
        {
            if (File.Exists(file) && File.ReadAllText(file) == text) return folder;
            Directory.CreateDirectory(folder);
            string fresh = $"{file}.{Environment.ProcessId}";
            File.WriteAllText(fresh, text);
            File.Move(fresh, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The list of assets can't be written, so links may fail: {error.Message}");
        }
        return folder;
    }
}
