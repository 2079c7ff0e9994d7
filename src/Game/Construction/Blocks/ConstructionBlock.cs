using Engine;
using Engine.Physics;
using Engine.Rendering;
using Modules.General.HelperClasses;

namespace Gameplay.Construction;

/// <summary>
/// A piece of a bridge. At rest it sits on a grid cell, unrotated and unscaled, and its own cells are offsets from that cell.
/// Its drag, its model and its tension have classes of their own: <see cref="BlockDrag"/>, <see cref="BlockVisual"/> and
/// <see cref="BlockTension"/>.
/// </summary>
public class ConstructionBlock : ConstructionItem, ITriggerListener
{
    /// <summary>The linear and angular drag of a block in free fall.</summary>
    public const float FreeDrag = .12f;

    protected const float CreationWavePower = 1, DestroyingWavePower = -1;

    /// <summary>The drag of a block that dangles from a bolt.</summary>
    const float HangingDrag = 7;

    /// <summary>The drag of a plank in a standing road. A bad bridge sags for half a second and more, long enough to see where.</summary>
    const float AnchoredDrag = 35;

    /// <summary>A joint's slack, spring and damper when the stage's coefficients are 1.</summary>
    const float PinSlack = .01f, PinSpring = 1000, PinDamper = 80;

    /// <summary>The lifetimes of the effects, in real seconds.</summary>
    const float PlacingLifetime = 1.5f, DestroyingLifetime = 2, SplashLifetime = 3;

    const float PlacingScale = .125f;

    /// <summary>Smaller than the hero's splash, which must stand out among everything that falls with him.</summary>
    const float SplashScale = .45f;

    static readonly PerWorld<int> touchPrioritiesCounter = new(() => 0);

    /// <summary>The id of its kind, which it shares with its palette entry.</summary>
    [Authored] public string ID = "";
    [Authored] public TypeOfBlock BlockType;
    [Authored] public bool UserCanMove = true;

    /// <summary>Its palette icon, and the one that is shown while <see cref="AbTestData.useOldConnections"/> is on.</summary>
    [Authored] public Sprite? Icon, OldIcon;

    /// <summary>The template that this block was made from.</summary>
    [Authored] public AssetLink? OriginalConstructionBlock;

    /// <summary>The local cells where it connects to other blocks; four at most.</summary>
    [Authored] public List<Cell> ConnectionPoints = [];

    /// <summary>The local cells along which a rider moves; empty for a block that can't be walked on.</summary>
    [Authored] public List<Cell> MovePoints = [];

    /// <summary>The local point that the block is held by, unless a mouse has grabbed it elsewhere.</summary>
    [Authored] public Vector2 DraggingAnchor;

    /// <summary>The shadow that shows where a dragged block would land. May be null.</summary>
    [Authored] public Transform? shadowQuad;

    /// <summary>Effect templates; each may be null.</summary>
    [Authored] public SceneObject? DestroyingFX, PlacingFX, WoodChipsFX;

    /// <summary>Inactive child effects for a hard strain: of a block that the player can move, and of one that he can't.</summary>
    [Authored] public List<SceneObject> WoodenPartFXs = [], MetallicPartFXs = [];

    readonly List<ConstructionNode> connectedNodes = [];
    readonly BlockVisual visual;
    readonly BlockDrag drag;
    readonly BlockTension tension;

    /// <summary>Reused, and sized for a block's two ends, so that a ride allocates nothing.</summary>
    readonly List<Vector2> actualMovePoints = new(capacity: 2);

    Body? body;
    bool hasHitWater;

    public ConstructionBlock()
    {
        visual = new(this);
        drag = new(this, visual);
        tension = new(this, visual);
    }

    public enum TypeOfBlock
    {
        Unknown,
        /// <summary>A light rod that can't be walked on.</summary>
        Connection,
        Road,
        Portal,
        /// <summary>The invisible road between two portals.</summary>
        PortalRoad,
        Balloon,
        /// <summary>A rod that the player can't move.</summary>
        StaticConnection,
        /// <summary>A connection that stays kinematic during the ride.</summary>
        FixedConnection,
        /// <summary>A road that stays kinematic during the ride.</summary>
        FixedRoad,
        Weight,
    }

