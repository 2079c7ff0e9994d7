using Engine;
using MiniJSON;

namespace Modules.General.HelperClasses;

/// <summary>Leads from an asset's identifier to its project path, by the file "guids" of the streaming folder.</summary>
public static class GUIDMapper
{
    static readonly PerWorld<Dictionary<string, string>> guidMap = new(Parse);

    /// <summary>Nothing, with a note in the log, for an identifier that isn't in the file.</summary>
    public static string GUIDToAssetPath(string guid)
    {
        if (guidMap.Value.TryGetValue(guid, out string? path)) return path;
        CustomDebug.Log($"GUIDMapper.Log can't find path for Guid : {guid}");
        return "";
    }

    static Dictionary<string, string> Parse()
    {
        string path = PathUtils.GetStreamingAssetsFile("guids", null);
        if (File.Exists(path)) return Json.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [];
        CustomDebug.LogError($"GUIDMapper.Error can't find file : {path}");
        return [];
    }
}
