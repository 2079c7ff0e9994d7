using System.Globalization;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// The save file format: a JSON object with a checksum and one section per value type. To edit a save by hand, delete the line
/// with the checksum; a complete file is accepted without one.
/// </summary>
static class PreferenceFormat
{
    const string ChecksumMember = "Checksum";

    static readonly PreferenceKind[] sections = [PreferenceKind.Int, PreferenceKind.Float, PreferenceKind.Text];

    public static string Serialize(ReadOnlySpan<KeyValuePair<string, PreferenceValue>> values)
    {
        var text = new StringWriter(CultureInfo.InvariantCulture) { NewLine = "\n" };
        using var writer = new JsonTextWriter(text) { Formatting = Formatting.Indented, FloatFormatHandling = FloatFormatHandling.Symbol };
        writer.WriteStartObject();
        foreach (var kind in sections)
        {
            writer.WritePropertyName(kind.ToString());
            writer.WriteStartObject();
            foreach (var (key, value) in values)
            {
                if (value.Kind != kind) continue;
                writer.WritePropertyName(key);
                if (kind == PreferenceKind.Int) writer.WriteValue(value.Bits);
                else if (kind == PreferenceKind.Float) writer.WriteValue(BitConverter.Int32BitsToSingle(value.Bits));
                else writer.WriteValue(value.Text);
            }
            writer.WriteEndObject();
        }
        writer.WriteEndObject();
        // The checksum comes first, so that the file is still JSON without its line.
        var rest = text.ToString().AsSpan(1);
        return $"{{\n  \"{ChecksumMember}\": \"{ChecksumOf(rest)}\",{rest}";
    }

    /// <summary>Throws <see cref="JsonException"/> for a damaged file. A value that doesn't fit its section is left out.</summary>
    public static Dictionary<string, PreferenceValue> Parse(string text)
    {
        var values = new Dictionary<string, PreferenceValue>(StringComparer.Ordinal);
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        bool hasSection = false;
        // File systems leave zeros where they lost a block, and the reader would take them for part of a name.
        Expect(!text.Contains('\0') && Next(reader) == JsonToken.StartObject);
        while (Next(reader) == JsonToken.PropertyName)
        {
            string member = (string)reader.Value!;
            if (member == ChecksumMember)
            {
                // Tools that copy or sync text may change its line ends. Those inside of values are escaped.
                string rest = text[(text.IndexOf(',') + 1)..].Replace("\r\n", "\n");
                if (reader.ReadAsString() == ChecksumOf(rest)) continue;
                throw new JsonException($"Its checksum is wrong. (To edit a save, delete the line \"{ChecksumMember}\".)");
            }
            var kind = Array.Find(sections, section => section.ToString() == member);
            Expect(kind != PreferenceKind.None && Next(reader) == JsonToken.StartObject);
            ReadSection(reader, kind, values);
            hasSection = true;
        }
        Expect(hasSection && reader.TokenType == JsonToken.EndObject && !reader.Read());
        return values;
    }

    static void ReadSection(JsonReader reader, PreferenceKind kind, Dictionary<string, PreferenceValue> values)
    {
        while (Next(reader) == JsonToken.PropertyName)
        {
            string key = (string)reader.Value!;
            Expect(Next(reader) is not (JsonToken.StartObject or JsonToken.StartArray));
            PreferenceValue value = (kind, reader.Value) switch
            {
                (PreferenceKind.Int, long number and >= int.MinValue and <= int.MaxValue) => new(kind, (int)number, null),
                (PreferenceKind.Float, long number) => new(kind, BitConverter.SingleToInt32Bits(number), null),
                (PreferenceKind.Float, double number) when !double.IsNaN(number) =>
                    new(kind, BitConverter.SingleToInt32Bits((float)number), null),
                (PreferenceKind.Text, string text) => new(kind, 0, text),
                _ => default,
            };
            if (value.Kind == kind) values[key] = value;
            else Log.Warning($"The saved value \"{key}\" is dropped: {reader.Value ?? "null"} is no {kind}.");
        }
        Expect(reader.TokenType == JsonToken.EndObject);
    }

    static JsonToken Next(JsonReader reader)
    {
        Expect(reader.Read());
        return reader.TokenType;
    }

    static void Expect(bool isFine)
    {
        if (!isFine) throw new JsonException("It ends too early or is no save file.");
    }

    /// <summary>FNV-1a of the code points, which are what UTF-8 preserves. It detects damage, not cheating.</summary>
    static string ChecksumOf(ReadOnlySpan<char> text)
    {
        const ulong offsetBasis = 14695981039346656037, prime = 1099511628211;
        ulong hash = offsetBasis;
        foreach (var rune in text.EnumerateRunes()) hash = (hash ^ (uint)rune.Value) * prime;
        return hash.ToString("x16", CultureInfo.InvariantCulture);
    }
}
