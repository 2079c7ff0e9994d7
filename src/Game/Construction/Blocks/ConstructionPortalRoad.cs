namespace Gameplay.Construction;

/// <summary>The invisible road from portal A to portal B. It has neither a collider nor a body.</summary>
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

    /// <summary>Takes its points from where its portals stand now.</summary>
    public override void PrecalculateWorldPoints()
    {
        ConnectionPoints = [WorldCell(TeleportA, TeleportA.ConnectionPoints), WorldCell(TeleportB, TeleportB.ConnectionPoints)];
        MovePoints = [WorldCell(TeleportA, TeleportA.MovePoints), WorldCell(TeleportB, TeleportB.MovePoints)];
        base.PrecalculateWorldPoints();
    }

    Cell WorldCell(ConstructionBlockPortal gate, List<Cell> points) => gate.LocalToWorldGridPoint(Grid, points[0]);
}
