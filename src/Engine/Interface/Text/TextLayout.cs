using System.Text;

namespace Engine.Interface;

/// <summary>A letter or icon set on a line; X in em from the line's start.</summary>
readonly record struct PlacedGlyph(float X, float Scale, Glyph? Letter, string? Icon, Color? Tint);

/// <summary>Text set in lines, in em of its size: it may be drawn at any size and in any look.</summary>
sealed class TextLayout
{
    public const float IconSize = 1.25f;
    const float SpaceWidth = .27f, IconWidth = 1.24f;

    readonly Font font;
    readonly float maxWidth;
    readonly List<PlacedGlyph> word = [];
    float wordWidth, pendingSpace;
    Glyph? previous;

    /// <param name="text">With marks, unless it is not rich.</param>
    /// <param name="font">For all of it.</param>
    /// <param name="isRich">Whether marks count.</param>
    /// <param name="maxWidth">In em: words that go beyond it begin a new line. 0 for none.</param>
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

    /// <summary>Of the widest line, in em.</summary>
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
        var letter = font.Find(rune.Value);
        if (letter.Form.Advance > 0)          // the face gives its own spacing
        {
            word.Add(new(wordWidth, run.Scale, letter, null, run.Color));
            wordWidth += letter.Form.Advance * run.Scale;
            previous = null;
        }
        else
        {
            if (previous != null) wordWidth += previous.SpaceTo(letter) * run.Scale;
            word.Add(new(wordWidth - letter.Left * run.Scale, run.Scale, letter, null, run.Color));
            wordWidth += (letter.Right - letter.Left) * run.Scale;
            previous = letter;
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
