using Engine;

namespace Gameplay.Construction;

/// <summary>
/// Records the blocks of a stage, and rebuilds them after a fall or a revert. With both prevent flags set it restores the
/// designer's construction; without them, the player's last one.
/// </summary>
public sealed class ConstructionRestorer : Component
{
    /// <summary>One inactive prototype for each kind of block that the stage can have.</summary>
    readonly Dictionary<string, ConstructionBlock> blocksCache = [];

    /// <summary>The number of blocks of each kind, on the stage and in the palette together.</summary>
    readonly Dictionary<string, int> totalBlocksCount = [];

    readonly List<BlockState> constructionState = [];
    bool ignoreNewBlocks, ignoreRemovingBlocks;

    public ConstructionStage Stage { get; private set; } = null!;

    public bool PreventAddingBlocks { get; set; }

    public bool PreventRemovingBlocks { get; set; }

    /// <summary>Counts the palette and the blocks of a stage, and caches their prototypes. Call it before the blocks register.</summary>
    public void Init(ConstructionStage stage)
    {
        Stage = stage;
        foreach (var available in Stage.AvailableBlocks) AddToCache(available.Block, available.Count);
        foreach (var block in Stage.GetComponentsInChildren<ConstructionBlock>()) AddToCache(block, 1);
    }

    public void OnAddBlockToConstruction(ConstructionBlock newBlock)
    {
        // The stage recreates its portal roads by itself.
        if (PreventAddingBlocks || ignoreNewBlocks || newBlock is ConstructionPortalRoad) return;
        constructionState.Add(new(newBlock.Transform.Position, newBlock.ID, newBlock.UserCanMove));
    }

    public void OnRemoveBlockFromConstruction(ConstructionBlock block)
    {
        if (!PreventRemovingBlocks && !ignoreRemovingBlocks && FindStoredBlockState(block) is { } state) constructionState.Remove(state);
    }

    public BlockState? FindStoredBlockState(ConstructionBlock block) => constructionState.Find(state => state.IsItYoursBlock(block));

    /// <summary>Whether the block is one of the prototypes.</summary>
    public bool IsCachedBlock(ConstructionBlock block) =>
        ReferenceEquals(block.GetComponentInParent<ConstructionRestorer>(includeInactive: true), this);

    /// <summary>All active blocks under the stage, also those that have broken off; no prototypes.</summary>
    public List<ConstructionBlock> GetOriginalStageBlocks()
    {
        var blocks = Stage.GetComponentsInChildren<ConstructionBlock>();
        blocks.RemoveAll(IsCachedBlock);
        return blocks;
    }

    /// <summary>Destroys the stage's blocks and creates the recorded ones. The caller refreshes the portal roads and the path.</summary>
    public void RestoreConstruction()
    {
        ignoreRemovingBlocks = true;
        foreach (var block in GetOriginalStageBlocks())
        {
            Stage.RemoveBlock(block);
            Destroy(block.SceneObject);
        }
        ignoreRemovingBlocks = false;

        ignoreNewBlocks = true;
        foreach (var state in constructionState)
        {
            if (!blocksCache.TryGetValue(state.BlockID, out var prototype)) continue;
            var block = Instantiate(prototype, Stage.Transform, prepare: copy => copy.UserCanMove = state.UserCanMove);
            block.PrevenScaleAndRotation();
            block.Transform.Position = state.Position;
            block.SceneObject.SetActive(true);
            block.InitSelf(Stage);
            // It starts only in the next frame, and until then would look like one of the player's.
            block.UpdateMaterials();
        }
        ignoreNewBlocks = false;
    }

    /// <summary>For each block id, how many are left for the palette besides the recorded ones.</summary>
    public Dictionary<string, int> GetNoPresentBlocksCount() =>
        totalBlocksCount.ToDictionary(total => total.Key, total =>
            total.Value - constructionState.Count(state => state.BlockID == total.Key));

    void AddToCache(ConstructionBlock block, int count)
    {
        totalBlocksCount[block.ID] = totalBlocksCount.GetValueOrDefault(block.ID) + count;
        if (blocksCache.ContainsKey(block.ID)) return;
        blocksCache[block.ID] = Instantiate(block, Transform, prepare: copy =>
        {
            copy.SceneObject.SetActive(false);
            copy.Transform.LocalPosition = block.Transform.Position;
        });
    }

    /// <summary>A snapshot of a block.</summary>
    public sealed record BlockState(Vector3 Position, string BlockID, bool UserCanMove)
    {
        const float MaxDistance = .1f;

        public bool IsItYoursBlock(ConstructionBlock block) =>
            block.ID == BlockID && block.UserCanMove == UserCanMove
            && Vector3.Distance(block.Transform.Position, Position) <= MaxDistance;
    }
}
