using System.Text;
using Newtonsoft.Json;

namespace Modules.Trellis.Serialization;

/// <summary>Compact JSON in UTF-8.</summary>
public class TextJsonSerializer(JsonSerializerSettings? settings = null)
    : JsonSerializerBase(settings), IStreamSerializer, IStringSerializer
{
    static readonly UTF8Encoding encoding = new(encoderShouldEmitUTF8Identifier: false);

    public virtual void Serialize(Stream stream, object? value)
    {
        using var writer = new StreamWriter(stream, encoding);
        CreateDefaultSerializer().Serialize(writer, value);
    }

    public virtual object? Deserialize(Stream stream, Type type)
    {
        using var reader = new StreamReader(stream, encoding);
        return CreateDefaultSerializer().Deserialize(reader, type);
    }

    public virtual string Serialize(object? value) => JsonConvert.SerializeObject(value, serializerSettings);

    public virtual object? Deserialize(string text, Type type) => JsonConvert.DeserializeObject(text, type, serializerSettings);
}
