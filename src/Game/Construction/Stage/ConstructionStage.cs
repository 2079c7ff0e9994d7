using Engine;
using Engine.Physics;
using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>
/// One sub-level: a gap between two grounds, with its blocks, its palette, its build area and its keys. The road across it is
/// kept by a <see cref="RoadPath"/>, and its physics during a ride by a <see cref="RoadSimulation"/>.
/// </summary>
public sealed class ConstructionStage : ConstructionItem
{
    /// <summary>A pointer within this many units of a block's axis, or of a knot, is on it and not only near it.</summary>
    const float DirectHitDistance = .17f;

    /// <summary>The same for the centre of a balloon or weight.</summary>
    const float AttachmentRadius = .38f;

    [Authored] public ConstructionGround GroundLeft = null!, GroundRight = null!;

    /// <summary>The world x at which the ride begins on the left ground, and ends on the right one.</summary>
    [Authored] public float StartPointX, TargetPointX;

    /// <summary>The centre and the height, in world units, of what the camera shows of this stage.</summary>
    [Authored] public Vector2 CameraPosition;
    [Authored] public float CameraHeight;

    /// <summary>Keeps an empty palette visible until the stage's tutorial is finished.</summary>
    [Authored] public bool shouldIgnoreABTestForHideBlocksPanel;

    /// <summary>Suppresses the announcer at the hero's arrival.</summary>
    [Authored] public bool shouldIgnoreAnnouncerShowing;

    /// <summary>The corners, both included, of the cells where the player may build.</summary>
    [Authored] public Cell IngameGridMin, IngameGridMax;

    /// <summary>The palette.</summary>
    [Authored] public List<AvailableBlocksInfo> AvailableBlocks = [];

    /// <summary>Factors on the joints' damping, the rider's weight, the pulse of his steps, and the joints' spring and slack.</summary>
    [Authored] public float PhysicsDamperCoeff = 1, PhysicsMassCoeff = 1, PhysicsStepWeightCoeff = 1, PhysicsSpringCoeff = 1;

    [Authored] public ConstructionTutorial? Tutorial;

    readonly List<ConstructionBlock> blocks = [];
    readonly RoadPath road;
    readonly RoadSimulation simulation;

    // Scratch lists, so that a drag allocates nothing.
    readonly List<RayHit> hits = [];
    readonly List<Cell> draggedCells = [];

    List<ConstructionKey> keys = [];

    public ConstructionStage()
    {
        road = new(this, blocks);
        simulation = new(this, blocks);
    }

    // These four are null until InitSelfForRuntime.
    public ConstructionController? Controller { get; private set; }
    public ConstructionRestorer? Restorer { get; private set; }
    public ConstructionBlockWaveSource? WaveSource { get; private set; }
    public ConstructionGridView? GridView { get; private set; }

    /// <summary>The blocks of the construction, in the order of their registration.</summary>
    public IReadOnlyList<ConstructionBlock> Blocks => blocks;

    /// <summary>The keys that have not been collected.</summary>
    public IReadOnlyList<ConstructionKey> Keys => keys;

    /// <summary>The kind of the block that was last added, grabbed, dropped or removed.</summary>
    public TypeOfBlock LastMovedBlockType { get; set; } = TypeOfBlock.Road;

    /// <summary>The road from ground to ground; null while there is none.</summary>
    public List<ConstructionPathPart>? Path => road.Parts;

    /// <summary>In world units; 0 while there is no road.</summary>
    public float PathLength => road.Length;

    /// <summary>Whether the road is incomplete or has snapped.</summary>
    public bool PathBroken => road.IsBroken;

    /// <summary>The dead ends of the search from the left ground; empty while there is a road.</summary>
    public HashSet<Cell> UnconnectedStartPoints => road.DeadEndsFromLeft;

    /// <summary>The dead ends of the search from the right ground; empty while there is a road.</summary>
    public HashSet<Cell> UnconnectedEndPoints => road.DeadEndsFromRight;

    /// <summary>The blocks that the last search reached from either ground.</summary>
    public HashSet<ConstructionBlock> BlocksConnectedToEarth => road.ReachedBlocks;

    /// <summary>A counter that rises with each search, by which readers notice a new result.</summary>
    public int UnconnectedPointsHash => road.Version;

    /// <summary>The road's polyline from its start, as far as it goes.</summary>
    public List<Vector3> BrokenPathWorldPoints => road.Points;

