using Engine;

namespace Modules.General.HelperClasses;

/// <summary>Leads from an asset's identifier, which is its name, to its project path.</summary>
public static class GUIDMapper
{
    /// <summary>Nothing, with a note in the log, if there is no such asset.</summary>
    public static string GUIDToAssetPath(string guid)
    {
        if (Assets.Exists(guid)) return $"{AssetLink.RESOURCE_FOLDER}{guid}.asset";
        CustomDebug.Log($"GUIDMapper.Log can't find path for Guid : {guid}");
        return "";
    }
}
