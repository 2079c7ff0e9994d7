using System.Collections.Concurrent;

namespace Engine.Interface;

/// <summary>
/// A font with a fallback chain of faces, so that text shows no missing-glyph boxes. Measuring needs no window. Glyphs are cached
/// across worlds.
/// </summary>
public sealed class Font
{
    /// <summary>The game's display font, for short, large text. Missing glyphs come from Inter, emboldened and rounded.</summary>
    public static readonly Font Display = new(() => [StrokeGlyphs(), OutlineFace.Inter("Bold", .02f)]);

    /// <summary>Inter, for longer text.</summary>
    public static readonly Font Plain = new(() => [OutlineFace.Inter("SemiBold"), StrokeGlyphs()]);

    const int FallbackCodepoint = '·';
    const string CommonCharacters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz.,:;!?-+/'\"()×%";

    readonly ConcurrentDictionary<int, Glyph> glyphs = new();
    readonly Lazy<IFace[]> faces;

    /// <summary>A face isn't thread-safe.</summary>
    readonly Lock facesLock = new();

    Font(Func<IFace[]> open) => faces = new(open);

    /// <summary>Rasterizes the common glyphs ahead of use, to avoid hitches later. Meant for a worker thread.</summary>
    internal void WarmUp()
    {
        foreach (char character in CommonCharacters) _ = Find(character).DistanceField;
    }

    internal Glyph Find(int codepoint) => glyphs.TryGetValue(codepoint, out var known) ? known : glyphs.GetOrAdd(codepoint, Open);

    static StrokeFace StrokeGlyphs() => new(Path.Combine(ContentFolder.Default.Root, "fonts", "letters.txt"));

    Glyph Open(int codepoint)
    {
        lock (facesLock)
        {
            foreach (var face in faces.Value)
                if (face.Find(codepoint) is { } shape) return new(shape);
        }
        if (codepoint == FallbackCodepoint) throw new InvalidOperationException("No font has the fallback glyph.");
        Log.Warning($"No font has the character U+{codepoint:X4}.");
        return Find(FallbackCodepoint);
    }
}
