/*
 * Throws random blocks at a stage and keeps those that the build rules allow. Until the right
 * ground can be reached, Build accepts only roads that start at a cell which FindReachableCells
 * reports; from then on it accepts blocks that touch something standing. Fixed blocks count as
 * standing but aren't returned. When the attempts run out first, the result may be an unfinished
 * road or empty.
 */
using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>A simulated player who paves the gap at random, and then attaches the remaining blocks wherever they fit.</summary>
public sealed class RandomBuilder(LevelFile level, int stageIndex, Random random)
{
    const int Attempts = 400;

    readonly StageFile stage = level.Stages[stageIndex];
    readonly BuildRules rules = new(level.Stages[stageIndex]);

    public IReadOnlyList<PlacedBlock> Build()
    {
        var fixedBlocks = stage.Fixed.SelectMany(entry => entry.Blocks).ToList();
        var kinds = rules.Kinds.ToList();
        var low = stage.Build!.Cells[0];
        var high = stage.Build.Cells[1];
        List<PlacedBlock> built = [], standing = [.. fixedBlocks];
        for (int i = 0; i < Attempts && kinds.Count > 0; i++)
        {
            var kind = kinds[random.Next(kinds.Count)];
            // The upper bound of Next is exclusive, so + 1 keeps the far edge in play: columns 2
            // to 5 are drawn by Next(2, 6).
            var block = new PlacedBlock(kind, new(random.Next(low.X, high.X + 1), random.Next(low.Y, high.Y + 1)));
            var reached = FindReachableCells(standing);
            bool isRoadDone = reached.Contains(level.Grounds[stageIndex + 1].Cells[0]);
            bool paves = !isRoadDone && kind.Type == TypeOfBlock.Road && reached.Contains(block.First);
            if (!paves && !(isRoadDone && standing.Exists(other => kind.Cells.Any(cell => other.Touches(block.At + cell))))) continue;
            if (rules.FindViolation(standing, block) != null) continue;
            built.Add(block);
            standing.Add(block);
            // A used-up kind leaves the draw, which keeps the player's stock from being exceeded
            // and ends the loop once no kind is left.
            if (built.Count(other => other.Kind == kind) == rules.Owned(kind)) kinds.Remove(kind);
        }
        return built;
    }

    /// <summary>The cells that a rider can reach from the left ground.</summary>
    HashSet<Cell> FindReachableCells(List<PlacedBlock> standing)
    {
        HashSet<Cell> reached = [level.Grounds[stageIndex].Cells[^1]];
        int before;
        do
        {
            // Blocks stand in no useful order, so one pass can miss a road whose start is reached
            // later; passes repeat until one adds nothing.
            before = reached.Count;
            foreach (var block in standing)
            {
                if (block.Kind.Type is TypeOfBlock.Road or TypeOfBlock.FixedRoad && reached.Contains(block.First)) reached.Add(block.Last);
                bool isGate = block.Kind.Type == TypeOfBlock.Portal;
                if (isGate && standing.Exists(other => other.Kind == block.Kind && reached.Contains(other.At))) reached.Add(block.At);
            }
        }
        while (reached.Count > before);
        return reached;
    }
}
