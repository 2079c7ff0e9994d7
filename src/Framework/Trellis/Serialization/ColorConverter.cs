using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Trellis.Serialization.Json;

/// <summary>
/// Colours as objects with the members "a", "r", "g" and "b": from 0 to 1 for a <see cref="Color"/>, bytes for a <see cref="Color32"/>.
/// </summary>
public class ColorConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(Color) || objectType == typeof(Color?) || IsBytes(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        JToken token = value switch
        {
            null => JValue.CreateNull(),
            Color color => new JObject { ["a"] = color.A, ["r"] = color.R, ["g"] = color.G, ["b"] = color.B },
            Color32 color => new JObject { ["a"] = color.A, ["r"] = color.R, ["g"] = color.G, ["b"] = color.B },
            _ => throw new InvalidCastException($"A {value.GetType().Name} is not a colour."),
        };
        token.WriteTo(writer);
    }

    /// <summary>A JSON null gives the colour of zeros, or null if the type allows it.</summary>
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null && Nullable.GetUnderlyingType(objectType) != null) return null;
        var members = reader.TokenType == JsonToken.Null ? null : JObject.Load(reader);
        if (IsBytes(objectType)) return new Color32(Channel<byte>("r"), Channel<byte>("g"), Channel<byte>("b"), Channel<byte>("a"));
        return new Color(Channel<float>("r"), Channel<float>("g"), Channel<float>("b"), Channel<float>("a"));

        T Channel<T>(string name) where T : struct => members == null ? default
            : members[name]?.Value<T>() ?? throw new JsonSerializationException($"A colour lacks \"{name}\".");
    }

    static bool IsBytes(Type type) => type == typeof(Color32) || type == typeof(Color32?);
}
