using SkiaSharp;

namespace Engine.Interface;

/// <summary>The glyph outlines of a font file.</summary>
/// <param name="file">A TrueType font.</param>
/// <param name="growth">The outline's dilation in em; it also rounds the corners.</param>
sealed class OutlineFace(byte[] file, float growth = 0) : IFace
{
    readonly SKFont font = new(SKTypeface.FromData(SKData.CreateCopy(file)), 1)
    {
        Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true,
    };

    /// <summary>Inter (SIL Open Font License) in one of the weights that InterFont.targets extracts.</summary>
    public static OutlineFace Inter(string weight, float growth = 0) =>
        new(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "fonts", $"Inter-{weight}.ttf")), growth);

    public GlyphShape? Find(int codepoint)
    {
        ushort glyph = font.GetGlyph(codepoint);
        if (glyph == 0) return null;
        float advance = font.GetGlyphWidths([glyph])[0] + growth * 1.4f;
        using var drawn = font.GetGlyphPath(glyph);
        if (drawn is null || drawn.IsEmpty) return new(default, default, advance, _ => (1, 1));
        using var path = drawn.Simplify();   // the font's contours overlap, and only the outer edge counts
        var outline = new Outline(path, p => new Vector2(p.X, p.Y), 5);
        return new(outline.Min - new Vector2(growth), outline.Max + new Vector2(growth), advance, point =>
        {
            float distance = outline.Distance(point, out bool inside) * (inside ? -1 : 1) - growth;
            return (distance, distance);
        });
    }
}