    /// <summary>For each of <see cref="BrokenPathWorldPoints"/>, whether a portal stands there.</summary>
    public List<bool> InTeleport => road.IsPortalPoint;

    /// <summary>The cells where blocks are joined; empty unless the road is simulated.</summary>
    public IReadOnlyList<ConstructionNode> ConnectionNodes => simulation.Nodes;

    /// <summary>The highest tension since the last reset: below 1 unless the rider fell.</summary>
    public float MaxTension => simulation.MaxTension;

    /// <summary>3 while the road holds, 0 after a fall.</summary>
    public int Quality => simulation.Quality;

    GoldenPile? Pile => Controller!.GetComponentInChildren<GoldenPile>();

    /// <summary>Prepares the stage for play, and registers it with its controller.</summary>
    public void InitSelfForRuntime(ConstructionController controller)
    {
        Controller = controller;
        Restorer = new SceneObject("Restorer", Transform).AddComponent<ConstructionRestorer>();
        Restorer.Init(this);
        controller.OnNewStage(this);
        WaveSource = new(this);

        // The designer's blocks are recorded in any case, so additions are prevented only afterwards.
        bool isFullReset = Env.Instance.Overrides.FullResetBrigde;
        Restorer.PreventRemovingBlocks = isFullReset;
        foreach (var block in GetComponentsInChildren<ConstructionBlock>()) block.InitSelf(this);
        Restorer.PreventAddingBlocks = isFullReset;

        LastMovedBlockType = TypeOfBlock.Road;
        InitForBonuslevel();
        keys = GetComponentsInChildren<ConstructionKey>();
        CreateIngameGrid();
        SetGridVisibility(false);
    }

    /// <summary>Called by the controller in each frame.</summary>
    public void UpdateSelf(float deltaTime)
    {
        WaveSource?.UpdateSelf(deltaTime);
        PreventTransformations();
        foreach (var block in blocks) block.UpdateSelf(deltaTime);
        simulation.ShowTension();
        IngameGridMax = new(Math.Max(IngameGridMin.X, IngameGridMax.X), Math.Max(IngameGridMin.Y, IngameGridMax.Y));
    }

    // ---- build area ----

    public void CreateIngameGrid() => GridView = Env.Instance.Config.Usefulls?.GetBehaviour<ConstructionGridView>()
        ?.Create(Transform, Controller!.Grid, IngameGridMin, IngameGridMax);

    public void SetGridVisibility(bool isVisible)
    {
        if (isVisible) GridView?.Show();
        else GridView?.Hide();
    }

    public bool IsPointOnAvailIngameGrid(Cell point) => point.IsWithin(IngameGridMin, IngameGridMax);

    // ---- blocks ----

    /// <summary>Registers a block, and makes it kinematic.</summary>
    public void OnNewBlock(ConstructionBlock newBlock)
    {
        newBlock.DisablePhysics();
        blocks.Add(newBlock);
        Restorer?.OnAddBlockToConstruction(newBlock);
        LastMovedBlockType = newBlock.BlockType;
    }

    /// <summary>Unregisters a block, without destroying it.</summary>
    public void RemoveBlock(ConstructionBlock block)
    {
        blocks.Remove(block);
        LastMovedBlockType = block.BlockType;
    }

    /// <summary>For tools that destroy a block outside of play.</summary>
    public void OnBlockDestroy(ConstructionBlock block) => RemoveBlock(block);

    /// <summary>Creates a block of a palette kind and starts dragging it. Both callbacks get its id.</summary>
    /// <exception cref="ArgumentException">The palette has no such kind.</exception>
    public void CreateDraggedBlock(string originalBlockID, Action<string>? onDragFinished, Action<string>? onDragFailed)
    {
        var template = FindAvailableBlockByID(originalBlockID)
            ?? throw new ArgumentException($"The palette has no \"{originalBlockID}\".", nameof(originalBlockID));
        var block = Instantiate(template, Transform);
        block.PrevenScaleAndRotation();
        block.SceneObject.SetActive(true);
        block.StartDragging(newBlock =>
        {
            newBlock.InitSelf(this);
            onDragFinished?.Invoke(newBlock.ID);
            LastMovedBlockType = newBlock.BlockType;
        }, onDragFailed);
    }

