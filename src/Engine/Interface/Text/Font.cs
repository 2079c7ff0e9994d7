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
    const string CommonCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789.,:;!?-+/'\"()×%";

    static readonly PerWorld<WarmUpQueue> warming = new(() => new());

    readonly ConcurrentDictionary<int, Glyph> glyphs = new();
    readonly Lazy<IFace[]> faces;

    Font(Func<IFace[]> open) => faces = new(open);

    /// <summary>Rasterizes glyphs ahead of use, a few per frame, to avoid hitches later. Call it during loading.</summary>
    /// <param name="letters">The characters that will be needed; by default the common ones.</param>
    public void WarmUp(string letters = CommonCharacters) => warming.Value.Add(this, letters);

    internal Glyph Find(int codepoint) => glyphs.TryGetValue(codepoint, out var known) ? known : glyphs.GetOrAdd(codepoint, Open);

    static StrokeFace StrokeGlyphs() => new(Path.Combine(ContentFolder.Default.Root, "fonts", "letters.txt"));

    Glyph Open(int codepoint)
    {
        foreach (var face in faces.Value)
            if (face.Find(codepoint) is { } shape) return new(shape);
        if (codepoint == FallbackCodepoint) throw new InvalidOperationException("No font has the fallback glyph.");
        Log.Warning($"No font has the character U+{codepoint:X4}.");
        return Find(FallbackCodepoint);
    }

    sealed class WarmUpQueue
    {
        const int PerFrame = 2;

        readonly Queue<(Font Font, int Codepoint)> waiting = new();

        public WarmUpQueue() => World.Current.At(FramePhase.Late, Step);

        public void Add(Font font, string letters)
        {
            foreach (var rune in letters.EnumerateRunes()) waiting.Enqueue((font, rune.Value));
        }

        void Step()
        {
            for (int i = 0; i < PerFrame && waiting.TryDequeue(out var next); i++)
                if (next.Font.Find(next.Codepoint) is { Shape.IsBlank: false } glyph) GlyphAtlas.Find(glyph);
        }
    }
}
