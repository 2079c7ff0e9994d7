using Modules.Trellis.Serialization;
using Newtonsoft.Json;

namespace Modules.AbTest;

public static class AbTestServiceUtils
{
    /// <summary>Makes a name safe for a path: all but ASCII letters, digits, "_" and "-" becomes "_".</summary>
    public static string FormatProjectName(string name) =>
        string.Concat(name.Select(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-' ? letter : '_'));

    public static bool IsValidProjectName(string name) => name.Equals(FormatProjectName(name), StringComparison.OrdinalIgnoreCase);

    /// <summary>An object or a list replaces a member's value instead of being merged into it.</summary>
    public static JsonSerializerSettings CreateDefaultJsonSerializerSettings() =>
        new() { ObjectCreationHandling = ObjectCreationHandling.Replace };

    /// <summary>The default settings, and colours.</summary>
    public static JsonSerializerSettings CreateAdvancedJsonSerializerSettings() => JsonSerializerBase.CreateDefaultSettings();

    public static JsonSerializer CreateDefaultJsonSerializer(JsonSerializerSettings? settings = null) =>
        JsonSerializer.Create(settings ?? CreateDefaultJsonSerializerSettings());
}
