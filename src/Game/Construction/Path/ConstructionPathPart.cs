namespace Gameplay.Construction;

/// <summary>
/// A segment of the road over one ground or block: the straight line from its first to its last move point. The lengths, in
/// world units, are fixed when the road is found, so a sagging bridge doesn't grow longer. A portal road has length 0.
/// </summary>
public sealed class ConstructionPathPart
{
    /// <param name="fromX">The world x at which the ride enters it; null for the item's first move point.</param>
    /// <param name="toX">The world x at which the ride leaves it; null for the last.</param>
    public ConstructionPathPart(ConstructionItem item, float? fromX = null, float? toX = null)
    {
        Item = item;
        if (item is ConstructionPortalRoad) return;
        var points = item switch
        {
            ConstructionBlock block => block.InitialWorldMovePoints,
            ConstructionGround ground => ground.InitialWorldMovePoints,
            _ => [],
        };
        if (points.Count == 0) return;
        FullLength = Vector2.Distance(points[0], points[^1]);
        FromMeter = fromX is { } from ? FullLength * FindStep(points, from) : 0;
        ToMeter = toX is { } to ? FullLength * FindStep(points, to) : FullLength;
        ActualLength = ToMeter - FromMeter;
    }

    public ConstructionItem Item { get; }

    public float FullLength { get; }

    /// <summary>The length that is ridden, from <see cref="FromMeter"/> to <see cref="ToMeter"/>.</summary>
    public float ActualLength { get; }

    public float FromMeter { get; }

    public float ToMeter { get; }

    /// <summary>The fraction of the straight line at which x lies; not clamped.</summary>
    public static float FindStep(IReadOnlyList<Vector2> worldMovePoints, float x)
    {
        float width = worldMovePoints[^1].X - worldMovePoints[0].X;
        return width == 0 ? 0 : (x - worldMovePoints[0].X) / width;
    }

    /// <summary>The ends of the line. Those of a block follow it while the physics moves it.</summary>
    public void GetMovePoints(out Vector2 moveFrom, out Vector2 moveTo)
    {
        var points = Item switch
        {
            ConstructionBlock block => block.GetActualMovePointPositions(),
            ConstructionGround ground => ground.InitialWorldMovePoints,
            _ => [],
        };
        moveFrom = points.Count > 0 ? points[0] : default;
        moveTo = points.Count > 0 ? points[^1] : default;
    }

    /// <summary>The world point at a distance past the part's entry.</summary>
    public Vector2 GetInterpolatedPoint(float meter)
    {
        GetMovePoints(out var from, out var to);
        return from == to ? from : from + Vector2.Normalize(to - from) * (FromMeter + meter);
    }
}
