using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Trellis.Serialization.Json;

/// <summary>Vectors as objects with the members "x", "y" and, as far as they go, "z" and "w".</summary>
public class VectorConverter(bool enableVector2, bool enableVector3, bool enableVector4) : JsonConverter
{
    static readonly string[] names = ["x", "y", "z", "w"];

    /// <summary>Converts all three kinds. A converter attribute needs this constructor.</summary>
    public VectorConverter() : this(true, true, true) { }

    public bool EnableVector2 { get; set; } = enableVector2;
    public bool EnableVector3 { get; set; } = enableVector3;
    public bool EnableVector4 { get; set; } = enableVector4;

    public override bool CanConvert(Type objectType) => EnableVector2 && Is<Vector2>(objectType) || EnableVector3 && Is<Vector3>(objectType)
        || EnableVector4 && Is<Vector4>(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        float[]? parts = value switch
        {
            null => null,
            Vector2 v => [v.X, v.Y],
            Vector3 v => [v.X, v.Y, v.Z],
            Vector4 v => [v.X, v.Y, v.Z, v.W],
            _ => throw new InvalidCastException($"A {value.GetType().Name} is no vector."),
        };
        if (parts == null)
        {
            writer.WriteNull();
            return;
        }
        writer.WriteStartObject();
        for (int i = 0; i < parts.Length; i++)
        {
            writer.WritePropertyName(names[i]);
            writer.WriteValue(parts[i]);
        }
        writer.WriteEndObject();
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var members = reader.TokenType == JsonToken.Null ? null : JObject.Load(reader);
        if (Is<Vector2>(objectType)) return new Vector2(Part(0), Part(1));
        if (Is<Vector3>(objectType)) return new Vector3(Part(0), Part(1), Part(2));
        return new Vector4(Part(0), Part(1), Part(2), Part(3));

        float Part(int index) => members == null ? 0
            : members[names[index]]?.Value<float>() ?? throw new JsonSerializationException($"A vector lacks \"{names[index]}\".");
    }

    static bool Is<T>(Type type) where T : struct => type == typeof(T) || type == typeof(T?);
}
