using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Trellis.Serialization.Json;

/// <summary>Vectors as objects with the members "x", "y" and, as far as they go, "z" and "w".</summary>
public class VectorConverter(bool enableVector2, bool enableVector3, bool enableVector4) : JsonConverter
{
    static readonly Type V2 = typeof(Vector2);
    static readonly Type V3 = typeof(Vector3);
    static readonly Type V4 = typeof(Vector4);
    static readonly string[] names = ["x", "y", "z", "w"];

    /// <summary>Converts all three kinds. A converter attribute needs this constructor.</summary>
    public VectorConverter() : this(true, true, true) { }

    public bool EnableVector2 { get; set; } = enableVector2;
    public bool EnableVector3 { get; set; } = enableVector3;
    public bool EnableVector4 { get; set; } = enableVector4;

    public override bool CanConvert(Type objectType) =>
        EnableVector2 && Is(objectType, V2) || EnableVector3 && Is(objectType, V3) || EnableVector4 && Is(objectType, V4);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        float[]? components = value switch
        {
            null => null,
            Vector2 v => [v.X, v.Y],
            Vector3 v => [v.X, v.Y, v.Z],
            Vector4 v => [v.X, v.Y, v.Z, v.W],
            _ => throw new InvalidCastException($"A {value.GetType().Name} is not a vector."),
        };
        if (components == null)
        {
            writer.WriteNull();
            return;
        }
        writer.WriteStartObject();
        for (int i = 0; i < components.Length; i++)
        {
            writer.WritePropertyName(names[i]);
            writer.WriteValue(components[i]);
        }
        writer.WriteEndObject();
    }

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null && Nullable.GetUnderlyingType(objectType) != null) return null;
        var members = reader.TokenType == JsonToken.Null ? null : JObject.Load(reader);
        if (Is(objectType, V2)) return new Vector2(Component(0), Component(1));
        if (Is(objectType, V3)) return new Vector3(Component(0), Component(1), Component(2));
        return new Vector4(Component(0), Component(1), Component(2), Component(3));

        float Component(int index) => members == null ? 0
            : members[names[index]]?.Value<float>() ?? throw new JsonSerializationException($"A vector lacks \"{names[index]}\".");
    }

    static bool Is(Type type, Type vectorType) => (Nullable.GetUnderlyingType(type) ?? type) == vectorType;
}
