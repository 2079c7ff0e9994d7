using Newtonsoft.Json;
using Newtonsoft.Json.Bson;

namespace Modules.Trellis.Serialization;

/// <summary>Binary JSON; as text, in Base64.</summary>
public class BinaryJsonSerializer(JsonSerializerSettings? settings = null)
    : JsonSerializerBase(settings), IStreamSerializer, IStringSerializer
{
    public virtual void Serialize(Stream stream, object? value)
    {
        using var writer = new BsonDataWriter(stream);
        CreateDefaultSerializer().Serialize(writer, value);
    }

    public virtual object? Deserialize(Stream stream, Type type)
    {
        using var reader = new BsonDataReader(stream);
        return CreateDefaultSerializer().Deserialize(reader, type);
    }

    public virtual string Serialize(object? value)
    {
        var buffer = new MemoryStream();
        Serialize(buffer, value);
        return Convert.ToBase64String(buffer.ToArray());
    }

    public virtual object? Deserialize(string text, Type type) => Deserialize(new MemoryStream(Convert.FromBase64String(text)), type);
}