    /// <summary>Null until <see cref="InitSelf"/>, so also while a new block is dragged out of the palette.</summary>
    public ConstructionStage? Stage { get; protected set; }

    /// <summary>Of several blocks under the pointer, the one with the highest priority is grabbed: the one released last.</summary>
    public int TouchPriority { get; private set; }

    public bool InDragging => drag.IsActive;

    /// <summary>Whether its drop was rejected. It is destroyed at the end of the frame and can't be grabbed any more.</summary>
    public bool InDestroyingProcess => drag.IsRejected;

    /// <summary>Whether the stage's path runs over this block.</summary>
    public bool PartOfPath { get; set; }

    // Its connection and move points in world space, as of the last PrecalculateWorldPoints.
    public List<Cell> InitialWorldGridConnectionPoints { get; private set; } = [];
    public List<Vector2> InitialWorldConnectionPoints { get; private set; } = [];
    public List<Cell> InitialWorldGridMovePoints { get; private set; } = [];
    public List<Vector2> InitialWorldMovePoints { get; private set; } = [];

    /// <summary>Whether it is a balloon or a weight, which hangs on one node and whose rotation causes no tension.</summary>
    public bool IsAttachment => BlockType is TypeOfBlock.Balloon or TypeOfBlock.Weight;

    /// <summary>The centre of the balloon or weight where it hangs now, in world space; null for other blocks.</summary>
    public virtual Vector3? AttachmentCenter => null;

    /// <summary>The block's model, which eases after the block while the player builds.</summary>
    public Transform VisualRoot => visual.Root;

    /// <summary>The tension at each connection point, from 0 to 1.</summary>
    public float[] ConnectionPointTensions => tension.Values;

    /// <summary>The nodes of the simulated road that hold this block.</summary>
    public IReadOnlyList<ConstructionNode> ConnectedNodes => connectedNodes;

    /// <summary>The tilt, in degrees, that its nodes compare with that of their other blocks.</summary>
    public float AngleInNode => IsAttachment ? 0 : ConstructionUtils.AngleToHorinzont(Transform.Right.AsVector2());

    public bool IsKinematic => GetRigidbody() is { Kinematic: true };

    protected ConstructionGrid Grid => Stage!.Controller!.Grid;

    /// <summary>Registers the block with a stage.</summary>
    public virtual void InitSelf(ConstructionStage? stage)
    {
        Stage = stage;
        stage?.OnNewBlock(this);
        OnInitSelf();
    }

    /// <summary>Called by the stage in each frame.</summary>
    public virtual void UpdateSelf(float deltaTime) { }

    // ---- grid points ----

    /// <summary>Records where the block's points are now. The path search and the nodes read these lists.</summary>
    public virtual void PrecalculateWorldPoints()
    {
        InitialWorldGridConnectionPoints = LocalToWorldGridPoints(Grid, ConnectionPoints);
        InitialWorldConnectionPoints = LocalToWorldPoints(Grid, ConnectionPoints);
        InitialWorldGridMovePoints = LocalToWorldGridPoints(Grid, MovePoints);
        InitialWorldMovePoints = LocalToWorldPoints(Grid, MovePoints);
    }

    /// <summary>The world cells of its connection points, from its current transform.</summary>
    public List<Cell> GetConnectionsOnGrid() => LocalToWorldGridPoints(Grid, ConnectionPoints);

    /// <summary>Its move points in world space, from its current transform. The next call overwrites the list.</summary>
    public IReadOnlyList<Vector2> GetActualMovePointPositions()
    {
        actualMovePoints.Clear();
        foreach (var point in MovePoints) actualMovePoints.Add(LocalToWorldPoint(Grid, point));
        return actualMovePoints;
    }

    /// <summary>The index of the connection point that was recorded at a cell, or -1.</summary>
    public int HasConnectionPointAtWorldGrid(Cell worldGridPoint) => InitialWorldGridConnectionPoints.IndexOf(worldGridPoint);

