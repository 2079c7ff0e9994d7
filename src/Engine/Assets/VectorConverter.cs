using Newtonsoft.Json;

namespace Engine;

/// <summary>JSON converter for vectors (arrays of numbers) and quaternions (arrays of three Euler angles in degrees).</summary>
sealed class VectorConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type type) =>
        type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Quaternion);

    public override object ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer)
    {
        int line = ContentJson.LineOf(reader);
        float[] n = reader.TokenType == JsonToken.StartArray ? serializer.Deserialize<float[]>(reader)! : [];
        int wanted = type == typeof(Vector2) ? 2 : type == typeof(Vector4) ? 4 : 3;
        if (n.Length != wanted) throw new JsonSerializationException($"Expected {wanted} numbers in brackets.", reader.Path, line, 0, null);
        if (type == typeof(Vector2)) return new Vector2(n[0], n[1]);
        if (type == typeof(Vector3)) return new Vector3(n[0], n[1], n[2]);
        if (type == typeof(Vector4)) return new Vector4(n[0], n[1], n[2], n[3]);
        return Euler.FromAngles(n[0], n[1], n[2]);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
