using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Reads and writes gradients in content files, as a list of keys: <c>[[0, "#FF8800"], [1, "#FFFFFF"]]</c>.</summary>
sealed class GradientConverter : JsonConverter<Gradient>
{
    public override Gradient? ReadJson(JsonReader reader, Type type, Gradient? existing, bool hasExisting, JsonSerializer serializer)
    {
        var token = JToken.Load(reader);
        if (token.Type == JTokenType.Null) return null;
        return token is JArray { Count: > 0 } keys ? new([.. keys.Select(ReadKey)]) : throw Malformed(token);
    }

    public override void WriteJson(JsonWriter writer, Gradient? gradient, JsonSerializer serializer)
    {
        if (gradient == null) writer.WriteNull();
        else new JArray(gradient.Keys.Select(key => new JArray(key.At, key.Color.ToString()))).WriteTo(writer);
    }

    static (float At, Color Color) ReadKey(JToken token) =>
        token is JArray and [{ Type: JTokenType.Float or JTokenType.Integer } at, { Type: JTokenType.String } text]
            && Color.TryParse((string)text!, out var color) ? ((float)at, color) : throw Malformed(token);

    static JsonSerializationException Malformed(JToken token) =>
        new("A gradient is a list of keys such as [[0, \"#FF8800\"], [1, \"#FFFFFF\"]].", token.Path, ContentJson.LineOf(token), 0, null);
}