    /// <summary>
    /// The block that a pointer's ray grabs: a balloon or weight that is seen there, or else what its touch collider says. Null if it hits
    /// nothing, or anything but movable blocks of this stage.
    /// </summary>
    /// <remarks>
    /// Touch colliders are wider than their blocks and overlap those of their neighbours. So a block that is under the pointer
    /// comes before one that is only near it. A balloon or weight, which hangs in front, comes before what it covers, but after all else
    /// if it is only near. Among equals the higher <see cref="ConstructionBlock.TouchPriority"/> wins.
    /// </remarks>
    public ConstructionBlock? Raycast(Ray ray)
    {
        if (FindAttachmentUnder(ray) is { } attachment) return attachment;
        // The camera looks down, so behind a block at a cliff's edge the ray goes on into the ground.
        Raycasts.CastAll(ray, hits, layers: Layers.RaycastMask & ~ConstructionLayers.IgnoredByPointer);
        var point = ConstructionUtils.IntersectPlane(ray);
        ConstructionBlock? best = null;
        var bestRank = default((bool, bool, int));
        foreach (var hit in hits)
        {
            var block = hit.Collider.GetComponentInParent<ConstructionBlock>();
            if (block is not { UserCanMove: true, InDestroyingProcess: false } || !ReferenceEquals(block.Stage, this)) return null;
            bool isOnBlock = point is { } at && MathF.Abs(hit.Collider.Transform.ToLocal(new(at, 0)).Y) <= DirectHitDistance;
            var rank = (!block.IsAttachment, isOnBlock, block.TouchPriority);
            if (best is not null && rank.CompareTo(bestRank) <= 0) continue;
            best = block;
            bestRank = rank;
        }
        return best;
    }

    /// <returns>The id of the removed block; null if none was removed.</returns>
    public string? TryToRemoveBlockFromConstructionByRay(Ray ray, bool needDestroyingFX) =>
        Raycast(ray) is { } block && TryToRemoveBlockFromConstruction(block, needDestroyingFX) ? block.ID : null;

    /// <summary>Destroys a block and refreshes the path, unless the palette has no entry that could take it back.</summary>
    public bool TryToRemoveBlockFromConstruction(ConstructionBlock? block, bool needDestroyingFX)
    {
        if (block == null || FindAvailableBlockByID(block.ID) == null) return false;
        if (needDestroyingFX) block.SpawnDestroyingFX();
        RemoveBlock(block);
        Restorer?.OnRemoveBlockFromConstruction(block);
        Destroy(block.SceneObject);
        Controller!.FullRefreshPath();
        LastMovedBlockType = block.BlockType;
        return true;
    }

    /// <summary>Whether another block already connects at every cell where this one would, at a world position.</summary>
    public bool HasDuplicatesInThisPlace(ConstructionBlock block, Vector3 worldPosition)
    {
        var grid = Controller!.Grid;
        draggedCells.Clear();
        foreach (var point in block.ConnectionPoints)
            draggedCells.Add(grid.WorldToGrid(grid.GridToWorld(point) + worldPosition.AsVector2()));
        foreach (var other in blocks)
            if (!ReferenceEquals(other, block) && other.GetMatchedConnectionPointsCount(draggedCells) == draggedCells.Count) return true;
        return false;
    }

    public void EnableUnmovableColliders()
    {
        foreach (var block in blocks) block.EnableUnmovableColliders();
    }

    public void DisableUnmovableColliders()
    {
        foreach (var block in blocks) block.DisableUnmovableColliders();
    }

    // ---- palette ----

    /// <summary>The block template of a palette entry; null if there is none.</summary>
    public ConstructionBlock? FindAvailableBlockByID(string blockID) =>
        AvailableBlocks.Find(available => available.Block.ID == blockID)?.Block;

    /// <summary>Adds an empty palette entry for every kind on the stage that has none, so that its blocks can be taken back.</summary>
    public void RefreshAvailableItemsList()
    {
        foreach (var block in blocks)
        {
            if (block.OriginalConstructionBlock is not { IsAssetExists: true } link || FindAvailableBlockByID(block.ID) != null) continue;
            var template = (link.GetAsset() as SceneObject)?.GetComponent<ConstructionBlock>();
            if (template != null) AvailableBlocks.Add(new() { Block = template });
        }
    }

    /// <summary>The kind of every block on the stage, then of every palette entry that is not empty. Kinds repeat.</summary>
    public List<TypeOfBlock> GetAllBlockTypes() =>
    [
        .. blocks.Select(block => block.BlockType),
        .. AvailableBlocks.Where(available => available.Count > 0).Select(available => available.Block.BlockType),
    ];

    // ---- keys ----

