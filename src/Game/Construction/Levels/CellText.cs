using Newtonsoft.Json;

namespace Gameplay.Construction;

/// <summary>Cells as level files write them: "x,y", with blanks between.</summary>
static class CellText
{
    public static Cell[] Read(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ReadOne)];

    static Cell ReadOne(string text)
    {
        string[] parts = text.Split(',');
        if (parts.Length == 2 && int.TryParse(parts[0], out int x) && int.TryParse(parts[1], out int y)) return new(x, y);
        throw new FormatException($"\"{text}\" is no cell; write it as \"x,y\" in whole numbers.");
    }
}

/// <summary>Base of the JSON converters that parse a value from one string, and record its line for error messages.</summary>
abstract class TextConverter<T> : JsonConverter<T>
{
    public override bool CanWrite => false;

    public override T ReadJson(JsonReader reader, Type type, T? existing, bool hasExisting, JsonSerializer serializer)
    {
        int line = (reader as IJsonLineInfo)?.LineNumber ?? 0;
        try
        {
            return Read(reader.Value as string ?? throw new FormatException("Expected a text here."), line);
        }
        catch (FormatException error)
        {
            throw new JsonSerializationException(error.Message, reader.Path, line, 0, error);
        }
    }

    public override void WriteJson(JsonWriter writer, T? value, JsonSerializer serializer) => throw new NotSupportedException();

    protected abstract T Read(string text, int line);
}
