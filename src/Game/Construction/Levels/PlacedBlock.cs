namespace Gameplay.Construction;

/// <summary>A block that stands on a cell.</summary>
public readonly record struct PlacedBlock(BlockKind Kind, Cell At)
{
    public Cell First => At;

    public Cell Last => At + Kind.Cells[^1];

    public bool Touches(Cell cell) => Kind.Cells.Contains(new(cell.X - At.X, cell.Y - At.Y));

    /// <summary>Whether it connects at every cell where the other one does.</summary>
    public bool Covers(PlacedBlock other)
    {
        foreach (var cell in other.Kind.Cells) if (!Touches(other.At + cell)) return false;
        return true;
    }

    public override string ToString() => $"{Kind} {At}";
}
