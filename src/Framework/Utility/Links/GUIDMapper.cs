using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Engine;
using MiniJSON;

namespace Modules.General.HelperClasses;

/// <summary>
/// The map from asset GUID to project path, read from a file that the build writes. Assets added since the build, as in tests or while
/// content is being written, are found too.
/// </summary>
public static class GUIDMapper
{
    const string FileName = "guids";

    sealed class State
    {
        public Dictionary<string, string> guidMap = [];
        public bool isParse;

        /// <summary>The assets as last scanned, for GUIDs that the file lacks.</summary>
        public Dictionary<string, string> scannedMap = [];
    }

    static readonly PerWorld<State> state = new(() => new State());

    /// <summary>The GUID of an asset: a hash of its name, so it is the same in every build and on every machine.</summary>
    public static string GUIDOf(string assetName) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(assetName.Replace('\\', '/').Trim('/').ToLowerInvariant())));

    /// <summary>The project path; empty, and logged, for an unknown GUID.</summary>
    public static string GUIDToAssetPath(string guid)
    {
        Parse();
        var maps = state.Value;
        if (maps.guidMap.TryGetValue(guid, out string? path)) return path;
        if (!maps.scannedMap.ContainsKey(guid)) maps.scannedMap = ScanAssets();
        if (maps.scannedMap.TryGetValue(guid, out path)) return path;
        CustomDebug.Log($"GUIDMapper.Log can't find path for Guid : {guid}");
        return "";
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
        // A damaged file counts as missing.
        object? parsed = JsonConvert.DeserializeObject(File.ReadAllText(file), typeof(Dictionary<string, string>));
        if (parsed is Dictionary<string, string> read) maps.guidMap = read;
        else CustomDebug.LogError($"GUIDMapper.Error can't read file : {file}");
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        CustomDebug.Log($"GUIDMapper.Parse by : {milliseconds:f10} milliseconds for {maps.guidMap.Count}");
    }

    /// <summary>Writes the file atomically. The content build calls it.</summary>
    public static void Write()
    {
        string file = PathUtils.GetStreamingAssetsFile(FileName, null);
        string temporary = $"{file}.{Environment.ProcessId}";
        Directory.CreateDirectory(PathUtils.GetDataRoot);
        File.WriteAllText(temporary, JsonConvert.SerializeObject(ScanAssets()));
        File.Move(temporary, file, overwrite: true);
    }

    static Dictionary<string, string> ScanAssets()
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
