using Engine;

namespace Gameplay.Construction;

/// <summary>
/// Remembers what stands on a stage, and builds it up again. With both prevent flags set that is always what the level's
/// designer made; without them it is what the player made of it.
/// </summary>
public sealed class ConstructionRestorer : Component
{
    /// <summary>One inactive prototype for each kind of block that the stage can have.</summary>
    readonly Dictionary<string, ConstructionBlock> blocksCache = [];

    /// <summary>How many of each kind there are in all, standing and in the palette.</summary>
    readonly Dictionary<string, int> totalBlocksCount = [];

    readonly List<BlockState> constructionState = [];
    bool ignoreNewBlocks, ignoreRemovingBlocks;

    public ConstructionStage Stage { get; set; } = null!;

    public bool PreventAddingBlocks { get; set; }

    public bool PreventRemovingBlocks { get; set; }

    /// <summary>Takes stock of the palette and the blocks of <see cref="Stage"/>, before those register.</summary>
    public void Preinit()
    {
        foreach (var available in Stage.AvailableBlocks) AddToCache(available.Block, available.Count);
        foreach (var block in Stage.GetComponentsInChildren<ConstructionBlock>()) AddToCache(block, 1);
    }

    public void OnAddBlockToConstruction(ConstructionBlock newBlock)
    {
        // The stage makes the roads between portals anew by itself.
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

    /// <summary>All blocks that are there now, but for the prototypes.</summary>
    public List<ConstructionBlock> GetOriginalStageBlocks()
    {
        var blocks = Stage.GetComponentsInChildren<ConstructionBlock>();
        blocks.RemoveAll(IsCachedBlock);
        return blocks;
    }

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
            block.Transform.LocalScale = Vector3.One;
            block.Transform.LocalRotation = Quaternion.Identity;
            block.Transform.Position = state.Position;
            block.SceneObject.SetActive(true);
            block.InitSelf(Stage);
        }
        ignoreNewBlocks = false;
    }

    /// <summary>What is left for the palette once the recorded blocks stand.</summary>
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

    /// <summary>A block as it stood when it was recorded.</summary>
    public sealed record BlockState(Vector3 Position, string BlockID, bool UserCanMove)
    {
        const float Near = .1f;

        public bool IsItYoursBlock(ConstructionBlock block) =>
            block.ID == BlockID && block.UserCanMove == UserCanMove && Vector3.Distance(block.Transform.Position, Position) <= Near;
    }
}
