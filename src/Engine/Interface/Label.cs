namespace Engine.Interface;

/// <summary>
/// A text label with markup (see <see cref="RichText"/>). It optionally wraps, and shrinks its font to fit its rectangle.
/// </summary>
public sealed class Label : Graphic, ILayoutSized
{
    /// <summary>The smallest font size that auto-fitting uses, in canvas units.</summary>
    const float MinFontSize = 12;

    [Authored] string text = "";
    [Authored] TextStyle style = new(28, Color.White);
    [Authored] Align align = Align.Center;
    [Authored] float verticalAlign = .5f;
    [Authored] bool wraps, isPlain, overflows;

    // Cached measurements: without wrapping, and wrapped to a width.
    Vector2? unwrappedSize, wrappedSize;
    float wrappedWidth;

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

    public Color OutlineColor { get => style.OutlineColor; set => Style = style with { OutlineColor = value }; }

    public Align Align { get => align; set => Set(ref align, value); }

    /// <summary>The vertical alignment: 0 is top, 1 is bottom.</summary>
    public float VerticalAlign { get => verticalAlign; set => Set(ref verticalAlign, value); }

    /// <summary>Whether word wrapping is on.</summary>
    public bool Wraps { get => wraps; set => Set(ref wraps, value); }

    /// <summary>Whether markup is ignored, for user input.</summary>
    public bool IsPlain { get => isPlain; set => Set(ref isPlain, value); }

    /// <summary>Whether the text keeps its font size even if it overflows the rectangle.</summary>
    public bool Overflows { get => overflows; set => Set(ref overflows, value); }

    internal override Color Tint => Color.White.WithAlpha(Color.A);

    /// <summary>The size of the text at its full font size, in canvas units, wrapped to a width (0 for no wrapping).</summary>
    public Vector2 Measure(float maxWidth = 0)
    {
        if (maxWidth <= 0) return unwrappedSize ??= SizeOf(LayOut(0), style.Size);
        if (wrappedSize is { } known && wrappedWidth == maxWidth) return known;
        wrappedWidth = maxWidth;
        return (wrappedSize = SizeOf(LayOut(maxWidth / style.Size), style.Size)).Value;
    }

    /// <summary>The width of the text before a character index, for positioning the caret in a single line.</summary>
    internal float CaretOffset(int index) => new TextLayout(text[..index], style.Font, false).Width * style.Size;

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
        var lines = LayOut(wraps ? area.Width / size : 0);
        var drawStyle = (Color.Rgb == style.Top.Rgb ? style : style.In(Color.WithAlpha(1))).At(size);
        float lineHeight = size * style.LineHeight, total = lineHeight * lines.Lines.Count;
        float x = area.X + area.Width * (int)align / 2, y = area.Y + (area.Height - total) * verticalAlign + lineHeight / 2;
        painter.Write(lines, new(x, y), drawStyle, align);
    }

    protected override void OnColorChanged() => Repaint();

    /// <summary>The largest size up to the style's at which the text fits.</summary>
    float FitSize(Vector2 available)
    {
        float size = style.Size;
        if (!wraps)
        {
            var needed = Measure() * (size / style.Size);
            return needed.X <= available.X ? size : MathF.Max(MathF.Min(MinFontSize, size), size * available.X / needed.X);
        }
        while (size > MinFontSize)
        {
            var needed = SizeOf(LayOut(available.X / size), size);
            if (needed.X <= available.X + .5f && needed.Y <= available.Y + .5f) break;
            size = MathF.Max(MinFontSize, size * .94f);
        }
        return size;
    }

    Vector2 SizeOf(TextLayout lines, float size) => new(lines.Width * size, lines.Lines.Count * size * style.LineHeight);

    TextLayout LayOut(float maxWidth) => new(text, style.Font, !isPlain, maxWidth);

    public override void Repaint()
    {
        unwrappedSize = null;
        wrappedSize = null;
        base.Repaint();
    }
}
