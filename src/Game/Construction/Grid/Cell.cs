namespace Gameplay.Construction;

/// <summary>A point of a level's grid, or the way from one to another.</summary>
public readonly record struct Cell(int X, int Y)
{
    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public override string ToString() => $"{X},{Y}";
}
