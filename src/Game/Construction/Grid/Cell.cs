namespace Gameplay.Construction;

/// <summary>A point of a level's grid, or the offset between two.</summary>
public readonly record struct Cell(int X, int Y)
{
    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    /// <summary>Whether it lies in the rectangle between two corners, both included.</summary>
    public bool IsWithin(Cell min, Cell max) => X >= min.X && X <= max.X && Y >= min.Y && Y <= max.Y;

    public override string ToString() => $"{X},{Y}";
}
