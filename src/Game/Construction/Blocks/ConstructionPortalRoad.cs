namespace Gameplay.Construction;

/// <summary>The hidden road from one gate to another. It has neither shape nor body.</summary>
public sealed class ConstructionPortalRoad : ConstructionBlock
{
    public ConstructionBlockPortal TeleportA { get; private set; } = null!;

    public ConstructionBlockPortal TeleportB { get; private set; } = null!;

    public void Init(ConstructionStage parentStage, ConstructionBlockPortal teleportA, ConstructionBlockPortal teleportB)
    {
        BlockType = TypeOfBlock.PortalRoad;
        TeleportA = teleportA;
        TeleportB = teleportB;
        ID = "PortalRoad";
        UserCanMove = false;
        InitSelf(parentStage);
        PrecalculateWorldPoints();
    }

    /// <summary>It runs wherever its gates stand now.</summary>
    public override void PrecalculateWorldPoints()
    {
        ConnectionPoints = [WorldCell(TeleportA, TeleportA.ConnectionPoints), WorldCell(TeleportB, TeleportB.ConnectionPoints)];
        MovePoints = [WorldCell(TeleportA, TeleportA.MovePoints), WorldCell(TeleportB, TeleportB.MovePoints)];
        base.PrecalculateWorldPoints();
    }

    Cell WorldCell(ConstructionBlockPortal gate, List<Cell> points) => gate.LocalToWorldGridPoint(Grid, points[0]);
}
