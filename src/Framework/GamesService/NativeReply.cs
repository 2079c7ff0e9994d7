using Newtonsoft.Json;

namespace Modules.General.GooglePlayGameServices;

/// <summary>Reads the native library's JSON replies.</summary>
static class NativeReply
{
    /// <summary>Null for an empty reply, and, with an error in the log, for one that is no JSON of a T.</summary>
    public static T? Read<T>(string? json)
    {
        if (string.IsNullOrEmpty(json)) return default;
        try
        {
            return JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException error)
        {
            CustomDebug.LogError($"Gpgs: unreadable reply. {error.Message}");
            return default;
        }
    }
}
