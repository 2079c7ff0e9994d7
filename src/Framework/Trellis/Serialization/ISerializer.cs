namespace Modules.Trellis.Serialization;

public interface ISerializer;

/// <summary>Both operations close the stream.</summary>
public interface IStreamSerializer : ISerializer
{
    void Serialize(Stream stream, object? value);
    object? Deserialize(Stream stream, Type type);
}

public interface IStringSerializer : ISerializer
{
    string Serialize(object? value);
    object? Deserialize(string text, Type type);
}
