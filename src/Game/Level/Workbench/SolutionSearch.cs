using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>
/// An exhaustive search over the constructions that a player could build on a stage: each road from ground to ground with
/// each choice of supports, smallest first. Rods that end in thin air hold nothing, so constructions with loose ends are
/// pruned. So are roads that can fold, unless one fold may be steadied: by weights or balloons, or by hanging like a rope
/// between a ramp down and a ramp up.
/// </summary>
public sealed class SolutionSearch(LevelFile level, int stageIndex)
{
    readonly StageFile stage = level.Stages[stageIndex];
    readonly BuildRules rules = new(level.Stages[stageIndex]);
    readonly List<PlacedBlock> fixedBlocks = [.. level.Stages[stageIndex].Fixed.SelectMany(entry => entry.Blocks)];

    /// <summary>Finds the constructions that hold and contain no smaller one that does.</summary>
    public List<IReadOnlyList<PlacedBlock>> FindMinimalSolutions(Func<IReadOnlyList<PlacedBlock>, bool> holds)
    {
        var solutions = new List<IReadOnlyList<PlacedBlock>>();
        var roads = Roads().ToList();
        int maxSize = rules.Kinds.Sum(rules.Owned);
        for (int size = 0; size <= maxSize; size++)
            foreach (var blocks in roads.Where(road => road.Count <= size).SelectMany(road => Supports(road, size - road.Count)))
                if (!solutions.Exists(solution => IsPartOf(solution, blocks)) && holds(blocks)) solutions.Add(blocks);
        return solutions;
    }

    /// <summary>Whether all blocks of a construction are in another one; several balloons may share a cell.</summary>
    public static bool IsPartOf(IReadOnlyList<PlacedBlock> construction, IReadOnlyList<PlacedBlock> other) =>
        construction.All(block => construction.Count(block.Equals) <= other.Count(block.Equals));

    /// <summary>The player's blocks of every road across, which may also lead over fixed blocks and through portals.</summary>
    IEnumerable<List<PlacedBlock>> Roads()
    {
        var gates = fixedBlocks.Where(block => block.Kind.Type == TypeOfBlock.Portal).Select(block => block.At).ToList();
        var target = level.Grounds[stageIndex + 1].Cells[0];
        return Continue(level.Grounds[stageIndex].Cells[^1], [], []);

        IEnumerable<List<PlacedBlock>> Continue(Cell here, List<PlacedBlock> built, List<Cell> visited)
        {
            if (here == target)
            {
                yield return built;
                yield break;
            }
            if (visited.Contains(here)) yield break;
            visited = [.. visited, here];
            var next = fixedBlocks.Where(block => block.First == here && block.Kind.Type is TypeOfBlock.Road or TypeOfBlock.FixedRoad)
                .Select(block => block.Last);
            if (gates.Contains(here)) next = next.Concat(gates);
            foreach (var cell in next.Distinct())
                foreach (var road in Continue(cell, built, visited)) yield return road;
            foreach (var kind in rules.Kinds.Where(kind => kind.Type == TypeOfBlock.Road))
            {
                var block = new PlacedBlock(kind, here);
                if (!CanAdd(built, block)) continue;
                foreach (var road in Continue(block.Last, [.. built, block], visited)) yield return road;
            }
        }
    }

    IEnumerable<List<PlacedBlock>> Supports(List<PlacedBlock> road, int count)
    {
        var low = stage.Build!.Cells[0];
        var high = stage.Build.Cells[1];
        var candidates = new List<PlacedBlock>();
        for (int x = low.X; x <= high.X; x++)
            foreach (var kind in rules.Kinds)
                for (int y = low.Y; y <= high.Y; y++) candidates.Add(new(kind, new(x, y)));
        var ridden = fixedBlocks.Where(block => block.Kind.Type == TypeOfBlock.Road).Concat(road).ToList();
        bool hasRope = ridden.Exists(down => down.Last.Y < down.At.Y && ridden.Exists(up => up.Last.Y > up.At.Y && up.At.X > down.Last.X));
        bool hasAttachments = rules.Kinds.Concat(fixedBlocks.Select(block => block.Kind)).Any(kind => kind.IsAttachment);
        int maxFolds = hasRope || hasAttachments ? 1 : 0;
        return Choose([.. road], 0, count);

        IEnumerable<List<PlacedBlock>> Choose(List<PlacedBlock> built, int from, int left)
        {
            // Each further block can tie down two loose ends and stop one fold at most.
            var looseEnds = FindLooseEnds(built, road.Count);
            if (looseEnds.Count > 2 * left) yield break;
            if (DegreesOfFreedom.Count([.. fixedBlocks, .. built], ridden) > left + maxFolds) yield break;
            if (left == 0)
            {
                yield return [.. built];
                yield break;
            }
            for (int i = from; i < candidates.Count; i++)
            {
                // No block reaches back to the left.
                if (looseEnds.Exists(end => end.X < candidates[i].At.X)) break;
                if (!CanAdd(built, candidates[i])) continue;
                built.Add(candidates[i]);
                // Balloons and weights may share a cell with their like; everything else stands once.
                foreach (var whole in Choose(built, candidates[i].Kind.IsAttachment ? i : i + 1, left - 1)) yield return whole;
                built.RemoveAt(built.Count - 1);
            }
        }
    }

    bool CanAdd(List<PlacedBlock> built, PlacedBlock block) =>
        built.Count(other => other.Kind == block.Kind) < rules.Owned(block.Kind)
            && rules.FindViolation([.. fixedBlocks, .. built], block) == null;

    List<Cell> FindLooseEnds(List<PlacedBlock> built, int roadCount)
    {
        var ends = new List<Cell>();
        for (int i = roadCount; i < built.Count; i++)
        {
            var block = built[i];
            if (block.Kind.IsAttachment) continue;
            if (!IsHeld(block.First)) ends.Add(block.First);
            if (!IsHeld(block.Last)) ends.Add(block.Last);

            bool IsHeld(Cell cell) => fixedBlocks.Exists(other => other.Touches(cell))
                || built.Exists(other => other != block && other.Touches(cell));
        }
        return ends;
    }
}
