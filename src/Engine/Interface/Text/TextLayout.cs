using System.Text;

namespace Engine.Interface;

/// <summary>A glyph or icon positioned on a line; X is in em from the line's start.</summary>
readonly record struct PlacedGlyph(float X, float Scale, Glyph? Glyph, string? Icon, Color? Tint);

/// <summary>Text broken into lines of positioned glyphs. Units are em, so it can be drawn at any size and in any style.</summary>
sealed class TextLayout
{
    public const float IconSize = 1.25f;
    const float SpaceWidth = .27f, IconWidth = 1.24f;

    readonly Font font;
    readonly float maxWidth;
    readonly List<PlacedGlyph> word = [];
    float wordWidth, pendingSpace;
    Glyph? previous;

    /// <param name="text">The string to lay out.</param>
    /// <param name="font">The font of the whole string.</param>
    /// <param name="isRich">Whether markup is parsed.</param>
    /// <param name="maxWidth">The wrap width in em; 0 for no wrapping.</param>
    public TextLayout(string text, Font font, bool isRich = true, float maxWidth = 0)
    {
        this.font = font;
        this.maxWidth = maxWidth;
        Lines.Add(new());
        if (!isRich || !text.Contains('{')) Add(new TextRun(text, null, 1, false));
        else foreach (var run in RichText.Read(text)) Add(run);
        EndWord();
        foreach (var line in Lines) Width = MathF.Max(Width, line.Width);
    }

    public List<Line> Lines { get; } = [];

    /// <summary>The width of the widest line, in em.</summary>
    public float Width { get; }

    void Add(TextRun run)
    {
        if (run.IsIcon)
        {
            word.Add(new(wordWidth, run.Scale, null, run.Text, null));
            wordWidth += IconWidth * run.Scale;
            previous = null;
            return;
        }
        foreach (var rune in run.Text.EnumerateRunes())
        {
            switch (rune.Value)
            {
                case '\r': break;
                case '\n':
                    EndWord();
                    Lines.Add(new());
                    pendingSpace = 0;
                    break;
                case ' ' or '\t' or '\u200B':
                    EndWord();
                    pendingSpace += rune.Value == '\u200B' ? 0 : SpaceWidth * run.Scale;
                    break;
                case '\u00A0':
                    wordWidth += SpaceWidth * run.Scale;
                    previous = null;
                    break;
                default:
                    Add(rune, run);
                    break;
            }
        }
    }

    void Add(Rune rune, TextRun run)
    {
        // Chinese and Japanese have no spaces: a line may end after each character.
        bool standsAlone = rune.Value is >= 0x3000 and < 0xA000 or >= 0xFF00 and < 0xFFF0;
        var glyph = font.Find(rune.Value);
        if (glyph.Shape.Advance > 0)          // the face gives its own spacing
        {
            word.Add(new(wordWidth, run.Scale, glyph, null, run.Color));
            wordWidth += glyph.Shape.Advance * run.Scale;
            previous = null;
        }
        else
        {
            if (previous != null) wordWidth += previous.SpaceTo(glyph) * run.Scale;
            word.Add(new(wordWidth - glyph.Left * run.Scale, run.Scale, glyph, null, run.Color));
            wordWidth += (glyph.Right - glyph.Left) * run.Scale;
            previous = glyph;
        }
        if (standsAlone && maxWidth > 0) EndWord(keepsPrevious: true);
    }

    void EndWord(bool keepsPrevious = false)
    {
        var line = Lines[^1];
        if (word.Count > 0)
        {
            if (maxWidth > 0 && line.Items.Count > 0 && line.Width + pendingSpace + wordWidth > maxWidth)
            {
                Lines.Add(line = new());
                pendingSpace = 0;
            }
            float start = line.Width + pendingSpace;
            foreach (var item in word) line.Items.Add(item with { X = start + item.X });
            line.Width = start + wordWidth;
            pendingSpace = 0;
        }
        word.Clear();
        wordWidth = 0;
        if (!keepsPrevious) previous = null;
    }

    public sealed class Line
    {
        public readonly List<PlacedGlyph> Items = [];
        public float Width;
    }
}
