using System.Collections;
using System.Globalization;
using System.Text;

namespace MiniJSON;

/// <summary>
/// The JSON reader: into dictionaries, lists and primitives, or into the public fields of a class. It is tolerant: malformed structure
/// gives null, and a value that doesn't fit its field is dropped.
/// </summary>
sealed class JSONParser(string json)
{
    enum TOKEN { NONE, CURLY_OPEN, CURLY_CLOSE, SQUARED_OPEN, SQUARED_CLOSE, COLON, COMMA, STRING, NUMBER, TRUE, FALSE, NULL }

    const string WORD_BREAK = "{}[],:\"";
    const int EscapeDigits = 4;
    const NumberStyles FloatStyle = NumberStyles.Float | NumberStyles.AllowThousands;

    /// <summary>Each level takes stack, here and in the writer, and a stack overflow can't be caught.</summary>
    public const int MaxDepth = 512;

    int position;
    int depth;

    public static object? Parse(string json, Type type) => new JSONParser(json).ReadValue(type);

    object? ReadValue(Type type) => ReadByToken(NextToken(), type);

    object? ReadByToken(TOKEN token, Type type) => token switch
    {
        TOKEN.CURLY_OPEN or TOKEN.SQUARED_OPEN => ReadNested(token, TypeOfValues(type)),
        TOKEN.STRING => ReadString(TypeOfValues(type)),
        TOKEN.NUMBER => ReadNumber(TypeOfValues(type)),
        TOKEN.TRUE => true,
        TOKEN.FALSE => false,
        _ => null,
    };

    /// <summary>A nullable value is boxed as one of its underlying type.</summary>
    static Type TypeOfValues(Type type) => Nullable.GetUnderlyingType(type) ?? type;

    static bool Fits(object? value, Type type) =>
        value == null ? !type.IsValueType || Nullable.GetUnderlyingType(type) != null : type.IsInstanceOfType(value);

    object? ReadNested(TOKEN token, Type type)
    {
        if (depth == MaxDepth)
        {
            // As if the text ended here, which makes all enclosing values null.
            position = json.Length;
            return null;
        }
        depth++;
        object? value = token == TOKEN.CURLY_OPEN ? ReadObject(type) : ReadArray(type);
        depth--;
        return value;
    }

    object? ReadObject(Type type)
    {
        if (Json.JsonConverters.TryGetValue(type, out var converter))
        {
            object? value = ReadDictionary(typeof(Dictionary<string, object>));
            // A form without a type tag is converted by the target type.
            return value is IDictionary members ? converter.Deserialize(members) : value;
        }
        if (type == typeof(object)) return ReadDictionary(typeof(Dictionary<string, object>));
        if (type == typeof(string))
        {
            // It can't be instantiated. The object is skipped like any other value that doesn't fit.
            ReadDictionary(typeof(Dictionary<string, object>));
            return null;
        }
        return type.IsAssignableTo(typeof(IDictionary)) && type.GenericTypeArguments.Length == 2 ? ReadDictionary(type) : ReadClass(type);
    }

    object? ReadDictionary(Type type)
    {
        var result = (IDictionary)Activator.CreateInstance(type)!;
        var keyType = type.GenericTypeArguments[0];
        var valueType = type.GenericTypeArguments[1];
        position++;
        while (true)
        {
            var token = NextToken();
            if (token == TOKEN.COMMA) continue;
            if (token == TOKEN.NONE) return null;
            if (token == TOKEN.CURLY_CLOSE) break;
            if (ReadByToken(token, keyType) is not { } key || !SkipColon()) return null;
            object? value = ReadValue(valueType);
            if (!Fits(value, valueType)) continue;
            result[key.GetType() == keyType ? key : Convert.ChangeType(key, keyType, CultureInfo.InvariantCulture)] = value;
        }
        return keyType == typeof(string) && result.Contains(JSONCustomConverter.TypeTag)
            && result[JSONCustomConverter.TypeTag] is string tag
            && Json.JsonConvertersString.TryGetValue(tag, out var converter) ? converter.Deserialize(result) : result;
    }

    object? ReadClass(Type type)
    {
        object result = Activator.CreateInstance(type)!;
        position++;
        while (true)
        {
            var token = NextToken();
            if (token == TOKEN.COMMA) continue;
            if (token == TOKEN.CURLY_CLOSE) return result;
            if (token != TOKEN.STRING) return null;
            string name = ReadText();
            if (!SkipColon()) return null;
            var field = JSONFields.Of(type).GetValueOrDefault(name);
            object? value = ReadValue(field?.FieldType ?? typeof(object));
            if (field != null && value != null
                && (value.GetType() == TypeOfValues(field.FieldType) || field.FieldType == typeof(object)))
                field.SetValue(result, value);
        }
    }