    /// <summary>How many of these cells one of its connection points lies on now.</summary>
    public int GetMatchedConnectionPointsCount(List<Cell> worldGridConnectionPoints)
    {
        int count = 0;
        foreach (var cell in worldGridConnectionPoints)
            if (ConnectsAt(cell)) count++;
        return count;
    }

    /// <summary>The world position of a local cell.</summary>
    public Vector3 GridToWorldPosition(Cell point2Int) => Transform.ToWorld(new(Grid.GridToWorld(point2Int), 0));

    // ---- dragging ----

    /// <summary>Whether all of these cells, moved by a world offset, lie where the player may build.</summary>
    public static bool IsAveryPointsOnAvailableGrid(ConstructionGrid grid, ConstructionStage stage, List<Cell> points, Vector2 offset)
    {
        foreach (var point in points)
            if (!stage.IsPointOnAvailIngameGrid(grid.WorldToGrid(grid.GridToWorld(point) + offset))) return false;
        return true;
    }

    /// <summary>Begins a drag, which ends with one of the two callbacks when the pointer is released.</summary>
    /// <param name="onDragFailed">Gets the block's <see cref="ID"/>; the block then destroys itself.</param>
    /// <param name="grabPoint">The world point where a placed block was grabbed; null for a new block from the palette.</param>
    public void StartDragging(Action<ConstructionBlock>? onDragFinished, Action<string>? onDragFailed, Vector2? grabPoint = null)
    {
        DisablePhysics();
        drag.Begin(onDragFinished, onDragFailed, grabPoint);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        if (BlockType == TypeOfBlock.Balloon) Env.Instance.Sound.Balls.Play(Transform.Position);
        else Env.Instance.Sound.PartTakeToField.Play(Transform.Position);
        if (Stage != null) Stage.LastMovedBlockType = BlockType;
        if (IsAttachment) BalloonConnectionTarget.ShowAll(BlockType);
        UpdateDragging();
    }

    /// <summary>One frame of a drag: follows the pointer or, once that is released, places or rejects the block.</summary>
    public void UpdateDragging()
    {
        bool isOnGrid = TryToSnap(out var worldPosition, out var worldSnappedPosition);
        var stage = HostRoom.Construction!.CurrentStage!;
        bool isValid = isOnGrid && (!IsAttachment || stage.IsValidePointForBalloon(worldSnappedPosition));
        bool isFree = isValid && (IsAttachment || !stage.HasDuplicatesInThisPlace(this, worldSnappedPosition));
        if (Pointers.Primary.IsHeld)
        {
            drag.Hold(worldPosition, isValid ? worldSnappedPosition : null, isFree);
            if (isValid) CheckForNewSnappedPosition(worldSnappedPosition);
        }
        else if (isFree) drag.Accept(worldSnappedPosition);
        else drag.Reject();
    }

    /// <summary>Finds where the pointer holds the block, and the cell that it would take.</summary>
    /// <returns>False if the block would reach out of the stage's build area there.</returns>
    public bool TryToSnap(out Vector3 worldPosition, out Vector3 worldSnappedPosition) =>
        drag.TrySnap(out worldPosition, out worldSnappedPosition);

    /// <summary>Plays a haptic if the block has snapped to a new cell, unless the last one was just now.</summary>
    public void CheckForNewSnappedPosition(Vector3 worldSnappedPosition) => drag.OnSnapped(worldSnappedPosition);

    public void IncreaseTouchPriority() => TouchPriority = ++touchPrioritiesCounter.Value;

    /// <summary>Enables the trigger colliders of a block that the player can't move.</summary>
    public void EnableUnmovableColliders() => SwitchUnmovableColliders(true);

    public void DisableUnmovableColliders() => SwitchUnmovableColliders(false);

    // ---- effects ----

