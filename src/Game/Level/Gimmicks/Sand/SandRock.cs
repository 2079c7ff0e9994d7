using Engine.Physics;

namespace Gameplay;

/// <summary>A rock in the sand: a capsule around a line, in the sand's local space.</summary>
public readonly record struct SandRock(Vector2 From, Vector2 To, float Radius)
{
    /// <summary>The signed distance from its surface; negative inside.</summary>
    public float DistanceTo(Vector2 point) => Vector2.Distance(point, CellField.ClosestOnSegment(From, To, point)) - Radius;
}
