using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// The file of a save folder. It is written whole beside the old one and then takes its place, so that at any moment a
/// good one is there; the one before is kept in case the disk damages it.
/// </summary>
sealed class PreferenceFile(string folder)
{
    readonly string current = Path.Combine(folder, "preferences.json"), previous = Path.Combine(folder, "preferences.previous.json"),
        next = Path.Combine(folder, "preferences.next.json");

    bool hasComplained;

    public string Folder => folder;

    public Dictionary<string, PreferenceValue> Read()
    {
        foreach (string file in new[] { current, previous })
        {
            if (!File.Exists(file)) continue;
            try
            {
                var values = Read(file);
                if (file == previous) Log.Warning("The saved game was damaged. The last good one is used; what came after it is lost.");
                return values;
            }
            catch (Exception error)
            {
                Log.Warning($"\"{file}\" can't be read: {error.Message}");
                // Set aside, so that the next save doesn't put the damaged file in place of the good one.
                if (file == current) TryMove(current, current + ".damaged");
            }
        }
        return [];
    }

    /// <summary>False if it failed. That is said once; the game goes on without.</summary>
    public bool Write(ReadOnlySpan<KeyValuePair<string, PreferenceValue>> values)
    {
        try
        {
            Directory.CreateDirectory(folder);
            using (var stream = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                using (var writer = new JsonTextWriter(new StreamWriter(stream, new UTF8Encoding(false), 1 << 16, leaveOpen: true)))
                    Write(writer, values);
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(current)) File.Replace(next, current, previous);
            else File.Move(next, current);
            return true;
        }
        catch (Exception error)
        {
            if (!hasComplained) Log.Warning($"The game can't be saved: {error.Message}");
            hasComplained = true;
            return false;
        }
    }

    static void Write(JsonTextWriter writer, ReadOnlySpan<KeyValuePair<string, PreferenceValue>> values)
    {
        writer.Formatting = Formatting.Indented;
        writer.FloatFormatHandling = FloatFormatHandling.Symbol;
        writer.WriteStartObject();
        foreach (var kind in new[] { PreferenceKind.Int, PreferenceKind.Float, PreferenceKind.Text })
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
    }

    static Dictionary<string, PreferenceValue> Read(string file)
    {
        var values = new Dictionary<string, PreferenceValue>(StringComparer.Ordinal);
        using var reader = new JsonTextReader(new StreamReader(file)) { DateParseHandling = DateParseHandling.None };
        Expect(reader.Read() && reader.TokenType == JsonToken.StartObject);
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var kind = Enum.Parse<PreferenceKind>((string)reader.Value!);
            Expect(reader.Read() && reader.TokenType == JsonToken.StartObject);
            while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
            {
                string key = (string)reader.Value!;
                values[key] = kind switch
                {
                    PreferenceKind.Int => new(kind, reader.ReadAsInt32()!.Value, null),
                    PreferenceKind.Float => new(kind, BitConverter.SingleToInt32Bits((float)reader.ReadAsDouble()!.Value), null),
                    _ => new(kind, 0, reader.ReadAsString()!),
                };
            }
            Expect(reader.TokenType == JsonToken.EndObject);
        }
        Expect(reader.TokenType == JsonToken.EndObject);
        return values;

        static void Expect(bool good)
        {
            if (!good) throw new FormatException("It ends too early or is no save file.");
        }
    }

    static void TryMove(string from, string to)
    {
        try
        {
            File.Move(from, to, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error.Message);
        }
    }
}
