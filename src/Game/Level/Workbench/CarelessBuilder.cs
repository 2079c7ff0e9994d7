/*
 * Builds by trial: each attempt draws a kind and a cell, and keeps the block if it suits the
 * current phase and BuildRules has no objection. Until Reach gets to the next ground, only a road
 * that starts at a reached cell suits; from then on, any kind that touches a standing block does.
 * Rejected draws use up attempts too, so the result can be unfinished or empty.
 */
using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>A player who paves the gap without a thought, and then puts all that is left wherever it sticks.</summary>
public sealed class CarelessBuilder(LevelFile level, int stageIndex, Random chance)
{
    const int Attempts = 400;

    readonly StageFile stage = level.Stages[stageIndex];
    readonly BuildRules rules = new(level.Stages[stageIndex]);

    public IReadOnlyList<PlacedBlock> Build()
    {
        var given = stage.Fixed.SelectMany(entry => entry.Blocks).ToList();
        var kinds = rules.Kinds.ToList();
        var low = stage.Build!.Cells[0];
        var high = stage.Build.Cells[1];
        // The fixed blocks count for reach, contact and rules, but only built is returned.
        List<PlacedBlock> built = [], standing = [.. given];
        for (int i = 0; i < Attempts && kinds.Count > 0; i++)
        {
            var kind = kinds[chance.Next(kinds.Count)];
            // Next excludes its upper bound, hence the + 1: corners at 2 and 5 give 2 to 5.
            var block = new PlacedBlock(kind, new(chance.Next(low.X, high.X + 1), chance.Next(low.Y, high.Y + 1)));
            var reached = Reach(standing);
            bool isRoadDone = reached.Contains(level.Grounds[stageIndex + 1].Cells[0]);
            bool paves = !isRoadDone && kind.Type == TypeOfBlock.Road && reached.Contains(block.First);
            if (!paves && !(isRoadDone && standing.Exists(other => kind.Cells.Any(cell => other.Touches(block.At + cell))))) continue;
            if (rules.FindObjection(standing, block) != null) continue;
            built.Add(block);
            standing.Add(block);
            // A kind that is used up leaves the draw, and the loop ends early once none remains.
            if (built.Count(other => other.Kind == kind) == rules.Owned(kind)) kinds.Remove(kind);
        }
        return built;
    }

    /// <summary>The cells to which one can walk from the left.</summary>
    HashSet<Cell> Reach(List<PlacedBlock> standing)
    {
        HashSet<Cell> reached = [level.Grounds[stageIndex].Cells[^1]];
        int before;
        // A block may be listed before the one that leads to it, so passes repeat until one adds
        // no cell.
        do
        {
            before = reached.Count;
            foreach (var block in standing)
            {
                if (block.Kind.Type is TypeOfBlock.Road or TypeOfBlock.FixedRoad && reached.Contains(block.First)) reached.Add(block.Last);
                bool isGate = block.Kind.Type == TypeOfBlock.Portal;
                // A portal is reached as soon as one of its kind is.
                if (isGate && standing.Exists(other => other.Kind == block.Kind && reached.Contains(other.At))) reached.Add(block.At);
            }
        }
        while (reached.Count > before);
        return reached;
    }
}