    public void MakePlacingFX()
    {
        foreach (var point in LocalToWorldPoints(Grid, ConnectionPoints))
            ConstructionUtils.SpawnFX(PlacingFX, SceneObject.Layer, new(point, 0), PlacingScale, PlacingLifetime);
        if (BlockType == TypeOfBlock.Balloon) Env.Instance.Sound.BallsSetup.Play(Transform.Position);
        else Env.Instance.Sound.PartIn.Play(Transform.Position);
        Env.Instance.Taptic.Make(HapticPreset.LightImpact);
        CreateCreationWave();
    }

    public void SpawnDestroyingFX()
    {
        var position = Transform.Position + visual.Offset;
        ConstructionUtils.SpawnFX(DestroyingFX, SceneObject.Layer, position, scale: 1, DestroyingLifetime);
        if (BlockType == TypeOfBlock.Balloon) Env.Instance.Sound.Balls.Play(Transform.Position);
        else Env.Instance.Sound.PartOut.Play(position);
        CreateDestroyingWave();
    }

    public virtual void CreateCreationWave() => Stage!.WaveSource!.CreateWave(VisualRoot.Position, CreationWavePower);

    public virtual void CreateDestroyingWave() => Stage!.WaveSource!.CreateWave(VisualRoot.Position, DestroyingWavePower);

    /// <summary>Shows the material set that fits <see cref="UserCanMove"/>, if that has changed.</summary>
    public void UpdateMaterials() => visual.UpdateMaterials();

    // ---- tension ----

    /// <summary>Sets the tension of a connection point; a higher earlier value decays. Call it once a physics step.</summary>
    public void SetTension(int connectionIndex, float tension) => this.tension.Set(connectionIndex, tension);

    public float GetMaxTension() => tension.Max;

    /// <summary>The tension of the last connection point, which lies ahead of the rider.</summary>
    public float GetNearestRightConnectionPointTension() =>
        ConnectionPoints.Count == 0 ? 0 : ConnectionPointTensions[ConnectionPoints.Count - 1];

    /// <summary>Lowers the block's grade, if this one is worse. A block with a lower grade shows cracks.</summary>
    public void UpdateStarsForThisBlock(int stars) => tension.LowerStars(stars);

    /// <summary>Clears the tensions and the grade; the materials follow in the next frame.</summary>
    public void ResetTensions() => tension.Reset();

    public void ResetVisualTensions()
    {
        ResetTensions();
        UpdateVisualTensions();
    }

    /// <summary>Writes the connection points and their tensions into the block's materials.</summary>
    public void UpdateVisualTensions() => tension.Show();

    public virtual void ResetConnectedNodesInfo() => connectedNodes.Clear();

    public virtual void OnNodeConnected(ConstructionNode node) => connectedNodes.Add(node);

    public virtual void OnNodeDisconnected(ConstructionNode node) => connectedNodes.Remove(node);

    // ---- physics ----

    /// <summary>Null for a portal road.</summary>
    public Body? GetRigidbody() => body ??= GetComponent<Body>();

    public void UpdateMass()
    {
        var tuning = Env.Instance.Overrides;
        if (BlockType == TypeOfBlock.Road) GetRigidbody()!.Mass = tuning.RoadBlockMass;
        if (BlockType == TypeOfBlock.Connection) GetRigidbody()!.Mass = tuning.ConnectionBlockMass;
    }

    public virtual void EnablePhysics()
    {
        if (BlockType is TypeOfBlock.FixedConnection or TypeOfBlock.FixedRoad) return;
        visual.Settle();
        GetRigidbody()?.Kinematic = false;
    }

    public void DisablePhysics() => GetRigidbody()?.Kinematic = true;

    /// <summary>Whether the block connects at one of these cells. Both outputs are the first such cell.</summary>
    public bool HasConnectionAt(List<Cell> worldGridPoints, out Cell ownWorldPointConnector, out Cell otherWorldPointConnector)
    {
        var cells = GetConnectionsOnGrid();
        int index = cells.FindIndex(worldGridPoints.Contains);
        ownWorldPointConnector = index < 0 ? default : cells[index];
        otherWorldPointConnector = ownWorldPointConnector;
        return index >= 0;
    }

