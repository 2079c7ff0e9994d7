using Engine;

namespace Gameplay.Construction;

/// <summary>The cell size of a level. The grid's origin is the world's, wherever its object stands.</summary>
public sealed class ConstructionGrid : Component
{
    [Authored] public float CellWidth = 1;
    [Authored] public float CellHeight = 1;

    /// <summary>The nearest cell; exactly between two it is the even one.</summary>
    public Cell WorldToGrid(Vector2 worldPosition) =>
        new((int)MathF.Round(worldPosition.X / CellWidth), (int)MathF.Round(worldPosition.Y / CellHeight));

    public Cell WorldToGrid(Vector3 worldPosition) => WorldToGrid(new Vector2(worldPosition.X, worldPosition.Y));

    public Vector2 GridToWorld(Cell cell) => new(GridToWorldX(cell.X), GridToWorldY(cell.Y));

    public float GridToWorldX(float x) => x * CellWidth;

    public float GridToWorldY(float y) => y * CellHeight;

    public Vector2 SnapToGrid(Vector2 worldPoint) => GridToWorld(WorldToGrid(worldPoint));
}
