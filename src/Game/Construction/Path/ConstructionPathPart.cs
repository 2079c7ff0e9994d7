namespace Gameplay.Construction;

/// <summary>
/// A stretch of road over one ground or block: the straight line from the first to the last point of its own. The lengths
/// are fixed when the road is found; a sagging bridge doesn't grow longer.
/// </summary>
public sealed class ConstructionPathPart
{
    /// <param name="fromX">Where the way begins, if not at the item's first point.</param>
    /// <param name="toX">Where it ends, if not at the last.</param>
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

    /// <summary>The length to go on this part, from <see cref="FromMeter"/> to <see cref="ToMeter"/>.</summary>
    public float ActualLength { get; }

    public float FromMeter { get; }

    public float ToMeter { get; }

    /// <summary>Which share of the straight line lies left of x.</summary>
    public static float FindStep(IReadOnlyList<Vector2> worldMovePoints, float x)
    {
        float width = worldMovePoints[^1].X - worldMovePoints[0].X;
        return width == 0 ? 0 : (x - worldMovePoints[0].X) / width;
    }

    /// <summary>The ends of the line, as the item stands at this moment.</summary>
    public void GetMovePoints(out Vector2 moveFrom, out Vector2 moveTo)
    {
        (moveFrom, moveTo) = Item switch
        {
            ConstructionBlock { MovePoints.Count: > 0 } block =>
                (block.GetActualMovePoint(0), block.GetActualMovePoint(block.MovePoints.Count - 1)),
            ConstructionGround { InitialWorldMovePoints.Count: > 0 } ground =>
                (ground.InitialWorldMovePoints[0], ground.InitialWorldMovePoints[^1]),
            _ => default,
        };
    }

    /// <summary>The point so many metres after the part's entry.</summary>
    public Vector2 GetInterpolatedPoint(float meter)
    {
        GetMovePoints(out var from, out var to);
        return from == to ? from : from + Vector2.Normalize(to - from) * (FromMeter + meter);
    }
}
