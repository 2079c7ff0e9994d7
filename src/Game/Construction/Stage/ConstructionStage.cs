using Engine;
using Engine.Physics;

namespace Gameplay.Construction;

/// <summary>
/// One gap to bridge: what stands there, what the player may add and where, and how the road does. Levels have one after
/// another.
/// </summary>
public sealed partial class ConstructionStage : ConstructionItem
{
    readonly List<ConstructionBlock> blocks = [];
    readonly List<RayHit> hits = [];
    List<ConstructionKey> keys = [];

    /// <summary>The walk begins and ends on these, at the given x.</summary>
    [Authored] public ConstructionGround GroundLeft = null!, GroundRight = null!;
    [Authored] public float StartPointX, TargetPointX;

    [Authored] public Vector2 CameraPosition;
    [Authored] public float CameraHeight;

    [Authored] public bool shouldIgnoreABTestForHideBlocksPanel;
    [Authored] public bool shouldIgnoreAnnouncerShowing;

    /// <summary>Corners, both included, of the cells where the player may build.</summary>
    [Authored] public Cell IngameGridMin, IngameGridMax;
    [Authored] public List<AvailableBlocksInfo> AvailableBlocks = [];

    [Authored] public ConstructionTutorial? Tutorial;

    public ConstructionController? Controller { get; private set; }

    /// <summary>All blocks that belong to the road, in the order in which they came.</summary>
    public IReadOnlyList<ConstructionBlock> Blocks => blocks;

    /// <summary>The keys that are still to be got.</summary>
    public IReadOnlyList<ConstructionKey> Keys => keys;

    public ConstructionRestorer? Restorer { get; private set; }

    public ConstructionBlockWaveSource? WaveSource { get; private set; }

    public ConstructionGridView? GridView { get; private set; }

    /// <summary>The kind of the block that was last added, taken, dropped or removed.</summary>
    public ConstructionBlock.TypeOfBlock LastMovedBlockType { get; set; } = ConstructionBlock.TypeOfBlock.Road;

    public void InitSelfForRuntime(ConstructionController controller)
    {
        Controller = controller;
        bool fullReset = Env.Instance.Overrides.FullResetBrigde;
        Restorer = new SceneObject("Restorer", Transform).AddComponent<ConstructionRestorer>();
        Restorer.Stage = this;
        Restorer.Preinit();
        controller.OnNewStage(this);
        WaveSource = new(this);

        // What the designer built is recorded in any case.
        Restorer.PreventRemovingBlocks = fullReset;
        foreach (var block in GetComponentsInChildren<ConstructionBlock>()) block.InitSelf(this);
        Restorer.PreventAddingBlocks = fullReset;

        LastMovedBlockType = ConstructionBlock.TypeOfBlock.Road;
        keys = GetComponentsInChildren<ConstructionKey>();
        CreateIngameGrid();
        SetGridVisibility(false);
        InitForBonuslevel();
    }

    /// <summary>Called by the controller each frame.</summary>
    public void UpdateSelf(float deltaTime)
    {
        WaveSource?.UpdateSelf(deltaTime);
        PreventTransformations();
        foreach (var block in blocks) block.UpdateSelf(deltaTime);
        if (IsPhysical) ShowTension();
        IngameGridMax = new(Math.Max(IngameGridMin.X, IngameGridMax.X), Math.Max(IngameGridMin.Y, IngameGridMax.Y));
    }

    public void SetGridVisibility(bool isVisible)
    {
        if (isVisible) GridView?.Show();
        else GridView?.Hide();
    }

    // ---- blocks ----

    public void OnNewBlock(ConstructionBlock newBlock)
    {
        newBlock.DisablePhysics();
        blocks.Add(newBlock);
        Restorer?.OnAddBlockToConstruction(newBlock);
        LastMovedBlockType = newBlock.BlockType;
    }

    public void RemoveBlock(ConstructionBlock block)
    {
        blocks.Remove(block);
        LastMovedBlockType = block.BlockType;
    }

    /// <summary>For whoever destroys a block of the road by himself.</summary>
    public void OnBlockDestroy(ConstructionBlock block) => RemoveBlock(block);

