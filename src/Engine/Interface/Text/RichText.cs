using System.Globalization;

namespace Engine.Interface;

/// <summary>A run of text with one style, or an inline icon.</summary>
readonly record struct TextRun(string Text, Color? Color, float Scale, bool IsIcon);

/// <summary>
/// The parser of text markup: "Use {gold|two planks} for {coin} 50". "{name|text}" and "{#FF8800|text}" colour a run,
/// "{1.5|text}" scales it, "{name}" inserts an icon; tags may be nested. Anything else in braces is kept literally.
/// </summary>
static class RichText
{
    static readonly PerWorld<Dictionary<string, Color>> colors = new(ReadColors);

    internal static List<TextRun> Read(string text)
    {
        var runs = new List<TextRun>();
        Read(text, null, 1, runs);
        return runs;
    }

    static void Read(string text, Color? color, float scale, List<TextRun> to)
    {
        int plain = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != '{' || FindEnd(text, i) is not (> 0 and var end)) continue;
            int bar = text.IndexOf('|', i, end - i);
            string name = text[(i + 1)..(bar < 0 ? end : bar)];
            if (bar < 0 && !IconAtlas.Has(name)) continue;
            var inner = color;
            float size = scale;
            if (bar >= 0 && !TryReadStyle(name, ref inner, ref size)) continue;

            if (i > plain) to.Add(new(text[plain..i], color, scale, false));
            if (bar < 0) to.Add(new(name, null, scale, true));
            else Read(text[(bar + 1)..end], inner, size, to);
            i = end;
            plain = end + 1;
        }
        if (plain < text.Length) to.Add(new(text[plain..], color, scale, false));
    }

    static bool TryReadStyle(string name, ref Color? color, ref float scale)
    {
        if (colors.Value.TryGetValue(name, out var named) || Color.TryParse(name, out named))
        {
            color = named;
            return true;
        }
        bool isNumber = float.TryParse(name, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out float factor);
        if (!isNumber || factor is <= 0 or > 10) return false;
        scale *= factor;
        return true;
    }

    /// <summary>The file "fonts/colors.txt" has a name and a colour on each line.</summary>
    static Dictionary<string, Color> ReadColors()
    {
        var known = new Dictionary<string, Color>();
        string file = Path.Combine(Assets.Folder, "fonts", "colors.txt");
        if (!File.Exists(file)) return known;
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line.StartsWith("##", StringComparison.Ordinal)) continue;
            if (line.Split(' ') is [var name, var value] && Color.TryParse(value, out var color)) known[name] = color;
            else Log.Error($"{file}:{number}: expected a name and a colour, as \"gold #F6C253\".");
        }
        return known;
    }

    /// <summary>The index of the brace that closes the one at an index, or -1.</summary>
    static int FindEnd(string text, int open)
    {
        int depth = 0;
        for (int i = open; i < text.Length; i++)
        {
            if (text[i] == '{') depth++;
            if (text[i] == '}' && --depth == 0) return i;
        }
        return -1;
    }
}
