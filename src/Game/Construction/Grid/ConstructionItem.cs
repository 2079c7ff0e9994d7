using Engine;

namespace Gameplay.Construction;

/// <summary>
/// Base class of the objects that a level is built of. Levels lie in the plane z = 0. An item describes itself in local cells,
/// which the level's grid converts to world cells and world points.
/// </summary>
public abstract class ConstructionItem : Component
{
    /// <summary>Whether the player can move or remove blocks now.</summary>
    public static bool IsBuildingStage => HostRoom.IsBuilding || HostRoom.IsInBonusPlay;

    public Cell LocalToWorldGridPoint(ConstructionGrid grid, Cell localPoint) => grid.WorldToGrid(LocalToWorldPoint(grid, localPoint));

    public List<Cell> LocalToWorldGridPoints(ConstructionGrid grid, List<Cell> localPoints) =>
        localPoints.ConvertAll(point => LocalToWorldGridPoint(grid, point));

    /// <summary>Where the cells are in the world, not rounded.</summary>
    public List<Vector2> LocalToWorldPoints(ConstructionGrid grid, List<Cell> localPoints) =>
        localPoints.ConvertAll(point => LocalToWorldPoint(grid, point));

    public Vector2 LocalToWorldPoint(ConstructionGrid grid, Cell localPoint)
    {
        var point = Transform.ToWorld(new(grid.GridToWorld(localPoint), 0));
        return new(point.X, point.Y);
    }

    /// <summary>The height of a polyline at x; null beyond its ends. The segment is the last one that was tested.</summary>
    public static float? GetMovingPathY(IReadOnlyList<Vector2> worldMovePoints, float pathX, out int segment)
    {
        segment = 0;
        for (int i = 0; i + 1 < worldMovePoints.Count; i++)
        {
            segment = i;
            Vector2 from = worldMovePoints[i], to = worldMovePoints[i + 1];
            if (ConstructionUtils.GetMovingPathY(from.X, from.Y, to.X, to.Y, pathX, checkRange: true) is { } y) return y;
        }
        return null;
    }

    /// <summary>Holds the object at the origin of the world.</summary>
    public void PreventTransformations()
    {
        // Setting the same pose again would mark every child as moved.
        if (Transform.World.IsIdentity) return;
        Transform.LocalScale = Vector3.One;
        Transform.SetPose(default, Quaternion.Identity);
    }

    public void PreventScale()
    {
        if (Transform.LocalScale != Vector3.One) Transform.LocalScale = Vector3.One;
    }

    /// <summary>Sets the flagged Euler angles of the world rotation to 0.</summary>
    public void PreventRotation(bool x, bool y, bool z)
    {
        if ((x || y || z) && TryClear(Euler.ToAngles(Transform.Rotation), x, y, z, out var angles))
            Transform.Rotation = Euler.FromAngles(angles);
    }

    /// <summary>Sets the flagged Euler angles of the local rotation to 0.</summary>
    public void PreventLocalRotation(bool x, bool y, bool z)
    {
        if ((x || y || z) && TryClear(Transform.LocalAngles, x, y, z, out var angles)) Transform.LocalAngles = angles;
    }

    /// <summary>Sets the flagged coordinates of the local position to 0.</summary>
    public void PreventLocalMoving(bool x, bool y, bool z)
    {
        if (TryClear(Transform.LocalPosition, x, y, z, out var position)) Transform.LocalPosition = position;
    }

    public void PrevenScaleAndRotation()
    {
        PreventScale();
        if (!Transform.Rotation.IsIdentity) Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>Moves the object to the nearest cell, in the plane z = 0.</summary>
    public void UpdateSnappingToGrid(ConstructionGrid grid) =>
        Transform.Position = new(grid.SnapToGrid(new(Transform.Position.X, Transform.Position.Y)), 0);

    /// <summary>False if the flagged axes are 0 already.</summary>
    static bool TryClear(Vector3 value, bool x, bool y, bool z, out Vector3 cleared)
    {
        cleared = new(x ? 0 : value.X, y ? 0 : value.Y, z ? 0 : value.Z);
        return cleared != value;
    }
}
