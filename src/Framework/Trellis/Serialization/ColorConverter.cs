using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Trellis.Serialization.Json;

/// <summary>Colours as objects with the members "a", "r", "g" and "b", each from 0 to 1.</summary>
public class ColorConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(Color) || objectType == typeof(Color?);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value == null)
        {
            writer.WriteNull();
            return;
        }
        var color = (Color)value;
        new JObject { ["a"] = color.A, ["r"] = color.R, ["g"] = color.G, ["b"] = color.B }.WriteTo(writer);
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return Color.Clear;
        var members = JObject.Load(reader);
        return new Color(Part("r"), Part("g"), Part("b"), Part("a"));

        float Part(string name) => members[name]?.Value<float>() ?? throw new JsonSerializationException($"A colour lacks \"{name}\".");
    }
}
