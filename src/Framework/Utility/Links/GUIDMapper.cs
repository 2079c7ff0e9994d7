using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Engine;
using MiniJSON;

namespace Modules.General.HelperClasses;

/// <summary>
/// Leads from an asset's identifier to its project path. The build writes the file with all of them; assets that came
/// since then, as in tests or while content is being written, are found too.
/// </summary>
public static class GUIDMapper
{
    const string FileName = "guids";

    sealed class State
    {
        public Dictionary<string, string> guidMap = [];
        public bool isParse;
        public Dictionary<string, string>? Since;
    }

    static readonly PerWorld<State> state = new(() => new State());

    /// <summary>Made from the asset's name alone, so it stays the same from build to build and on every machine.</summary>
    public static string GUIDOf(string assetName) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(assetName.Replace('\\', '/').Trim('/').ToLowerInvariant())));

    /// <summary>Empty, with a note in the log, if there is no such asset.</summary>
    public static string GUIDToAssetPath(string guid)
    {
        Parse();
        var maps = state.Value;
        if (maps.guidMap.TryGetValue(guid, out string? path)) return path;
        if (maps.Since?.TryGetValue(guid, out path) != true) (maps.Since = AllAssets()).TryGetValue(guid, out path);
        if (path == null) CustomDebug.Log($"GUIDMapper.Log can't find path for Guid : {guid}");
        return path ?? "";
    }

    /// <summary>Start-up hook: reads the file before the first link needs it.</summary>
    public static void RuntimeInitialize() => Parse();

    /// <summary>Reads the file, once.</summary>
    public static void Parse()
    {
        var maps = state.Value;
        if (maps.isParse) return;
        maps.isParse = true;
        string file = PathUtils.GetStreamingAssetsFile(FileName, null);
        long start = Stopwatch.GetTimestamp();
        if (!File.Exists(file))
        {
            CustomDebug.LogError($"GUIDMapper.Error can't find file : {file}");
            return;
        }
        // A damaged file is as good as none.
        object? parsed = JsonConvert.DeserializeObject(File.ReadAllText(file), typeof(Dictionary<string, string>));
        if (parsed is Dictionary<string, string> read) maps.guidMap = read;
        else CustomDebug.LogError($"GUIDMapper.Error can't read file : {file}");
        double taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        CustomDebug.Log($"GUIDMapper.Parse by : {taken:f10} milliseconds for {maps.guidMap.Count}");
    }

    /// <summary>Writes the file, whole or not at all. The build does this.</summary>
    public static void Write()
    {
        string file = PathUtils.GetStreamingAssetsFile(FileName, null);
        string unfinished = $"{file}.{Environment.ProcessId}";
        Directory.CreateDirectory(PathUtils.GetDataRoot);
        File.WriteAllText(unfinished, JsonConvert.SerializeObject(AllAssets()));
        File.Move(unfinished, file, overwrite: true);
    }

    static Dictionary<string, string> AllAssets()
    {
        var all = new Dictionary<string, string>();
        foreach (string name in Assets.In(""))
        {
            if (name == AssetStreaming.STREAMING_ASSETS_FOLDER + FileName) continue;
            bool isStreaming = name.StartsWith(AssetStreaming.STREAMING_ASSETS_FOLDER, StringComparison.Ordinal);
            all.Add(GUIDOf(name), $"Assets/{(isStreaming ? "" : AssetResource.RESOURCE_FOLDER)}{name}{Assets.ExtensionOf(name)}");
        }
        return all;
    }
}