    /// <summary>Puts a new block of a kind into the player's hand.</summary>
    public void CreateDraggedBlock(string originalBlockID, Action<string>? onDragFinished, Action<string>? onDragFailed)
    {
        var template = FindAvailableBlockByID(originalBlockID)
            ?? throw new ArgumentException($"The palette has no \"{originalBlockID}\".", nameof(originalBlockID));
        var block = Instantiate(template, Transform);
        block.Transform.LocalScale = Vector3.One;
        block.Transform.LocalRotation = Quaternion.Identity;
        block.SceneObject.SetActive(true);
        block.StartDragging(newBlock =>
        {
            newBlock.InitSelf(this);
            onDragFinished?.Invoke(newBlock.ID);
            LastMovedBlockType = newBlock.BlockType;
        }, onDragFailed);
    }

    /// <summary>The block that a finger takes here. Anything else under it keeps the finger from taking any.</summary>
    public ConstructionBlock? Raycast(Ray ray)
    {
        // The camera looks down, so behind a block at a cliff's edge the ray goes on into the ground.
        Raycasts.CastAll(ray, hits, layers: Layers.RaycastMask & ~ConstructionLayers.Untouchable);
        ConstructionBlock? best = null;
        foreach (var hit in hits)
        {
            var block = hit.Collider.GetComponentInParent<ConstructionBlock>();
            if (block is not { UserCanMove: true, InDestroyingProcess: false } || !ReferenceEquals(block.Stage, this)) return null;
            if (best is null || block.TouchPriority > best.TouchPriority) best = block;
        }
        return best;
    }

    /// <summary>Gives the kind of the block that was removed.</summary>
    public string? TryToRemoveBlockFromConstructionByRay(Ray ray, bool needDestroyingFX) =>
        Raycast(ray) is { } block && TryToRemoveBlockFromConstruction(block, needDestroyingFX) ? block.ID : null;

    /// <summary>Only what the palette can take back may go.</summary>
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

    /// <summary>Whether another block already connects everywhere that this one would.</summary>
    public bool HasDuplicatesInThisPlace(ConstructionBlock block, Vector3 worldPosition)
    {
        var grid = Controller!.Grid;
        foreach (var other in blocks)
            if (!ReferenceEquals(other, block) && Covers(other)) return true;
        return false;

        // Runs in every frame of a drag, so it builds no lists.
        bool Covers(ConstructionBlock other)
        {
            foreach (var point in block.ConnectionPoints)
                if (!other.ConnectsAt(grid.WorldToGrid(grid.GridToWorld(point) + worldPosition.AsVector2()))) return false;
            return true;
        }
    }

    public bool IsPointOnAvailIngameGrid(Cell point) =>
        point.X >= IngameGridMin.X && point.X <= IngameGridMax.X && point.Y >= IngameGridMin.Y && point.Y <= IngameGridMax.Y;

    public void EnableUnmovableColliders()
    {
        foreach (var block in blocks) block.EnableUnmovableColliders();
    }

    public void DisableUnmovableColliders()
    {
        foreach (var block in blocks) block.DisableUnmovableColliders();
    }

    // ---- palette ----

    public ConstructionBlock? FindAvailableBlockByID(string blockID) =>
        AvailableBlocks.Find(available => available.Block.ID == blockID)?.Block;

    /// <summary>Gives every kind that stands on the stage a place in the palette, so that it can be taken back.</summary>
    public void RefreshAvailableItemsList()
    {
        foreach (var block in blocks)
        {
            if (block.OriginalConstructionBlock is not { IsAssetExists: true } link || FindAvailableBlockByID(block.ID) != null) continue;
            var template = (link.GetAsset() as SceneObject)?.GetComponent<ConstructionBlock>();
            if (template != null) AvailableBlocks.Add(new() { Block = template });
        }
    }

    public List<ConstructionBlock.TypeOfBlock> GetAllBlockTypes() =>
    [
        .. blocks.Select(block => block.BlockType),
        .. AvailableBlocks.Where(available => available.Count > 0).Select(available => available.Block.BlockType),
    ];

    // ---- keys ----

    public void RefreshKeys()
    {
        if (!HostRoom.AreKeysFull) return;
        foreach (var key in keys) key.SceneObject.SetActive(false);
    }

    /// <summary>Gets one key that someone at this place touches.</summary>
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

    public void CreateIngameGrid() => GridView = Env.Instance.Config.Usefulls?.GetBehaviour<ConstructionGridView>()
        ?.Create(Transform, Controller!.Grid, IngameGridMin, IngameGridMax);
}