    object? ReadArray(Type type)
    {
        var elementType = type.IsGenericType ? type.GenericTypeArguments[0] : type.GetElementType() ?? typeof(object);
        var elements = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(elementType))!;
        position++;
        while (true)
        {
            var token = NextToken();
            if (token == TOKEN.COMMA) continue;
            if (token == TOKEN.SQUARED_CLOSE) break;
            if (token is TOKEN.NONE or TOKEN.COLON or TOKEN.CURLY_CLOSE) return null;
            object? element = ReadByToken(token, elementType);
            if (Fits(element, elementType)) elements.Add(element);
        }
        if (type.IsGenericType) return elements;
        var array = Array.CreateInstance(elementType, elements.Count);
        elements.CopyTo(array, 0);
        return array;
    }

    object ReadString(Type type)
    {
        string text = ReadText();
        if (type == typeof(char) && text.Length == 1) return text[0];
        return type.IsEnum ? Enum.Parse(type, text) : type == typeof(Guid) ? Guid.Parse(text) : text;
    }

    string ReadText()
    {
        var text = new StringBuilder();
        for (position++; position < json.Length && json[position] != '"'; position++)
        {
            if (json[position] != '\\') text.Append(json[position]);
            else if (++position < json.Length) AppendEscaped(text);
        }
        position++;
        return text.ToString();
    }

    void AppendEscaped(StringBuilder text)
    {
        switch (json[position])
        {
            case '"' or '\\' or '/': text.Append(json[position]); break;
            case 'b': text.Append('\b'); break;
            case 'f': text.Append('\f'); break;
            case 'n': text.Append('\n'); break;
            case 'r': text.Append('\r'); break;
            case 't': text.Append('\t'); break;
            case 'u' when position + EscapeDigits < json.Length && ushort.TryParse(json.AsSpan(position + 1, EscapeDigits),
                NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code):
                text.Append((char)code);
                position += EscapeDigits;
                break;
        }
    }

    object ReadNumber(Type type)
    {
        string text = ReadWord();
        var culture = CultureInfo.InvariantCulture;
        if (type.IsEnum) return Enum.ToObject(type, int.TryParse(text, culture, out int value) ? value : 0);
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => int.TryParse(text, culture, out int number) ? number : 0,
            TypeCode.UInt32 => uint.TryParse(text, culture, out uint number) ? number : 0u,
            TypeCode.Int64 => long.TryParse(text, culture, out long number) ? number : 0L,
            TypeCode.UInt64 => ulong.TryParse(text, culture, out ulong number) ? number : 0ul,
            TypeCode.Int16 => short.TryParse(text, culture, out short number) ? number : (short)0,
            TypeCode.UInt16 => ushort.TryParse(text, culture, out ushort number) ? number : (ushort)0,
            TypeCode.Byte => byte.TryParse(text, culture, out byte number) ? number : (byte)0,
            TypeCode.SByte => sbyte.TryParse(text, culture, out sbyte number) ? number : (sbyte)0,
            TypeCode.Double => double.TryParse(text, FloatStyle, culture, out double number) ? number : 0d,
            TypeCode.Decimal => decimal.TryParse(text, FloatStyle, culture, out decimal number) ? number : 0m,
            TypeCode.Single => ReadFloat(),
            _ => ReadAny(),
        };

        // The narrowest type that holds the number.
        object ReadAny()
        {
            if (int.TryParse(text, culture, out int small)) return small;
            if (long.TryParse(text, culture, out long large)) return large;
            if (text.Contains('.') && !text.Contains('E', StringComparison.OrdinalIgnoreCase)) return ReadFloat();
            return double.TryParse(text, FloatStyle, culture, out double number) ? number : 0;
        }

        object ReadFloat() => float.TryParse(text, FloatStyle, culture, out float number) ? number : 0f;
    }

    bool SkipColon()
    {
        if (NextToken() != TOKEN.COLON) return false;
        position++;
        return true;
    }

    /// <summary>The next token. Only closing brackets, commas and words are consumed; other tokens are left to their readers.</summary>
    TOKEN NextToken()
    {
        while (position < json.Length && char.IsWhiteSpace(json[position])) position++;
        if (position >= json.Length) return TOKEN.NONE;
        switch (json[position])
        {
            case '{': return TOKEN.CURLY_OPEN;
            case '[': return TOKEN.SQUARED_OPEN;
            case ':': return TOKEN.COLON;
            case '"': return TOKEN.STRING;
            case '-' or >= '0' and <= '9': return TOKEN.NUMBER;
            case '}': position++; return TOKEN.CURLY_CLOSE;
            case ']': position++; return TOKEN.SQUARED_CLOSE;
            case ',': position++; return TOKEN.COMMA;
        }
        return ReadWord() switch { "true" => TOKEN.TRUE, "false" => TOKEN.FALSE, "null" => TOKEN.NULL, _ => TOKEN.NONE };
    }

    string ReadWord()
    {
        int start = position;
        while (position < json.Length && !char.IsWhiteSpace(json[position]) && !WORD_BREAK.Contains(json[position])) position++;
        return json[start..position];
    }
}
