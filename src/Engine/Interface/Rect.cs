namespace Engine.Interface;

/// <summary>
/// An upright rectangle. In a rectangle's own space y points up and (X, Y) is the lower left corner; on the paper that
/// graphics paint on y points down and (X, Y) is the upper left one.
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

    /// <summary>Takes strips off a rectangle on paper.</summary>
    public Rect Cut(float left = 0, float top = 0, float right = 0, float bottom = 0) =>
        new(X + left, Y + top, Width - left - right, Height - top - bottom);

    /// <summary>A part of it, given in shares of its size.</summary>
    public Rect Part(Rect share) => new(Min + Size * share.Min, Size * share.Size);

    public Rect Overlap(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        var max = Vector2.Min(Max, other.Max);
        return new(min, Vector2.Max(max - min, Vector2.Zero));
    }
}
