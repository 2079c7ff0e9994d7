/*
 * Converts colours from and to JSON strings through Color.TryParse and ToString; null, a number or
 * unparsable text raises an error with the reader's path and line.
 */
using Newtonsoft.Json;

namespace Engine;

sealed class ColorConverter : JsonConverter<Color>
{
    public override Color ReadJson(JsonReader reader, Type type, Color existing, bool hasExisting, JsonSerializer serializer) =>
        reader.Value is string text && Color.TryParse(text, out var color) ? color
            : throw new JsonSerializationException("Expected a colour like \"#FF8800\".", reader.Path, ContentJson.LineOf(reader), 0, null);

    public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer) => writer.WriteValue(value.ToString());
}
