using System.Collections.Concurrent;

namespace Engine.Interface;

/// <summary>
/// Letters for one purpose, from several faces: what the first lacks comes from the next, so no text shows empty boxes.
/// Measuring needs no window. The same letters serve every world.
/// </summary>
public sealed class Font
{
    /// <summary>The game's own letters, for all that is short and large. What they lack comes from Inter, swollen and rounded.</summary>
    public static readonly Font Display = new(() => [OwnLetters(), OutlineFace.Inter("Bold", .02f)]);

    /// <summary>Inter, for longer text.</summary>
    public static readonly Font Plain = new(() => [OutlineFace.Inter("SemiBold"), OwnLetters()]);

    const int StandIn = '·';
    const string UsualLetters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789.,:;!?-+/'\"()×%";

    static readonly PerWorld<Warming> warming = new(() => new());

    readonly ConcurrentDictionary<int, Glyph> letters = new();
    readonly Lazy<IFace[]> faces;

    Font(Func<IFace[]> open) => faces = new(open);

    /// <summary>
    /// Draws letters ahead, a few each frame, so that no screen has to wait for one. Call it while something loads.
    /// </summary>
    /// <param name="letters">Those that will be needed; the usual ones without it.</param>
    public void WarmUp(string letters = UsualLetters) => warming.Value.Add(this, letters);

    internal Glyph Find(int codepoint) => letters.TryGetValue(codepoint, out var known) ? known : letters.GetOrAdd(codepoint, Open);

    static StrokeFace OwnLetters() => new(Path.Combine(ContentFolder.Default.Root, "fonts", "letters.txt"));

    Glyph Open(int codepoint)
    {
        foreach (var face in faces.Value)
            if (face.Find(codepoint) is { } form) return new(form);
        if (codepoint == StandIn) throw new InvalidOperationException("The fonts lack their stand-in.");
        Log.Warning($"No font has the letter U+{codepoint:X4}.");
        return Find(StandIn);
    }

    sealed class Warming
    {
        const int PerFrame = 2;

        readonly Queue<(Font Font, int Letter)> waiting = new();

        public Warming() => World.Current.At(FramePhase.Late, Step);

        public void Add(Font font, string letters)
        {
            foreach (var rune in letters.EnumerateRunes()) waiting.Enqueue((font, rune.Value));
        }

        void Step()
        {
            for (int i = 0; i < PerFrame && waiting.TryDequeue(out var next); i++)
                if (next.Font.Find(next.Letter) is { Form.IsBlank: false } letter) GlyphAtlas.Find(letter);
        }
    }
}
