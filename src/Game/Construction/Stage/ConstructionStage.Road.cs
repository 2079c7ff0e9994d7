using Engine;

namespace Gameplay.Construction;

/// <summary>The road over a stage, from the left ground to the right one.</summary>
public sealed partial class ConstructionStage
{
    /// <summary>None while there is no road.</summary>
    public List<ConstructionPathPart>? Path { get; private set; }

    public float PathLength { get; private set; }

    /// <summary>There is no whole road: it was never there, or has snapped.</summary>
    public bool PathBroken { get; private set; }

    /// <summary>The cells where the search found no way on, from either side, while there is no road.</summary>
    public HashSet<Cell> UnconnectedStartPoints { get; private set; } = [];
    public HashSet<Cell> UnconnectedEndPoints { get; private set; } = [];

    /// <summary>The blocks that the last search went over.</summary>
    public HashSet<ConstructionBlock> BlocksConnectedToEarth { get; } = [];

    /// <summary>Rises with each search.</summary>
    public int UnconnectedPointsHash { get; private set; } = -1;

    /// <summary>The road from its start on, as far as it goes, and which of its points are gates.</summary>
    public List<Vector3> BrokenPathWorldPoints { get; } = [];
    public List<bool> InTeleport { get; } = [];

    /// <summary>Takes down where everything stands now.</summary>
    public void PrecalculateControlPoints()
    {
        GroundLeft.PrecalculateWorldMovePoints();
        GroundRight.PrecalculateWorldMovePoints();
        foreach (var block in blocks) block.PrecalculateWorldPoints();
    }

    /// <param name="highlightPathByWandy">Let a light run along a new road.</param>
    public void CalculatePath(bool highlightPathByWandy)
    {
        BlocksConnectedToEarth.Clear();
        var chain = ConstructionUtils.FindPath(
            GroundLeft, GroundRight, blocks, out var unconnectedPoints, BlocksConnectedToEarth, out var pathPoints);
        if (chain != null) pathPoints.Insert(0, GroundRight.InitialWorldGridMovePoints[0]);
        TraceRoad(pathPoints);
        UnconnectedPointsHash++;
        PathLength = 0;
        PathBroken = chain == null;
        Path = null;
        foreach (var block in blocks)
        {
            block.PartOfPath = false;
            (block as ConstructionBlockPortal)?.SetInactive();
        }
        UnconnectedStartPoints = [];
        UnconnectedEndPoints = [];
        if (chain == null)
        {
            UnconnectedStartPoints = unconnectedPoints;
            UnconnectedEndPoints = ConstructionUtils.FindUnconnectedEndPoints(GroundLeft, GroundRight, blocks, BlocksConnectedToEarth);
            return;
        }
        if (highlightPathByWandy && LastMovedBlockType is not (ConstructionBlock.TypeOfBlock.Connection
            or ConstructionBlock.TypeOfBlock.Balloon or ConstructionBlock.TypeOfBlock.Weight))
        {
            var light = Env.Instance.Config.Usefulls?.GetBehaviour<WandySpline>();
            light?.Create(Transform, BrokenPathWorldPoints, InTeleport, incompleted: false, null);
        }
        LayRoad(chain);
    }

    public bool IsTeleportInCoords(Cell coords)
    {
        foreach (var block in blocks)
            if (block.BlockType == ConstructionBlock.TypeOfBlock.Portal && block.InitialWorldGridConnectionPoints is [var cell, ..]
                && cell == coords) return true;
        return false;
    }

    public Vector2 GetWorldStartPoint() => PointOn(GroundLeft, StartPointX);

    public Vector2 GetWorldTargetPoint() => PointOn(GroundRight, TargetPointX);

    /// <summary>The road so many metres from its start.</summary>
    public ConstructionPathPointInfo GetPathPointInfo(float meter)
    {
        if (Path == null) return new(GroundLeft, GetWorldStartPoint());
        float left = Math.Clamp(meter, 0, PathLength);
        int index = 0;
        while (index < Path.Count - 1 && left > Path[index].ActualLength) left -= Path[index++].ActualLength;
        var part = Path[index];
        var point = part.GetInterpolatedPoint(left);
        if (PathBroken) return new(part.Item as ConstructionGround, point);
        part.GetMovePoints(out var from, out var to);
        return new(part.Item, from, to, point);
    }

    /// <summary>How far along the road something is a physics step later.</summary>
    /// <param name="speed">Units a second.</param>
    public float MoveAlong(float meter, float speed) => Math.Clamp(meter + speed * Time.PhysicsStep, 0, PathLength);

    /// <summary>How far it is along the road to the first gate, if there is one.</summary>
    public float? GetPortalPathCoord()
    {
        if (Path == null || PathBroken) return null;
        float way = 0;
        foreach (var part in Path)
        {
            if (part.Item is ConstructionPortalRoad) return way;
            way += part.ActualLength;
        }
        return null;
    }

    void TraceRoad(List<Cell> cellsBack)
    {
        BrokenPathWorldPoints.Clear();
        InTeleport.Clear();
        bool hasPortals = blocks.Exists(static block => block.BlockType == ConstructionBlock.TypeOfBlock.Portal);
        for (int i = cellsBack.Count - 1; i >= 0; i--)
        {
            BrokenPathWorldPoints.Add(new(Controller!.Grid.GridToWorld(cellsBack[i]), 0));
            InTeleport.Add(hasPortals && IsTeleportInCoords(cellsBack[i]));
        }
    }

    void LayRoad(List<ConstructionItem> chain)
    {
        Path = new(chain.Count);
        for (int i = 0; i < chain.Count; i++)
        {
            var part = new ConstructionPathPart(chain[i], i == 0 ? StartPointX : null, i == chain.Count - 1 ? TargetPointX : null);
            Path.Add(part);
            PathLength += part.ActualLength;
            if (chain[i] is ConstructionBlock block) block.PartOfPath = true;
            if (chain[i] is not ConstructionPortalRoad road) continue;
            road.TeleportA.SetInput();
            road.TeleportB.SetOutput();
        }
    }

    Vector2 PointOn(ConstructionGround ground, float x)
    {
        var line = ground.LocalToWorldPoints(Controller!.Grid, ground.MovePoints);
        return new(x, GetMovingPathY(line, x, out _)
            ?? throw new InvalidOperationException($"\"{ground.SceneObject.Path}\" has no ground at {x}."));
    }
}