    /// <summary>Pins this block to another one at the cell that they share. They may rotate about it, and part a little.</summary>
    public void CreateJoint(Cell ownWorldPointConnector, Cell otherWorldPointConnector, ConstructionBlock otherBlock) =>
        AddComponent<SlackPin>(pin =>
    {
        pin.ConnectedBody = otherBlock.GetRigidbody();
        pin.Anchor = Transform.ToLocal(new(Grid.GridToWorld(otherWorldPointConnector), 0));
        if (Stage!.Controller!.IsBonusLevel) return;
        pin.Slack = PinSlack * Stage.PhysicsSpringCoeff;
        pin.Spring = PinSpring * Stage.PhysicsSpringCoeff;
        pin.Damper = PinDamper * Stage.PhysicsDamperCoeff;
    });

    public void RemoveAllJoints()
    {
        foreach (var joint in GetComponentsInChildren<Joint>()) joint.Break();
    }

    /// <summary>Cuts the joints between this block and another one.</summary>
    /// <returns>Whether there were any.</returns>
    internal bool CutJointsWith(ConstructionBlock other)
    {
        if (GetRigidbody() is not { } own || other.GetRigidbody() is not { } otherBody) return false;
        bool hasCut = false;
        for (int i = own.Joints.Count - 1; i >= 0; i--)
        {
            if (!own.Joints[i].Connects(own, otherBody)) continue;
            own.Joints[i].Break();
            hasCut = true;
        }
        return hasCut;
    }

    /// <summary>Damps a plank that is joined, directly or through other blocks, to a kinematic one.</summary>
    internal void DampAsAnchored()
    {
        if (BlockType == TypeOfBlock.Road) SetDrag(AnchoredDrag);
    }

    /// <summary>Damps a block that dangles from a bolt in the ground. It can't collide with that ground, so it must not swing.</summary>
    internal void DampAsDangling() => SetDrag(HangingDrag);

    /// <summary>Lets the block fall freely and land on the ground, which a standing road passes through.</summary>
    internal void BecomeDebris()
    {
        if (BlockType != TypeOfBlock.Balloon) SetDrag(FreeDrag);
        foreach (var collider in GetComponentsInChildren<Collider>())
            if (!collider.IsTrigger) collider.SceneObject.Layer = ConstructionLayers.Debris;
    }

    // ---- life cycle ----

    protected virtual void OnStart() { }

    protected virtual void OnInitSelf() { }

    protected virtual void OnDestroingSelf() { }

    protected override void OnCreated()
    {
        if (BlockType == TypeOfBlock.StaticConnection) UserCanMove = false;
        drag.InitShadow();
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
        if (!IsBuildingStage)
        {
            if (InDragging) drag.Reject();
            return;
        }
        if (InDragging) UpdateDragging();
        if (!InDestroyingProcess) visual.Follow();
    }

    protected override void OnDestroyed() => OnDestroingSelf();

    void ITriggerListener.OnTriggerEnter(Collider own, Collider other)
    {
        if (InDragging || hasHitWater || other.SceneObject.Tag != "Water") return;
        hasHitWater = true;
        if (!Env.Instance.Overrides.IngameParticlesEnabled) return;
        Env.Instance.Sound.CharWaterHit.Play(Transform.Position);
        var position = other.ClosestPoint(Transform.Position);
        ConstructionUtils.SpawnFX(HostRoom.WaterSplash, SceneObject.Layer, position, SplashScale, SplashLifetime);
    }

    bool ConnectsAt(Cell worldGridPoint)
    {
        foreach (var point in ConnectionPoints)
            if (LocalToWorldGridPoint(Grid, point) == worldGridPoint) return true;
        return false;
    }

    void SwitchUnmovableColliders(bool enabled)
    {
        if (UserCanMove) return;
        foreach (var collider in GetComponentsInChildren<Collider>())
            if (collider.IsTrigger) collider.Enabled = enabled;
    }

    void SetDrag(float amount)
    {
        if (GetRigidbody() is not { } own) return;
        own.Drag = amount;
        own.AngularDrag = amount;
    }
}
