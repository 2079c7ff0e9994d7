namespace Engine.Interface;

/// <summary>A text style. Sizes are in canvas units; the cap height is 0.73 of the font size.</summary>
public sealed record TextStyle(float Size, Color Top, Color Bottom)
{
    public const float CapHeight = .73f;

    public TextStyle(float size, Color color) : this(size, color, color) { }

    public Font Font { get; init; } = Font.Display;
    public Color OutlineColor { get; init; } = Color.Black;
    public float OutlineWidth { get; init; }

    /// <summary>The downward offset of the outline's hard shadow, in canvas units.</summary>
    public float Drop { get; init; }

    /// <summary>Strength of the soft shadow, 0 to 1.</summary>
    public float Shadow { get; init; }

    /// <summary>The height of the line's arch in em: its middle is this far above its ends.</summary>
    public float Arch { get; init; }

    public float LineHeight { get; init; } = 1.16f;

    public TextStyle At(float size) => size == Size ? this
        : this with { Size = size, OutlineWidth = OutlineWidth * size / Size, Drop = Drop * size / Size };

    public TextStyle In(Color top, Color? bottom = null) => this with { Top = top, Bottom = bottom ?? top };
}
