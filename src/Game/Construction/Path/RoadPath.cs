namespace Gameplay.Construction;

/// <summary>The result of a stage's last path search: the road from ground to ground, or the dead ends where there is none.</summary>
/// <param name="blocks">The stage's own list.</param>
sealed class RoadPath(ConstructionStage stage, List<ConstructionBlock> blocks)
{
    /// <summary>Null while there is no road.</summary>
    public List<ConstructionPathPart>? Parts { get; private set; }

    public float Length { get; private set; }

    public bool IsBroken { get; set; }

    public HashSet<Cell> DeadEndsFromLeft { get; private set; } = [];

    public HashSet<Cell> DeadEndsFromRight { get; private set; } = [];

    public HashSet<ConstructionBlock> ReachedBlocks { get; } = [];

    /// <summary>Rises with each search.</summary>
    public int Version { get; private set; } = -1;

    /// <summary>The polyline from the start, as far as the road goes.</summary>
    public List<Vector3> Points { get; } = [];

    public List<bool> IsPortalPoint { get; } = [];

    /// <summary>Searches the road, and marks the blocks and the portals that it uses.</summary>
    public void Search()
    {
        Version++;
        ReachedBlocks.Clear();
        foreach (var block in blocks)
        {
            block.PartOfPath = false;
            (block as ConstructionBlockPortal)?.SetInactive();
        }
        var items = ConstructionUtils.FindPath(stage.GroundLeft, stage.GroundRight, blocks, out var deadEnds, ReachedBlocks, out var cells);
        cells.Reverse();
        if (items != null) cells.Add(stage.GroundRight.InitialWorldGridMovePoints[0]);
        SetPoints(cells);
        Parts = null;
        Length = 0;
        IsBroken = items == null;
        DeadEndsFromLeft = IsBroken ? deadEnds : [];
        DeadEndsFromRight = IsBroken
            ? ConstructionUtils.FindUnconnectedEndPoints(stage.GroundLeft, stage.GroundRight, blocks, ReachedBlocks)
            : [];
        if (items != null) SetParts(items);
    }

    /// <inheritdoc cref="ConstructionStage.GetPathPointInfo"/>
    public ConstructionPathPointInfo Sample(float meter)
    {
        if (Parts == null) return new(stage.GroundLeft, stage.GetWorldStartPoint());
        float remaining = Math.Clamp(meter, 0, Length);
        int index = 0;
        while (index < Parts.Count - 1 && remaining > Parts[index].ActualLength) remaining -= Parts[index++].ActualLength;
        var part = Parts[index];
        var point = part.GetInterpolatedPoint(remaining);
        if (IsBroken) return new(part.Item as ConstructionGround, point);
        part.GetMovePoints(out var from, out var to);
        return new(part.Item, from, to, point);
    }

    /// <inheritdoc cref="ConstructionStage.GetPortalPathCoord"/>
    public float? FindPortal()
    {
        if (Parts == null || IsBroken) return null;
        float distance = 0;
        foreach (var part in Parts)
        {
            if (part.Item is ConstructionPortalRoad) return distance;
            distance += part.ActualLength;
        }
        return null;
    }

    void SetPoints(List<Cell> cells)
    {
        Points.Clear();
        IsPortalPoint.Clear();
        // Saves a scan of all blocks for each cell.
        bool hasPortals = blocks.Exists(static block => block.BlockType == ConstructionBlock.TypeOfBlock.Portal);
        foreach (var cell in cells)
        {
            Points.Add(new(stage.Controller!.Grid.GridToWorld(cell), 0));
            IsPortalPoint.Add(hasPortals && stage.IsTeleportInCoords(cell));
        }
    }

    void SetParts(List<ConstructionItem> items)
    {
        Parts = new(items.Count);
        for (int i = 0; i < items.Count; i++)
        {
            float? fromX = i == 0 ? stage.StartPointX : null, toX = i == items.Count - 1 ? stage.TargetPointX : null;
            var part = new ConstructionPathPart(items[i], fromX, toX);
            Parts.Add(part);
            Length += part.ActualLength;
            if (items[i] is ConstructionBlock block) block.PartOfPath = true;
            if (items[i] is not ConstructionPortalRoad portalRoad) continue;
            portalRoad.TeleportA.SetInput();
            portalRoad.TeleportB.SetOutput();
        }
    }
}
