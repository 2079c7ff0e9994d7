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

    bool HasAttachments => rules.Kinds.Concat(fixedBlocks.Select(block => block.Kind)).Any(kind => kind.IsAttachment);

    /// <summary>The constructions, smallest first. Where two roads lead across, one may come twice.</summary>
    public IEnumerable<IReadOnlyList<PlacedBlock>> FindAll()
    {
        var roads = Roads().ToList();
        int maxSize = rules.Kinds.Sum(rules.Owned);
        for (int size = 0; size <= maxSize; size++)
            foreach (var road in roads.Where(road => road.Built.Count <= size))
                foreach (var blocks in Supports(road, size - road.Built.Count)) yield return blocks;
    }

    /// <summary>Whether all blocks of a construction are in another one; several balloons may share a cell.</summary>
    public static bool IsPartOf(IReadOnlyList<PlacedBlock> construction, IReadOnlyList<PlacedBlock> other) =>
        construction.All(block => construction.Count(block.Equals) <= other.Count(block.Equals));

    /// <summary>Whether no joint of a construction can move. Where balloons or weights pull, that says nothing, and it is false.</summary>
    public bool IsRigid(IEnumerable<PlacedBlock> construction) =>
        !HasAttachments && DegreesOfFreedom.IsRigid([.. fixedBlocks, .. construction]);

    /// <summary>Every road across, which may also lead over fixed blocks and through portals.</summary>
    IEnumerable<Road> Roads()
    {
        var gates = fixedBlocks.Where(block => block.Kind.Type == TypeOfBlock.Portal).Select(block => block.At).ToList();
        var target = level.Grounds[stageIndex + 1].Cells[0];
        return Continue(level.Grounds[stageIndex].Cells[^1], new([], []), []);

        IEnumerable<Road> Continue(Cell here, Road road, List<Cell> visited)
        {
            if (here == target)
            {
                yield return road;
                yield break;
            }
            if (visited.Contains(here)) yield break;
            visited = [.. visited, here];
            foreach (var block in fixedBlocks)
            {
                if (block.First != here || block.Kind.Type is not (TypeOfBlock.Road or TypeOfBlock.FixedRoad)) continue;
                foreach (var whole in Continue(block.Last, road with { Ridden = [.. road.Ridden, block] }, visited)) yield return whole;
            }
            if (gates.Contains(here))
                foreach (var gate in gates)
                    foreach (var whole in Continue(gate, road, visited)) yield return whole;
            foreach (var kind in rules.Kinds.Where(kind => kind.Type == TypeOfBlock.Road))
            {
                var block = new PlacedBlock(kind, here);
                if (!CanAdd(road.Built, block)) continue;
                foreach (var whole in Continue(block.Last, new([.. road.Built, block], [.. road.Ridden, block]), visited)) yield return whole;
            }
        }
    }

    /// <summary>A road with every choice of so many supports.</summary>
    IEnumerable<List<PlacedBlock>> Supports(Road road, int count)
    {
        var low = stage.Build!.Cells[0];
        var high = stage.Build.Cells[1];
        var candidates = new List<PlacedBlock>();
        for (int x = low.X; x <= high.X; x++)
            foreach (var kind in rules.Kinds)
                for (int y = low.Y; y <= high.Y; y++) candidates.Add(new(kind, new(x, y)));
        var ridden = road.Ridden;
        bool hasRope = ridden.Exists(down => down.Last.Y < down.At.Y && ridden.Exists(up => up.Last.Y > up.At.Y && up.At.X > down.Last.X));
        int maxFolds = hasRope || HasAttachments ? 1 : 0;
        return Choose([.. road.Built], 0, count);

        IEnumerable<List<PlacedBlock>> Choose(List<PlacedBlock> built, int from, int left)
        {
            // Each further block can tie down two loose ends and stop one fold at most.
            var looseEnds = FindLooseEnds(built, road.Built.Count);
            if (looseEnds.Count > 2 * left) yield break;
            if (DegreesOfFreedom.CountSags([.. fixedBlocks, .. built], ridden) > left + maxFolds) yield break;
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

    /// <param name="Built">The player's blocks of a road.</param>
    /// <param name="Ridden">All of its blocks.</param>
    readonly record struct Road(List<PlacedBlock> Built, List<PlacedBlock> Ridden);
}
