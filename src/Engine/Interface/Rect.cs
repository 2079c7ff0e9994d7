namespace Engine.Interface;

/// <summary>
/// An axis-aligned rectangle. In local space y points up and (X, Y) is the lower left corner; in the paint space of a
/// <see cref="Painter"/> y points down and (X, Y) is the upper left corner.
/// </summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 corner, Vector2 size) : this(corner.X, corner.Y, size.X, size.Y) { }

    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X <= X + Width && point.Y <= Y + Height;

    public Rect Widen(float by) => Widen(by, by);

    public Rect Widen(float x, float y) => new(X - x, Y - y, Width + 2 * x, Height + 2 * y);

    public Rect Move(float x, float y) => new(X + x, Y + y, Width, Height);

    /// <summary>The rectangle inset on each side, in paint space (y down).</summary>
    public Rect Cut(float left = 0, float top = 0, float right = 0, float bottom = 0) =>
        new(X + left, Y + top, Width - left - right, Height - top - bottom);

    /// <summary>A sub-rectangle given in normalized coordinates.</summary>
    public Rect Part(Rect normalized) => new(Min + Size * normalized.Min, Size * normalized.Size);

    public Rect Intersect(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        var max = Vector2.Min(Max, other.Max);
        return new(min, Vector2.Max(max - min, Vector2.Zero));
    }
}
