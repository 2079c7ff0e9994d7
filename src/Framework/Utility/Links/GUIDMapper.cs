using Engine;
using MiniJSON;

namespace Modules.General.HelperClasses;

/// <summary>
/// Leads from an asset's identifier to its place. The name of an asset is its identifier; the file "guids" below
/// "StreamingAssets" may give places to others, such as names that are gone.
/// </summary>
public static class GUIDMapper
{
    static readonly PerWorld<Dictionary<string, string>?> guidMap = new(() => null);

    /// <summary>Nothing, with a note in the log, for an identifier that nobody knows.</summary>
    public static string GUIDToAssetPath(string guid)
    {
        if (guid == "") return "";
        if (Assets.Exists(guid)) return $"{AssetLink.RESOURCE_FOLDER}{guid}.asset";
        if ((guidMap.Value ??= Parse()).TryGetValue(guid, out string? path)) return path;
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
