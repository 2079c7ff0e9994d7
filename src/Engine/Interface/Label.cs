namespace Engine.Interface;

/// <summary>
/// Text with marks (see <see cref="RichText"/>) in a rectangle. It wraps if it may, and shrinks rather than leave its rectangle.
/// </summary>
public sealed class Label : Graphic, ILayoutSized
{
    /// <summary>Text is not made smaller than this by itself, on the canvas.</summary>
    const float Smallest = 12;

    [Authored] string text = "";
    [Authored] TextStyle style = new(28, Color.White);
    [Authored] Align align = Align.Center;
    [Authored] float height = .5f;
    [Authored] bool wraps, isPlain, overflows;

    // What was measured last: the text on long lines, and broken to a width.
    Vector2? natural, broken;
    float brokenTo;

    public string Text { get => text; set => Set(ref text, value ?? ""); }

    public TextStyle Style
    {
        get => style;
        set
        {
            Set(ref style, value);
            Color = style.Top.WithAlpha(Color.A);
        }
    }

    public float FontSize { get => style.Size; set => Style = style.At(value); }

    public Color OutlineColor { get => style.Edge; set => Style = style with { Edge = value }; }

    public Align Align { get => align; set => Set(ref align, value); }

    /// <summary>Where the lines stand in a rectangle that is higher: 0 at the top, 1 at the bottom.</summary>
    public float VerticalAlign { get => height; set => Set(ref height, value); }

    /// <summary>Begins a new line where a word does not fit any more.</summary>
    public bool Wraps { get => wraps; set => Set(ref wraps, value); }

    /// <summary>Shows braces as they are, for words that somebody typed.</summary>
    public bool IsPlain { get => isPlain; set => Set(ref isPlain, value); }

    /// <summary>Keeps its size even if it leaves the rectangle.</summary>
    public bool Overflows { get => overflows; set => Set(ref overflows, value); }

    internal override Color Tint => Color.White.WithAlpha(Color.A);

    /// <summary>Width and height of the text at its full size, in lines no longer than a width (0: any).</summary>
    public Vector2 Measure(float maxWidth = 0)
    {
        if (maxWidth <= 0) return natural ??= SizeOf(Lay(0), style.Size);
        if (broken is { } known && brokenTo == maxWidth) return known;
        brokenTo = maxWidth;
        return (broken = SizeOf(Lay(maxWidth / style.Size), style.Size)).Value;
    }

    /// <summary>Where a letter of a single line begins, from the rectangle's left edge; for carets.</summary>
    internal float PlaceOf(int index) => new TextLayout(text[..index], style.Font, false).Width * style.Size;

    public LayoutSize GetLayoutSize(int axis)
    {
        var size = Measure(axis == 1 && wraps ? Rect.Width : 0);
        return new(0, size[axis]);
    }

    protected override void Paint(Painter painter)
    {
        if (text.Length == 0) return;
        var area = painter.Area;
        float size = overflows ? style.Size : FitSize(area.Size);
        var lines = Lay(wraps ? area.Width / size : 0);
        var look = (Color.Rgb == style.Top.Rgb ? style : style.In(Color.WithAlpha(1))).At(size);
        float lineHeight = size * style.LineHeight, total = lineHeight * lines.Lines.Count;
        float x = area.X + area.Width * (int)align / 2, y = area.Y + (area.Height - total) * height + lineHeight / 2;
        painter.Write(lines, new(x, y), look, align);
    }

    protected override void OnColorChanged() => Repaint();

    /// <summary>The largest size up to the style's at which the text fits.</summary>
    float FitSize(Vector2 room)
    {
        float size = style.Size;
        if (!wraps)
        {
            var needed = Measure() * (size / style.Size);
            return needed.X <= room.X ? size : MathF.Max(MathF.Min(Smallest, size), size * room.X / needed.X);
        }
        while (size > Smallest)
        {
            var needed = SizeOf(Lay(room.X / size), size);
            if (needed.X <= room.X + .5f && needed.Y <= room.Y + .5f) break;
            size = MathF.Max(Smallest, size * .94f);
        }
        return size;
    }

    Vector2 SizeOf(TextLayout lines, float size) => new(lines.Width * size, lines.Lines.Count * size * style.LineHeight);

    TextLayout Lay(float maxWidth) => new(text, style.Font, !isPlain, maxWidth);

    public override void Repaint()
    {
        natural = null;
        broken = null;
        base.Repaint();
    }
}
