using System.Collections;
using System.Globalization;
using System.Text;

namespace MiniJSON;

/// <summary>Writes any object as JSON, without a space: classes as their public fields, and none of those that are null.</summary>
public sealed class JSONSerializer
{
    static readonly Engine.PerWorld<bool> enumAsString = new(() => false);

    readonly StringBuilder builder = new();

    JSONSerializer() { }

    /// <summary>Writes enumerations by name, in the next text only.</summary>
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
            SerializeEnumAsString = false;
        }
    }

    void Write(object? value)
    {
        var culture = CultureInfo.InvariantCulture;
        if (value != null && Json.JsonConverters.TryGetValue(value.GetType(), out var converter)) value = converter.Serialize(value);
        switch (value)
        {
            case null: builder.Append("null"); break;
            case string text: WriteText(text); break;
            case bool flag: builder.Append(flag ? "true" : "false"); break;
            case IList list: WriteList(list); break;
            case IDictionary map: WriteMap(map); break;
            case char letter: WriteText(letter.ToString()); break;
            case float number: builder.Append(number.ToString("R", culture)); break;
            case double or decimal: builder.Append(Convert.ToDouble(value, culture).ToString("R", culture)); break;
            case Enum when SerializeEnumAsString: WriteText(value.ToString()!); break;
            case Enum: builder.Append(culture, $"{(int)value}"); break;
            case sbyte or byte or short or ushort or int or uint or long or ulong: builder.Append(culture, $"{value}"); break;
            case Guid id: WriteText(id.ToString()); break;
            default: WriteFields(value); break;
        }
    }

    void WriteText(string text)
    {
        builder.Append('"');
        foreach (char letter in text)
        {
            switch (letter)
            {
                case '"': builder.Append("\\\""); break;
                case '\\': builder.Append("\\\\"); break;
                case '\b': builder.Append("\\b"); break;
                case '\f': builder.Append("\\f"); break;
                case '\n': builder.Append("\\n"); break;
                case '\r': builder.Append("\\r"); break;
                case '\t': builder.Append("\\t"); break;
                case >= ' ' and <= '~': builder.Append(letter); break;
                default: builder.Append($"\\u{(int)letter:x4}"); break;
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

    void WriteMap(IDictionary map)
    {
        char before = '{';
        foreach (DictionaryEntry entry in map) WriteMember(ref before, entry.Key, entry.Value);
        builder.Append(before == '{' ? "{}" : "}");
    }

    void WriteFields(object value)
    {
        char before = '{';
        foreach (var (name, field) in JSONFields.Of(value.GetType()))
            if (field.GetValue(value) is { } member) WriteMember(ref before, name, member);
        builder.Append(before == '{' ? "{}" : "}");
    }

    void WriteMember(ref char before, object name, object? value)
    {
        builder.Append(before);
        Write(name);
        builder.Append(':');
        Write(value);
        before = ',';
    }
}
