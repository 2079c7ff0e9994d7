using System.Globalization;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// A face whose glyphs are SVG path strokes from a text file, drawn with a round pen. A line is "character [width] path [|
/// counter filled by the outline]"; capitals span y 0 to 60.
/// </summary>
sealed class StrokeFace : IFace
{
    const float UnitsPerEm = 105, Baseline = 68;
    const float PenHeight = .9f;        // the pen is a little flat: thinner horizontals
    const float Widening = 1.06f;       // glyphs are a little wider than written

    readonly Dictionary<int, (float Width, string Path)> glyphs = [];

    /// <summary>Parses the file. A malformed line is logged, and its glyph falls back to the next face.</summary>
    public StrokeFace(string file)
    {
        float width = 17;
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line.StartsWith("##", StringComparison.Ordinal)) continue;
            string[] parts = line.Split(' ', 3);
            if (parts[0] == "pen" && parts.Length == 2 && TryRead(parts[1], out width)) continue;
            bool hasOwn = parts.Length == 3 & TryRead(parts.ElementAtOrDefault(1), out float own);
            var glyph = hasOwn ? (own, parts[2]) : (width, line[Math.Min(parts[0].Length + 1, line.Length)..]);
            if (IsReadable(glyph.Item2)) glyphs[char.ConvertToUtf32(parts[0], 0)] = glyph;
            else Log.Error($"{file}:{number}: the strokes of \"{parts[0]}\" are no SVG path.");
        }
    }

    public GlyphShape? Find(int codepoint)
    {
        if (!glyphs.TryGetValue(codepoint, out var glyph)) return null;
        string[] paths = glyph.Path.Split('|');
        var strokes = Read(paths[0]);
        var counter = paths.Length > 1 ? Read(paths[1]) : null;
        float radius = glyph.Width / 2 / UnitsPerEm;
        var flat = new Vector2(1, PenHeight);
        return new((strokes.Min - new Vector2(radius)) * flat, (strokes.Max + new Vector2(radius)) * flat, 0, point =>
        {
            float face = strokes.Distance(point / flat, out _) - radius;
            if (counter == null) return (face, face);
            counter.Distance(point / flat, out bool inside);
            return (face, inside ? -1 : face);
        });
    }

    static bool TryRead(string? text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    static bool IsReadable(string strokes)
    {
        foreach (string part in strokes.Split('|'))
        {
            using var path = SKPath.ParseSvgPathData(part);
            if (path is null || path.IsEmpty) return false;
        }
        return true;
    }

    /// <summary>Distances are measured in a space stretched by the pen's flatness.</summary>
    static Outline Read(string strokes)
    {
        using var path = SKPath.ParseSvgPathData(strokes);
        return new(path, p => new Vector2(p.X * Widening, (p.Y - Baseline) / PenHeight) / UnitsPerEm);
    }
}
