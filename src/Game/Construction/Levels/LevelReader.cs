using Engine;
using static Gameplay.Construction.ConstructionTutorial;

namespace Gameplay.Construction;

/// <summary>Reads and validates level files.</summary>
public static class LevelReader
{
    /// <summary>In cells from the origin. Meshes grow with the area, so a slip in a number would fill the memory.</summary>
    const int Reach = 250;

    /// <summary>In cells. The grid over them is one mesh with 16-bit indices, and each cell takes up to 49 vertices.</summary>
    const int MaxBuildArea = 1000;

    /// <exception cref="ContentException">The first problem, with its line.</exception>
    public static LevelFile Read(string text, string name)
    {
        var level = ContentJson.Read<LevelFile>(text, name);
        Expect(LandTheme.Names.Contains(level.Theme), ContentReport.LineOf("\"theme\"", text),
            $"There is no theme \"{level.Theme}\". There are: {string.Join(", ", LandTheme.Names)}.");
        Expect(level.Stages.Count > 0 && level.Grounds.Count == level.Stages.Count + 1, 0,
            "There must be one more ground than there are stages.");
        Expect(level.Stops.Count == level.Grounds.Count, 0, "The rider needs one stop on every ground.");
        for (int i = 0; i < level.Grounds.Count; i++) CheckGround(level.Grounds[i], level.Stops[i]);
        foreach (var stage in level.Stages) CheckStage(stage);
        return level;

        void CheckGround(CellLine ground, float stop)
        {
            var (line, cells) = ground;
            CheckReach(ground);
            Expect(cells.Count > 1 && cells.Zip(cells.Skip(1)).All(pair => pair.First.X < pair.Second.X), line,
                "A ground needs two or more cells, from left to right.");
            Expect(cells.All(cell => IsOnLine(cells[0], cells[^1], cell)), line,
                "Riders follow the straight line between a ground's ends, so its other cells must lie on it.");
            Expect(stop >= cells[0].X && stop <= cells[^1].X, line, $"The stop at {stop} is not on this ground.");
        }

        void CheckStage(StageFile stage)
        {
            int line = stage.Build?.Line ?? 0;
            Expect(stage.Build?.Cells is [var low, var high] && low.X <= high.X && low.Y <= high.Y, line,
                "The area to build in, \"build\", is its lower left and its upper right cell.");
            CheckReach(stage.Build!);
            var corners = stage.Build!.Cells;
            int area = (corners[1].X - corners[0].X + 1) * (corners[1].Y - corners[0].Y + 1);
            Expect(area <= MaxBuildArea, line, $"The area to build in has {area} cells, more than {MaxBuildArea}.");
            foreach (string id in stage.Palette.Keys)
                Expect(BlockKind.Find(id) is { IsForDesigners: false }, line, $"Players can't have a \"{id}\".");
            Expect(stage.Hint is not { Kind: TutorialKind.Place or TutorialKind.Remove, Block: null }, line,
                "A hint to place or to remove something needs its \"block\".");
            if (stage.Hint?.Block is { } hinted) CheckHint(stage, hinted);
            var rules = new BuildRules(stage);
            Expect(stage.Strength != Strength.Stiff || !rules.Kinds.Any(kind => kind.IsRamp), line,
                "A stage with ramps to lay can't be \"Stiff\": a crest would stand here that snaps through everywhere else.");
            foreach (var construction in stage.Solutions.Append(stage.Mistake.Blocks))
                if (rules.FindViolation(construction) is { } violation) Expect(false, violation.Line, violation.Reason);
        }

        // The player does what he is shown.
        void CheckHint(StageFile stage, PlacedBlocks hinted)
        {
            var to = stage.Hint!.To;
            Expect(hinted.Blocks.Count == 1 && to is null or { Cells.Count: 1 }, hinted.Line, "A hint shows one block, on one cell.");
            var block = hinted.Blocks[0];
            if (stage.Hint.Kind == TutorialKind.Remove)
            {
                Expect(Has(stage.Loose, block), hinted.Line, $"The hint moves \"{block}\", which isn't among the \"loose\" blocks.");
                Expect(stage.Solutions.Any(Follows), hinted.Line, to == null
                    ? $"The hint takes \"{block}\" back, which stays there in every solution."
                    : $"The hint moves \"{block}\", and that alone is no solution.");
            }
            else Expect(stage.Solutions.Any(one => Has(one, block)), hinted.Line,
                $"The hint places \"{block}\", which belongs to no solution.");

            // Who has dragged a block as shown presses Go, so nothing else may be missing. Who has taken one back finds it in the tray,
            // and builds on.
            bool Follows(List<PlacedBlocks> solution)
            {
                if (to == null) return !Has(solution, block);
                var shown = stage.Loose.SelectMany(static entry => entry.Blocks).ToList();
                shown.Remove(block);
                shown.Add(block with { At = to.Cells[0] });
                return solution.SelectMany(static entry => entry.Blocks).All(shown.Remove) && shown.Count == 0;
            }

            static bool Has(List<PlacedBlocks> construction, PlacedBlock block) => construction.Exists(entry => entry.Blocks.Contains(block));
        }

        void CheckReach(CellLine cells) => Expect(cells.Cells.All(cell => cell is { X: >= -Reach and <= Reach, Y: >= -Reach and <= Reach }),
            cells.Line, $"No cell may be farther than {Reach} from 0,0.");

        void Expect(bool isFine, int line, string problem)
        {
            if (!isFine) throw new ContentException(name, line, problem);
        }
    }

    static bool IsOnLine(Cell from, Cell to, Cell cell) => (cell.X - from.X) * (to.Y - from.Y) == (cell.Y - from.Y) * (to.X - from.X);
}
