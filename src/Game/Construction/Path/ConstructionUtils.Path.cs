using System.Runtime.InteropServices;
using Engine;

namespace Gameplay.Construction;

/// <summary>
/// The search for a road, breadth first from cell to cell. A block leads from its first move point to its last one, and
/// only to the right; portal roads may lead anywhere.
/// </summary>
public static partial class ConstructionUtils
{
    /// <summary>The left ground, the blocks in walking order and the right ground; null where there is no road.</summary>
    /// <param name="unconnectedPoints">The dead ends that were found.</param>
    /// <param name="usedBlocks">Receives all blocks that the search went over.</param>
    /// <param name="pathPoints">The cells back from the last one that was expanded.</param>
    public static List<ConstructionItem>? FindPath(
        ConstructionGround inputGround, ConstructionGround outputGround, List<ConstructionBlock> blocks,
        out HashSet<Cell> unconnectedPoints, HashSet<ConstructionBlock> usedBlocks, out List<Cell> pathPoints)
    {
        Cell target = TargetOf(outputGround), current = StartOf(inputGround);
        var roads = blocks.FindAll(IsWalkable);
        var roadsByBegin = GroupByBegin(roads);
        var sublinesToFrom = new Dictionary<Cell, Cell>(roads.Count + 1);
        var queue = new Queue<Cell>([current]);
        unconnectedPoints = [];
        while (queue.Count > 0)
        {
            current = queue.Dequeue();
            var next = FindNextItemsPath(current, sublinesToFrom, roadsByBegin.GetValueOrDefault(current) ?? [], usedBlocks);
            if (next.Contains(target))
            {
                pathPoints = MakePathPoints(current, sublinesToFrom);
                return MakePathFromSublines(sublinesToFrom, inputGround, outputGround, roads);
            }
            if (next.Count == 0) unconnectedPoints.Add(current);
            foreach (var cell in next) queue.Enqueue(cell);
        }
        pathPoints = MakePathPoints(current, sublinesToFrom);
        return null;
    }

    /// <summary>The dead ends of a search back from the right ground; empty if that search finds the left one.</summary>
    public static HashSet<Cell> FindUnconnectedEndPoints(ConstructionGround inputGround, ConstructionGround outputGround,
        List<ConstructionBlock> blocks, HashSet<ConstructionBlock> usedBlocks)
    {
        var start = StartOf(inputGround);
        var sublinesToTo = new HashSet<Cell>();
        var queue = new Queue<Cell>([TargetOf(outputGround)]);
        HashSet<Cell> unconnected = [];
        while (queue.TryDequeue(out var current))
        {
            var previous = FindPrevItemsPath(current, sublinesToTo, blocks, usedBlocks);
            if (previous.Contains(start)) return [];
            if (previous.Count == 0) unconnected.Add(current);
            foreach (var cell in previous) queue.Enqueue(cell);
        }
        return unconnected;
    }

    /// <summary>The new cells that one block leads to from a cell.</summary>
    /// <param name="sublinesToFrom">For each cell reached, the cell that it was reached from. Receives the new links.</param>
    public static List<Cell> FindNextItemsPath(
        Cell fromPoint, Dictionary<Cell, Cell> sublinesToFrom, List<ConstructionBlock> blocks, HashSet<ConstructionBlock> usedBlocks)
    {
        // The start cell links to itself: so it counts as reached, and no portal leads the search in a circle.
        sublinesToFrom.TryAdd(fromPoint, fromPoint);
        List<Cell> found = [];
        foreach (var block in blocks)
        {
            if (BeginOf(block) != fromPoint || !IsWalkable(block)) continue;
            var end = EndOf(block);
            if (!sublinesToFrom.TryAdd(end, fromPoint)) continue;
            usedBlocks.Add(block);
            found.Add(end);
        }
        return found;
    }

    /// <summary>The new cells from which one block leads to a cell.</summary>
    /// <param name="sublinesToTo">The cells reached so far. Receives the new ones.</param>
    public static List<Cell> FindPrevItemsPath(
        Cell toPoint, HashSet<Cell> sublinesToTo, List<ConstructionBlock> blocks, HashSet<ConstructionBlock> usedBlocks)
    {
        List<Cell> found = [];
        foreach (var block in blocks)
        {
            if (EndOf(block) != toPoint || !IsWalkable(block) || !sublinesToTo.Add(BeginOf(block))) continue;
            usedBlocks.Add(block);
            found.Add(BeginOf(block));
        }
        return found;
    }

    /// <summary>The items from ground to ground. It removes the links that it follows; null, with a log line, if one is missing.</summary>
    public static List<ConstructionItem>? MakePathFromSublines(Dictionary<Cell, Cell> sublinesToFrom,
        ConstructionGround inputGround, ConstructionGround outputGround, List<ConstructionBlock> blocks)
    {
        List<ConstructionItem> items = [outputGround];
        Cell start = StartOf(inputGround), at = TargetOf(outputGround);
        var blocksByBegin = GroupByBegin(blocks);
        while (at != start)
        {
            if (!sublinesToFrom.Remove(at, out var from))
            {
                Log.Info("PATH FINDING ERROR _1_ !");
                return null;
            }
            if (FindBlockByFromToPoints(blocksByBegin.GetValueOrDefault(from) ?? [], from, at) is not { } block) return null;
            items.Add(block);
            at = from;
        }
        items.Add(inputGround);
        items.Reverse();
        return items;
    }

    /// <summary>The first block that leads from one cell to the other; null, with a log line, if there is none.</summary>
    public static ConstructionBlock? FindBlockByFromToPoints(List<ConstructionBlock> blocks, Cell fromPoint, Cell toPoint)
    {
        foreach (var block in blocks) if (BeginOf(block) == fromPoint && EndOf(block) == toPoint) return block;
        Log.Info("PATH FINDING ERROR _2_ !");
        return null;
    }

    static List<Cell> MakePathPoints(Cell lastFromPoint, Dictionary<Cell, Cell> sublinesToFrom)
    {
        List<Cell> points = [lastFromPoint];
        while (sublinesToFrom.TryGetValue(points[^1], out var from) && from != points[^1]) points.Add(from);
        return points;
    }

    /// <summary>Lets each step look only at the blocks that begin at its cell, in their order, instead of at a whole bridge.</summary>
    static Dictionary<Cell, List<ConstructionBlock>> GroupByBegin(List<ConstructionBlock> blocks)
    {
        var groups = new Dictionary<Cell, List<ConstructionBlock>>(blocks.Count);
        foreach (var block in blocks) (CollectionsMarshal.GetValueRefOrAddDefault(groups, BeginOf(block), out _) ??= []).Add(block);
        return groups;
    }

    static bool IsWalkable(ConstructionBlock block) =>
        EndOf(block).X > BeginOf(block).X || block.BlockType == ConstructionBlock.TypeOfBlock.PortalRoad;

    static Cell BeginOf(ConstructionBlock block) => block.InitialWorldGridMovePoints is [var first, ..] ? first : default;

    static Cell EndOf(ConstructionBlock block) => block.InitialWorldGridMovePoints is [.., var last] ? last : default;

    static Cell StartOf(ConstructionGround ground) => ground.InitialWorldGridMovePoints is [.., var last] ? last : default;

    static Cell TargetOf(ConstructionGround ground) => ground.InitialWorldGridMovePoints is [var first, ..] ? first : default;
}
