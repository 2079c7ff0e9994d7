namespace Gameplay.Construction;

/// <summary>
/// The search for a road, breadth first from cell to cell. A block leads from its first move point to its last one, and
/// only to the right; the hidden roads between portals may lead anywhere.
/// </summary>
public static partial class ConstructionUtils
{
    /// <summary>The left ground, the blocks in walking order and the right ground; none where there is no road.</summary>
    /// <param name="unconnectedPoints">The dead ends that were found.</param>
    /// <param name="usedBlocks">Takes in all blocks that the search went over.</param>
    /// <param name="pathPoints">The cells back from the last one looked at.</param>
    public static List<ConstructionItem>? FindPath(
        ConstructionGround inputGround, ConstructionGround outputGround, List<ConstructionBlock> blocks,
        out HashSet<Cell> unconnectedPoints, HashSet<ConstructionBlock> usedBlocks, out List<Cell> pathPoints)
    {
        Cell start = StartOf(inputGround), target = TargetOf(outputGround), current = start;
        var lines = new Lines(blocks, isBackwards: false);
        var sublinesToFrom = new Dictionary<Cell, Line>();
        var queue = new Queue<Cell>([start]);
        unconnectedPoints = [];
        while (queue.TryDequeue(out var next))
        {
            current = next;
            int waiting = queue.Count;
            FindNextItemsPath(current, start, sublinesToFrom, lines, usedBlocks, queue);
            if (sublinesToFrom.ContainsKey(target))
            {
                pathPoints = MakePathPoints(current, sublinesToFrom);
                return MakePathFromSublines(sublinesToFrom, inputGround, outputGround);
            }
            if (queue.Count == waiting) unconnectedPoints.Add(current);
        }
        pathPoints = MakePathPoints(current, sublinesToFrom);
        return null;
    }

    /// <summary>The dead ends of a search back from the right ground; none of them counts where it finds the left one.</summary>
    public static HashSet<Cell> FindUnconnectedEndPoints(ConstructionGround inputGround, ConstructionGround outputGround,
        List<ConstructionBlock> blocks, HashSet<ConstructionBlock> usedBlocks)
    {
        var start = StartOf(inputGround);
        var lines = new Lines(blocks, isBackwards: true);
        var sublinesToTo = new HashSet<Cell>();
        var queue = new Queue<Cell>([TargetOf(outputGround)]);
        HashSet<Cell> unconnected = [];
        while (queue.TryDequeue(out var current))
        {
            int waiting = queue.Count;
            FindPrevItemsPath(current, sublinesToTo, lines, usedBlocks, queue);
            if (sublinesToTo.Contains(start)) return [];
            if (queue.Count == waiting) unconnected.Add(current);
        }
        return unconnected;
    }

    /// <summary>All new cells that a step leads to. The start counts as known, so that no way leads in a circle.</summary>
    static void FindNextItemsPath(Cell fromPoint, Cell start, Dictionary<Cell, Line> sublinesToFrom, Lines lines,
        HashSet<ConstructionBlock> usedBlocks, Queue<Cell> found)
    {
        for (int i = lines.FirstAt(fromPoint); i >= 0; i = lines.All[i].Next)
        {
            ref readonly var line = ref lines.All[i];
            if (line.To == start || !sublinesToFrom.TryAdd(line.To, line)) continue;
            usedBlocks.Add(line.Block);
            found.Enqueue(line.To);
        }
    }

    static void FindPrevItemsPath(
        Cell toPoint, HashSet<Cell> sublinesToTo, Lines lines, HashSet<ConstructionBlock> usedBlocks, Queue<Cell> found)
    {
        for (int i = lines.FirstAt(toPoint); i >= 0; i = lines.All[i].Next)
        {
            ref readonly var line = ref lines.All[i];
            if (!sublinesToTo.Add(line.From)) continue;
            usedBlocks.Add(line.Block);
            found.Enqueue(line.From);
        }
    }

    static List<Cell> MakePathPoints(Cell lastFromPoint, Dictionary<Cell, Line> sublinesToFrom)
    {
        List<Cell> points = [lastFromPoint];
        while (sublinesToFrom.TryGetValue(points[^1], out var line)) points.Add(line.From);
        return points;
    }

    static List<ConstructionItem> MakePathFromSublines(
        Dictionary<Cell, Line> sublinesToFrom, ConstructionGround inputGround, ConstructionGround outputGround)
    {
        List<ConstructionItem> items = [outputGround];
        var at = TargetOf(outputGround);
        while (sublinesToFrom.TryGetValue(at, out var line))
        {
            items.Add(line.Block);
            at = line.From;
        }
        items.Add(inputGround);
        items.Reverse();
        return items;
    }

    static Cell StartOf(ConstructionGround ground) => ground.InitialWorldGridMovePoints is [.., var last] ? last : default;

    static Cell TargetOf(ConstructionGround ground) => ground.InitialWorldGridMovePoints is [var first, ..] ? first : default;

    /// <param name="Next">The next line, in the order of the blocks, that begins at the same cell; backwards, that ends there.</param>
    readonly record struct Line(ConstructionBlock Block, Cell From, Cell To, int Next);

    /// <summary>All blocks that one can walk over, found by their cells.</summary>
    sealed class Lines
    {
        public readonly Line[] All;

        readonly Dictionary<Cell, int> first;

        public Lines(List<ConstructionBlock> blocks, bool isBackwards)
        {
            All = new Line[blocks.Count];
            first = new(blocks.Count);
            for (int i = blocks.Count - 1; i >= 0; i--)
            {
                var points = blocks[i].InitialWorldGridMovePoints;
                var (from, to) = points.Count > 0 ? (points[0], points[^1]) : default;
                if (to.X <= from.X && blocks[i].BlockType != ConstructionBlock.TypeOfBlock.PortalRoad) continue;
                var at = isBackwards ? to : from;
                All[i] = new(blocks[i], from, to, FirstAt(at));
                first[at] = i;
            }
        }

        public int FirstAt(Cell cell) => first.TryGetValue(cell, out int index) ? index : -1;
    }
}