    /// <summary>Hides the keys if the player can't hold any more.</summary>
    public void RefreshKeys()
    {
        if (!HostRoom.AreKeysFull) return;
        foreach (var key in keys) key.SceneObject.SetActive(false);
    }

    /// <summary>Collects the first key that a character at this world position touches.</summary>
    public void CheckNearestKeys(Vector3 charPosition)
    {
        foreach (var key in keys)
        {
            if (!key.SceneObject.ActiveSelf || !key.IsTouching(charPosition)) continue;
            HostRoom.CollectKey(key.Transform.Position);
            keys.Remove(key);
            key.PlayGatheringFXesAndKillSelf();
            return;
        }
    }

    // ---- portals, balloons and weights ----

    /// <summary>Joins every two portals by invisible roads, one for each direction.</summary>
    public void CreatePortalRoads()
    {
        var portals = blocks.OfType<ConstructionBlockPortal>().ToList();
        foreach (var from in portals)
            foreach (var to in portals)
            {
                if (ReferenceEquals(from, to)) continue;
                new SceneObject("PortalRoad", Transform).AddComponent<ConstructionPortalRoad>().Init(this, from, to);
            }
    }

    /// <summary>Whether a portal stands on a cell.</summary>
    public bool IsTeleportInCoords(Cell coords)
    {
        foreach (var block in blocks)
            if (block.BlockType == TypeOfBlock.Portal && block.HasConnectionPointAtWorldGrid(coords) == 0) return true;
        return false;
    }

    /// <summary>The cells where balloons and weights can be tied on: the ends of blocks, but not at a portal or a girder.</summary>
    public List<Cell> GetAllPointsForBalloon() =>
        [.. blocks.SelectMany(block => block.InitialWorldGridConnectionPoints).Distinct().Where(IsBalloonPoint)];

    public bool IsValidePointForBalloon(Vector3 worldPosition) => IsBalloonPoint(Controller!.Grid.WorldToGrid(worldPosition));

    /// <summary>The balloon point nearest to a world position; null if none is less than so many units away.</summary>
    public Vector2? FindPointForBalloon(Vector2 worldPosition, float reach)
    {
        Vector2? nearest = null;
        foreach (var block in blocks)
            foreach (var cell in block.InitialWorldGridConnectionPoints)
            {
                var point = Controller!.Grid.GridToWorld(cell);
                float distance = Vector2.Distance(point, worldPosition);
                if (distance >= reach || !IsBalloonPoint(cell)) continue;
                nearest = point;
                reach = distance;
            }
        return nearest;
    }

    // ---- path ----

    /// <summary>Records the world points of the grounds and the blocks. Call it before <see cref="CalculatePath"/>.</summary>
    public void PrecalculateControlPoints()
    {
        GroundLeft.PrecalculateWorldMovePoints();
        GroundRight.PrecalculateWorldMovePoints();
        foreach (var block in blocks) block.PrecalculateWorldPoints();
    }

    /// <summary>Searches the road anew.</summary>
    /// <param name="highlightPathByWandy">Whether a light runs along a complete road, if the last moved block can be walked on.</param>
    public void CalculatePath(bool highlightPathByWandy)
    {
        road.Search();
        if (!highlightPathByWandy || PathBroken || WasSupportMovedLast) return;
        Env.Instance.Config.Usefulls?.GetBehaviour<WandySpline>()
            ?.Create(Transform, BrokenPathWorldPoints, InTeleport, incompleted: false, onFinish: null);
    }

    /// <exception cref="InvalidOperationException">The left ground doesn't reach <see cref="StartPointX"/>.</exception>
    public Vector2 GetWorldStartPoint() => PointOn(GroundLeft, StartPointX);

    /// <exception cref="InvalidOperationException">The right ground doesn't reach <see cref="TargetPointX"/>.</exception>
    public Vector2 GetWorldTargetPoint() => PointOn(GroundRight, TargetPointX);

    /// <summary>Samples the road at a distance from its start, which is clamped. Without a road it gives the start point.</summary>
    public ConstructionPathPointInfo GetPathPointInfo(float meter) => road.Sample(meter);

    /// <summary>The distance along the road one physics step later, at a speed in units a second.</summary>
    public float MoveAlong(float meter, float speed) => Math.Clamp(meter + speed * Time.PhysicsStep, 0, PathLength);

    /// <summary>The distance along the road to the first portal; null if it is broken or has none.</summary>
    public float? GetPortalPathCoord() => road.FindPortal();

