using Engine;
using Engine.Physics;
using Engine.Rendering;
using Modules.General.HelperClasses;

namespace Gameplay.Construction;

/// <summary>
/// A piece that roads are built of. At rest it sits on a cell, upright and unscaled; its own cells are counted from there.
/// </summary>
public partial class ConstructionBlock : ConstructionItem, ITriggerListener
{
    public enum TypeOfBlock
    {
        Unknown,
        /// <summary>Light, holds things together, can't be walked on.</summary>
        Connection,
        Road,
        Portal,
        /// <summary>The hidden way between two portals.</summary>
        PortalRoad,
        Balloon,
        /// <summary>Can't be moved by the player.</summary>
        StaticConnection,
        /// <summary>Stays where it is, however hard the road pulls.</summary>
        FixedConnection,
        FixedRoad,
        Weight,
    }

    static readonly PerWorld<int> touchPrioritiesCounter = new(() => 0);

    /// <summary>Names the kind; blocks of the palette and blocks that stand share it.</summary>
    [Authored] public string ID = "";
    [Authored] public TypeOfBlock BlockType;
    [Authored] public bool UserCanMove = true;

    /// <summary>Its picture in the palette, and the one it had in the first edition of the blocks.</summary>
    [Authored] public Sprite? Icon, OldIcon;

    /// <summary>The template that this block was made from.</summary>
    [Authored] public AssetLink? OriginalConstructionBlock;

    /// <summary>Where it holds on to others; four at most.</summary>
    [Authored] public List<Cell> ConnectionPoints = [];

    /// <summary>Where one walks over it.</summary>
    [Authored] public List<Cell> MovePoints = [];

    public ConstructionStage? Stage { get; protected set; }

    /// <summary>Of several blocks under the finger, the one with the highest is taken: the one last let go.</summary>
    public int TouchPriority { get; private set; }

    /// <summary>On its way out; it can't be taken any more.</summary>
    public bool InDestroyingProcess { get; private set; }

    /// <summary>The road that was found runs over this block.</summary>
    public bool PartOfPath { get; set; }

    public List<Cell> InitialWorldGridConnectionPoints { get; private set; } = [];
    public List<Vector2> InitialWorldConnectionPoints { get; private set; } = [];
    public List<Cell> InitialWorldGridMovePoints { get; private set; } = [];
    public List<Vector2> InitialWorldMovePoints { get; private set; } = [];

    /// <summary>Balloons and weights hang on a node and add nothing to its strain.</summary>
    public bool HangsLoose => BlockType is TypeOfBlock.Balloon or TypeOfBlock.Weight;

    protected ConstructionGrid Grid => Stage!.Controller!.Grid;

    /// <summary>Makes the block part of a stage.</summary>
    public virtual void InitSelf(ConstructionStage? stage)
    {
        Stage = stage;
        stage?.OnNewBlock(this);
        OnInitSelf();
    }

    /// <summary>Called by the stage each frame.</summary>
    public virtual void UpdateSelf(float deltaTime) { }

    /// <summary>Takes down where the block is now; the road is found by that.</summary>
    public virtual void PrecalculateWorldPoints()
    {
        InitialWorldGridConnectionPoints = LocalToWorldGridPoints(Grid, ConnectionPoints);
        InitialWorldConnectionPoints = LocalToWorldPoints(Grid, ConnectionPoints);
        InitialWorldGridMovePoints = LocalToWorldGridPoints(Grid, MovePoints);
        InitialWorldMovePoints = LocalToWorldPoints(Grid, MovePoints);
    }

    public List<Cell> GetConnectionsOnGrid() => LocalToWorldGridPoints(Grid, ConnectionPoints);

    public List<Vector2> GetActualMovePointPositions() => LocalToWorldPoints(Grid, MovePoints);

    /// <summary>One of them, for callers in a hurry.</summary>
    public Vector2 GetActualMovePoint(int index) => LocalToWorldPoint(Grid, MovePoints[index]);

    /// <summary>The connection point at a cell, or -1.</summary>
    public int HasConnectionPointAtWorldGrid(Cell worldGridPoint) => InitialWorldGridConnectionPoints.IndexOf(worldGridPoint);

    public int GetMatchedConnectionPointsCount(List<Cell> worldGridConnectionPoints) => worldGridConnectionPoints.Count(ConnectsAt);

    /// <summary>Whether one of its connection points lies on this cell now.</summary>
    public bool ConnectsAt(Cell worldGridPoint)
    {
        foreach (var point in ConnectionPoints)
            if (LocalToWorldGridPoint(Grid, point) == worldGridPoint) return true;
        return false;
    }

    public Vector3 GridToWorldPosition(Cell point2Int) => Transform.ToWorld(new(Grid.GridToWorld(point2Int), 0));

    public void IncreaseTouchPriority() => TouchPriority = ++touchPrioritiesCounter.Value;

    /// <summary>Lets fingers and others meet a block that the player can't move, or not.</summary>
    public void EnableUnmovableColliders() => SwitchUnmovableColliders(true);

    public void DisableUnmovableColliders() => SwitchUnmovableColliders(false);

    protected virtual void OnStart() { }

    protected virtual void OnInitSelf() { }

    protected virtual void OnDestroingSelf() { }

    protected override void OnCreated()
    {
        if (BlockType == TypeOfBlock.StaticConnection) UserCanMove = false;
        if (ShadowQuad != null) defaultShadowPosition = ShadowQuad.LocalPosition;
        HideShadow();
        foreach (var effect in WoodenPartFXs) effect.SetActive(false);
        foreach (var effect in MetallicPartFXs) effect.SetActive(false);
    }

    protected override void OnStarted()
    {
        UpdateMaterials();
        OnStart();
    }

    protected override void OnFrame()
    {
        if (InDragging && !IsBuildingStage) CancelDragging();
        else if (IsBuildingStage) UpdatePlacing();
    }

    protected override void OnDestroyed() => OnDestroingSelf();

    void SwitchUnmovableColliders(bool enabled)
    {
        if (UserCanMove) return;
        foreach (var collider in GetComponentsInChildren<Collider>()) if (collider.IsTrigger) collider.Enabled = enabled;
    }
}
