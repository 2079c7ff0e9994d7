/*
 * Turns an object graph into JSON text by recursion. Serialize makes one instance per call, which
 * holds the text so far and the nesting depth. Write picks the form by runtime type; lists,
 * dictionaries and other objects go through WriteNested, whose helpers call Write again for their
 * parts. The choice between names and numbers for enumerations lives outside the instance, so it
 * has to be set before the call that needs it.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace MiniJSON;

/// <summary>The JSON writer. It writes no white space, and a class as its public fields that aren't null.</summary>
public sealed class JSONSerializer
{
    static readonly Engine.PerWorld<bool> enumAsString = new(() => false);

    readonly StringBuilder builder = new();
    int depth;

    JSONSerializer() { }

    /// <summary>Writes enumerations by name. Every write resets it.</summary>
    public static bool SerializeEnumAsString { get => enumAsString.Value; set => enumAsString.Value = value; }

    public static string Serialize(object? value)
    {
        try
        {
            var serializer = new JSONSerializer();
            serializer.Write(value);
            return serializer.builder.ToString();
        }
        finally
        {
            // In a finally block, so that a write that throws doesn't leave names switched on for
            // the next one.
            SerializeEnumAsString = false;
        }
    }

    void Write(object? value)
    {
        var culture = CultureInfo.InvariantCulture;
        // The lookup takes the exact runtime type, so a subclass of a registered type isn't
        // converted. The converter's result replaces the value and is then written by its own type
        // below.
        if (value != null && Json.JsonConverters.TryGetValue(value.GetType(), out var converter)) value = converter.Serialize(value);
        switch (value)
        {
            case null: builder.Append("null"); break;
            case string text: WriteString(text); break;
            case bool flag: builder.Append(flag ? "true" : "false"); break;
            case char character: WriteString(character.ToString()); break;
            // A float isn't widened to double first, because that would expose its rounding: 0.1f
            // would come out as 0.10000000149011612.
            case float number: builder.Append(number.ToString("R", culture)); break;
            case double or decimal: builder.Append(Convert.ToDouble(value, culture).ToString("R", culture)); break;
            case Enum when SerializeEnumAsString: WriteString(value.ToString()!); break;
            case Enum: builder.Append(culture, $"{(int)value}"); break;
            case sbyte or byte or short or ushort or int or uint or long or ulong: builder.Append(culture, $"{value}"); break;
            case Guid id: WriteString(id.ToString()); break;
            default: WriteNested(value); break;
        }
    }

    void WriteNested(object value)
    {
        // Depth counts the containers now open. The limit is the parser's, and it also ends the
        // recursion for an object that contains itself.
        if (depth == JSONParser.MaxDepth)
            throw new InvalidOperationException($"A {value.GetType().Name} is nested too deeply to be read back. It may contain itself.");
        depth++;
        if (value is IList list) WriteList(list);
        else if (value is IDictionary dictionary) WriteDictionary(dictionary);
        else WriteFields(value);
        depth--;
    }

    void WriteString(string text)
    {
        builder.Append('"');
        foreach (char character in text)
        {
            switch (character)
            {
                case '"': builder.Append("\\\""); break;
                case '\\': builder.Append("\\\\"); break;
                case '\b': builder.Append("\\b"); break;
                case '\f': builder.Append("\\f"); break;
                case '\n': builder.Append("\\n"); break;
                case '\r': builder.Append("\\r"); break;
                case '\t': builder.Append("\\t"); break;
                case >= ' ' and <= '~': builder.Append(character); break;
                default: builder.Append($"\\u{(int)character:x4}"); break;
            }
        }
        builder.Append('"');
    }

    void WriteList(IList list)
    {
        builder.Append('[');
        for (int i = 0; i < list.Count; i++)
        {
            if (i > 0) builder.Append(',');
            Write(list[i]);
        }
        builder.Append(']');
    }

    void WriteDictionary(IDictionary dictionary)
    {
        char prefix = '{';
        foreach (DictionaryEntry entry in dictionary) WriteMember(ref prefix, entry.Key, entry.Value);
        // WriteMember turns the prefix into a comma, so a prefix that is still a brace means an
        // empty dictionary, whose opening brace is also due.
        builder.Append(prefix == '{' ? "{}" : "}");
    }

    void WriteFields(object value)
    {
        char prefix = '{';
        foreach (var (name, field) in JSONFields.Of(value.GetType()))
            if (field.GetValue(value) is { } member) WriteMember(ref prefix, name, member);
        builder.Append(prefix == '{' ? "{}" : "}");
    }

    void WriteMember(ref char prefix, object name, object? value)
    {
        builder.Append(prefix);
        Write(name);
        builder.Append(':');
        Write(value);
        prefix = ',';
    }
}