    // ---- physics ----

    /// <summary>Joins the blocks and hands them to the physics; in a bonus level it also starts the pile.</summary>
    public void InitPhysics()
    {
        simulation.Start();
        Pile?.StartSpawn();
    }

    /// <summary>Removes the joints and makes every block kinematic where it is, also those that have broken off.</summary>
    public void StopSimulation()
    {
        simulation.Stop();
        LastMovedBlockType = TypeOfBlock.Road;
    }

    /// <summary>
    /// Presses a rider's weight on the block under a point. The force stays until the same rider presses elsewhere, so that
    /// the load doesn't depend on how often this is called.
    /// </summary>
    /// <param name="amplitude">0 for a smooth ride, up to 1 for a footfall.</param>
    /// <param name="presser">Tells the loads apart when there are several, such as a transport and a cart.</param>
    public void MakePressureByWeight(in ConstructionPathPointInfo pressingPoint, float amplitude, object? presser = null) =>
        simulation.Press(presser ?? this, pressingPoint, amplitude);

    /// <summary>Rebuilds <see cref="ConnectionNodes"/>.</summary>
    public void CalculateNodes() => simulation.CalculateNodes();

    /// <summary>Measures every connection and breaks the overstrained ones. Call it in each physics step of a ride.</summary>
    public void CheckTension()
    {
        simulation.MeasureTension();
        road.IsBroken = simulation.BreakOverstrained(road.IsBroken);
    }

    /// <summary>Whether no node holds the block.</summary>
    public bool IsBlockFullyFree(ConstructionBlock block) => !simulation.Holds(block);

    public void ResetMaxTension() => simulation.ResetGrade();

    public void OnCharacterFalling()
    {
        simulation.GradeAsFallen();
        EnableUnmovableColliders();
    }

    // ---- bonus levels ----

    /// <summary>Starts the sand or the axe, and connects the catchers to the room.</summary>
    public void InitForBonuslevel()
    {
        GetComponentInChildren<SandController>()?.Init(HostRoom.FinishDrawingHint);
        GetComponentInChildren<AxeCreationController>()?.Init(HostRoom.FinishDrawingHint);
        foreach (var floor in Controller!.GetComponentsInChildren<CoinsCatcher_Floor>())
            floor.Init(static _ => HostRoom.Controller?.OnCatcher_CoinOnTheFloor());
        foreach (var trolley in Controller.GetComponentsInChildren<CoinsCatcher_Trolley>())
            trolley.Init(static item =>
            {
                HostRoom.Controller?.OnCatcher_CoinInTheTrolley();
                item.SceneObject.SetActive(false);
            });
    }

    /// <summary>Destroys the items of the pile, if there is one: the bonus level is over.</summary>
    public void StopBonusItemsFallingProcess() => Pile?.DestroyPileItems();

    /// <summary>Whether the last moved block was a rod, a balloon or a weight, none of which can change the road.</summary>
    internal bool WasSupportMovedLast => LastMovedBlockType is TypeOfBlock.Connection or TypeOfBlock.Balloon or TypeOfBlock.Weight;

    /// <summary>The balloon or weight that is seen under the pointer, wherever the wind or its neighbours have moved it.</summary>
    ConstructionBlock? FindAttachmentUnder(Ray ray) => blocks
        .Where(block => block is { UserCanMove: true, InDestroyingProcess: false, AttachmentCenter: { } center }
            && (ray.DistanceTo(center) <= AttachmentRadius || ray.DistanceTo(block.Transform.Position) <= DirectHitDistance))
        .MaxBy(static block => block.TouchPriority);

    bool IsBalloonPoint(Cell cell)
    {
        bool isEnd = false;
        foreach (var block in blocks)
        {
            if (block.IsAttachment || block.InitialWorldGridConnectionPoints is not [var first, ..] cells) continue;
            if (first != cell && cells[^1] != cell) continue;
            if (block.BlockType is TypeOfBlock.Portal or TypeOfBlock.StaticConnection) return false;
            isEnd = true;
        }
        return isEnd;
    }

    Vector2 PointOn(ConstructionGround ground, float x)
    {
        var line = ground.LocalToWorldPoints(Controller!.Grid, ground.MovePoints);
        return new(x, GetMovingPathY(line, x, out _)
            ?? throw new InvalidOperationException($"\"{ground.SceneObject.Path}\" has no ground at {x}."));
    }
}
