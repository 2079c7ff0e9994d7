namespace Engine.Interface;

/// <summary>How a text looks. Sizes are canvas units; capitals are 0.73 of the size.</summary>
public sealed record TextStyle(float Size, Color Top, Color Bottom)
{
    public const float CapHeight = .73f;

    public TextStyle(float size, Color color) : this(size, color, color) { }

    public Font Font { get; init; } = Font.Display;
    public Color Edge { get; init; } = Color.Black;
    public float EdgeWidth { get; init; }

    /// <summary>How far the edge's lower lip hangs down.</summary>
    public float Drop { get; init; }

    /// <summary>Strength of the soft shadow, 0 to 1.</summary>
    public float Shadow { get; init; }

    /// <summary>Em by which the middle of a line stands above its ends, like a bridge.</summary>
    public float Bow { get; init; }

    public float LineHeight { get; init; } = 1.16f;

    public TextStyle At(float size) => size == Size ? this
        : this with { Size = size, EdgeWidth = EdgeWidth * size / Size, Drop = Drop * size / Size };

    public TextStyle In(Color top, Color? bottom = null) => this with { Top = top, Bottom = bottom ?? top };
}
