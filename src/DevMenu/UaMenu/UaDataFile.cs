using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace UaMenu.V2;

/// <summary>The UA menu's saved file: the application's version, then an entry for each widget id.</summary>
static class UaDataFile
{
    /// <summary>The entries; none if the file is missing, empty or of another version. Null if it can't be read as a JSON object.</summary>
    public static JObject? Read(string path)
    {
        try
        {
            string text = File.Exists(path) ? File.ReadAllText(path) : "";
            if (text.Length == 0) return [];
            // Without this, a text value that looks like a date would come back reformatted.
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            var data = JObject.Load(reader);
            return data[DevContent.UaDataVersionKey] is { } version && version.ToString() != BuildInfoModel.AppVersion ? [] : data;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Replaces the file. Stored entries with other ids are kept, since the menus of all rooms share it.</summary>
    public static void Write(string path, JObject entries)
    {
        var data = new JObject { [DevContent.UaDataVersionKey] = BuildInfoModel.AppVersion };
        foreach (var entry in entries.Properties().Concat(Read(path)?.Properties() ?? [])) data.TryAdd(entry.Name, entry.Value);
        string temporary = path + ".new";
        File.WriteAllText(temporary, data.ToString(Formatting.Indented));
        File.Move(temporary, path, overwrite: true);
    }

    /// <summary>Converts a stored value. Throws if it is of another type, or if a number in it is not finite.</summary>
    public static object? ReadValue(JToken token, Type type, JsonSerializer serializer)
    {
        object? value = token.ToObject(type, serializer);
        var numbers = value switch
        {
            float number => new Vector4(number),
            Vector2 vector => new Vector4(vector, 0, 0),
            Vector3 vector => new Vector4(vector, 0),
            Color color => color,
            _ => Vector4.Zero,
        };
        return float.IsFinite(Vector4.Sum(numbers)) ? value : throw new JsonSerializationException($"\"{token.Path}\" is not finite.");
    }
}
