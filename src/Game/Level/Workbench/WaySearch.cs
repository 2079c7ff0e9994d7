using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>
/// Lists everything worth trying that a player could build on a stage: each road from ground to ground with each choice of
/// what may hold it, smallest first. Rods that end in thin air hold nothing, so constructions with loose ends are left out,
/// and so are roads that can fold, unless one fold may be steadied: by weights or balloons, or by hanging like a rope between
/// a ramp down and a ramp up.
/// </summary>
public sealed class WaySearch(LevelFile level, int stageIndex)
{
    readonly StageFile stage = level.Stages[stageIndex];
    readonly BuildRules rules = new(level.Stages[stageIndex]);
    readonly List<PlacedBlock> given = [.. level.Stages[stageIndex].Fixed.SelectMany(entry => entry.Blocks)];

    /// <summary>Finds the constructions that hold, each without a block that it could do without.</summary>
    public List<IReadOnlyList<PlacedBlock>> FindLeanWays(Func<IReadOnlyList<PlacedBlock>, bool> holds)
    {
        var ways = new List<IReadOnlyList<PlacedBlock>>();
        var roads = Roads().ToList();
        int most = rules.Kinds.Sum(rules.Owned);
        for (int size = 0; size <= most; size++)
            foreach (var blocks in roads.Where(road => road.Count <= size).SelectMany(road => Supports(road, size - road.Count)))
                if (!ways.Exists(way => IsPartOf(way, blocks)) && holds(blocks)) ways.Add(blocks);
        return ways;
    }

    /// <summary>Whether all blocks of a construction are in another one; several balloons may share a cell.</summary>
    public static bool IsPartOf(IReadOnlyList<PlacedBlock> construction, IReadOnlyList<PlacedBlock> other) =>
        construction.All(block => construction.Count(block.Equals) <= other.Count(block.Equals));

    /// <summary>The player's blocks of every way to walk across, also over what stands there and through gates.</summary>
    IEnumerable<List<PlacedBlock>> Roads()
    {
        var gates = given.Where(block => block.Kind.Type == TypeOfBlock.Portal).Select(block => block.At).ToList();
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
            var next = given.Where(block => block.First == here && block.Kind.Type is TypeOfBlock.Road or TypeOfBlock.FixedRoad)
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
        var places = new List<PlacedBlock>();
        for (int x = low.X; x <= high.X; x++)
            foreach (var kind in rules.Kinds)
                for (int y = low.Y; y <= high.Y; y++) places.Add(new(kind, new(x, y)));
        var ridden = given.Where(block => block.Kind.Type == TypeOfBlock.Road).Concat(road).ToList();
        bool hasRope = ridden.Exists(down => down.Last.Y < down.At.Y && ridden.Exists(up => up.Last.Y > up.At.Y && up.At.X > down.Last.X));
        int mostFolds = hasRope || rules.Kinds.Concat(given.Select(block => block.Kind)).Any(kind => kind.HangsLoose) ? 1 : 0;
        return Choose([.. road], 0, count);

        IEnumerable<List<PlacedBlock>> Choose(List<PlacedBlock> built, int from, int left)
        {
            // Each further block can tie down two loose ends and stop one fold at most.
            var looseEnds = FindLooseEnds(built, road.Count);
            if (looseEnds.Count > 2 * left || Folds.Count([.. given, .. built], ridden) > left + mostFolds) yield break;
            if (left == 0)
            {
                yield return [.. built];
                yield break;
            }
            for (int i = from; i < places.Count; i++)
            {
                // No block reaches back to the left.
                if (looseEnds.Exists(end => end.X < places[i].At.X)) break;
                if (!CanAdd(built, places[i])) continue;
                built.Add(places[i]);
                // Balloons and weights may share a cell with their like; everything else stands once.
                foreach (var whole in Choose(built, places[i].Kind.HangsLoose ? i : i + 1, left - 1)) yield return whole;
                built.RemoveAt(built.Count - 1);
            }
        }
    }

    bool CanAdd(List<PlacedBlock> built, PlacedBlock block) =>
        built.Count(other => other.Kind == block.Kind) < rules.Owned(block.Kind)
            && rules.FindObjection([.. given, .. built], block) == null;

    List<Cell> FindLooseEnds(List<PlacedBlock> built, int roadCount)
    {
        var ends = new List<Cell>();
        for (int i = roadCount; i < built.Count; i++)
        {
            var block = built[i];
            if (block.Kind.HangsLoose) continue;
            if (!IsHeld(block.First)) ends.Add(block.First);
            if (!IsHeld(block.Last)) ends.Add(block.Last);

            bool IsHeld(Cell cell) => given.Exists(other => other.Touches(cell))
                || built.Exists(other => other != block && other.Touches(cell));
        }
        return ends;
    }
}
