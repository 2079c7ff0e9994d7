using System.Collections;
using System.Globalization;
using System.Text;

namespace MiniJSON;

/// <summary>
/// Reads one JSON text: into dictionaries, lists and plain values, or into the public fields of a class. It doesn't
/// complain: what is broken becomes null, and a value that doesn't fit its field is left out.
/// </summary>
sealed class JSONParser(string json)
{
    enum Token { None, CurlyOpen, CurlyClose, SquaredOpen, SquaredClose, Colon, Comma, String, Number, True, False, Null }

    const string WordBreak = "{}[],:\"";
    const NumberStyles FloatStyle = NumberStyles.Float | NumberStyles.AllowThousands;

    /// <summary>Each level takes stack, and a stack overflow can't be caught.</summary>
    const int MaxDepth = 512;

    int at, depth;

    public static object? Parse(string json, Type type) => new JSONParser(json).ReadValue(type);

    object? ReadValue(Type type) => ReadByToken(NextToken(), type);

    object? ReadByToken(Token token, Type type) => token switch
    {
        Token.CurlyOpen or Token.SquaredOpen => ReadNested(token, type),
        Token.String => ReadString(type),
        Token.Number => ReadNumber(type),
        Token.True => true,
        Token.False => false,
        _ => null,
    };

    object? ReadNested(Token token, Type type)
    {
        if (depth == MaxDepth)
        {
            // As if the text ended here, which makes all enclosing values null.
            at = json.Length;
            return null;
        }
        depth++;
        object? value = token == Token.CurlyOpen ? ReadObject(type) : ReadArray(type);
        depth--;
        return value;
    }

    object? ReadObject(Type type)
    {
        if (Json.JsonConverters.TryGetValue(type, out var converter))
        {
            object? value = ReadDictionary(typeof(Dictionary<string, object>));
            // Without a tag of its own the target tells what it is.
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
        at++;
        while (true)
        {
            var token = NextToken();
            if (token == Token.Comma) continue;
            if (token == Token.None) return null;
            if (token == Token.CurlyClose) break;
            if (ReadByToken(token, keyType) is not { } key || !SkipColon()) return null;
            object? value = ReadValue(valueType);
            if (value == null && valueType.IsValueType || value != null && !valueType.IsInstanceOfType(value)) continue;
            result[key.GetType() == keyType ? key : Convert.ChangeType(key, keyType, CultureInfo.InvariantCulture)] = value;
        }
        return keyType == typeof(string) && result.Contains(JSONCustomConverter.TypeTag)
            && result[JSONCustomConverter.TypeTag] is string tag
            && Json.JsonConvertersString.TryGetValue(tag, out var converter) ? converter.Deserialize(result) : result;
    }

    object? ReadClass(Type type)
    {
        object result = Activator.CreateInstance(type)!;
        at++;
        while (true)
        {
            var token = NextToken();
            if (token == Token.Comma) continue;
            if (token == Token.CurlyClose) return result;
            if (token != Token.String) return null;
            string name = ReadText();
            if (!SkipColon()) return null;
            var field = JSONFields.Of(type).GetValueOrDefault(name);
            object? value = ReadValue(field?.FieldType ?? typeof(object));
            if (field != null && value != null && (value.GetType() == field.FieldType || field.FieldType == typeof(object)))
                field.SetValue(result, value);
        }
    }

    object? ReadArray(Type type)
    {
        var elementType = type.IsGenericType ? type.GenericTypeArguments[0] : type.GetElementType() ?? typeof(object);
        var elements = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(elementType))!;
        at++;
        while (true)
        {
            var token = NextToken();
            if (token == Token.Comma) continue;
            if (token == Token.SquaredClose) break;
            if (token is Token.None or Token.Colon or Token.CurlyClose) return null;
            object? element = ReadByToken(token, elementType);
            if (element == null ? !elementType.IsValueType : elementType.IsInstanceOfType(element)) elements.Add(element);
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
        for (at++; at < json.Length && json[at] != '"'; at++)
        {
            if (json[at] != '\\') text.Append(json[at]);
            else if (++at < json.Length) AppendEscaped(text);
        }
        at++;
        return text.ToString();
    }

    void AppendEscaped(StringBuilder text)
    {
        switch (json[at])
        {
            case '"' or '\\' or '/': text.Append(json[at]); break;
            case 'b': text.Append('\b'); break;
            case 'f': text.Append('\f'); break;
            case 'n': text.Append('\n'); break;
            case 'r': text.Append('\r'); break;
            case 't': text.Append('\t'); break;
            case 'u' when at + 4 < json.Length
                && ushort.TryParse(json.AsSpan(at + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code):
                text.Append((char)code);
                at += 4;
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

        // The smallest kind that holds the number.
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
        if (NextToken() != Token.Colon) return false;
        at++;
        return true;
    }

    /// <summary>Tells what comes. Only closing brackets, commas and words are taken; the rest is read by who needs it.</summary>
    Token NextToken()
    {
        while (at < json.Length && char.IsWhiteSpace(json[at])) at++;
        if (at >= json.Length) return Token.None;
        switch (json[at])
        {
            case '{': return Token.CurlyOpen;
            case '[': return Token.SquaredOpen;
            case ':': return Token.Colon;
            case '"': return Token.String;
            case '-' or >= '0' and <= '9': return Token.Number;
            case '}': at++; return Token.CurlyClose;
            case ']': at++; return Token.SquaredClose;
            case ',': at++; return Token.Comma;
        }
        return ReadWord() switch { "true" => Token.True, "false" => Token.False, "null" => Token.Null, _ => Token.None };
    }

    string ReadWord()
    {
        int start = at;
        while (at < json.Length && !char.IsWhiteSpace(json[at]) && !WordBreak.Contains(json[at])) at++;
        return json[start..at];
    }
}
