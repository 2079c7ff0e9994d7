namespace Gameplay.Construction;

/// <summary>The placement rules of a stage, evaluated on its file alone, without a scene.</summary>
public sealed class BuildRules(StageFile stage)
{
    /// <summary>The kinds that the player has, in the palette or loose on the stage; balloons and weights come last.</summary>
    public IReadOnlyList<BlockKind> Kinds { get; } =
    [
        .. stage.Palette.Keys.Select(id => BlockKind.Find(id)!)
            .Concat(stage.Loose.SelectMany(entry => entry.Blocks).Select(block => block.Kind))
            .Distinct().OrderBy(kind => kind.IsAttachment),
    ];

    /// <summary>The first reason why the player can't place these blocks in this order, with its line; null if he can.</summary>
    public (int Line, string Reason)? FindViolation(IEnumerable<PlacedBlocks> construction)
    {
        var standing = stage.Fixed.SelectMany(entry => entry.Blocks).ToList();
        var used = new Dictionary<BlockKind, int>();
        foreach (var entry in construction)
            foreach (var block in entry.Blocks)
            {
                if (FindViolation(standing, block) is { } reason) return (entry.Line, reason);
                standing.Add(block);
                used[block.Kind] = used.GetValueOrDefault(block.Kind) + 1;
                int owned = Owned(block.Kind);
                if (used[block.Kind] > owned) return (entry.Line, $"The player has only {owned} of \"{block.Kind}\".");
            }
        return null;
    }

    /// <summary>The reason why a block can't be placed beside the others; null if it can.</summary>
    public string? FindViolation(IReadOnlyList<PlacedBlock> standing, PlacedBlock block)
    {
        foreach (var cell in block.Kind.Cells) if (!CanBuildAt(block.At + cell)) return $"\"{block}\" reaches out of the area to build in.";
        if (block.Kind.IsAttachment) return CanHangAt(standing, block.At) ? null : $"\"{block}\" has nothing to be tied to.";
        foreach (var other in standing) if (other.Covers(block)) return $"\"{block}\" lies on \"{other}\".";
        return null;
    }

    /// <summary>How many of a kind the player has, in the palette and loose on the stage.</summary>
    public int Owned(BlockKind kind) =>
        stage.Palette.GetValueOrDefault(kind.Id) + stage.Loose.Sum(entry => entry.Blocks.Count(block => block.Kind == kind));

    bool CanBuildAt(Cell cell) => cell.IsWithin(stage.Build!.Cells[0], stage.Build.Cells[1]);

    /// <summary>The rule of <see cref="ConstructionStage.GetAllPointsForBalloon"/>: at any joint without a gate or a girder.</summary>
    static bool CanHangAt(IReadOnlyList<PlacedBlock> standing, Cell cell)
    {
        bool isJoint = false;
        foreach (var block in standing)
        {
            if (block.Kind.IsAttachment || !block.Touches(cell)) continue;
            if (block.Kind.Type is ConstructionBlock.TypeOfBlock.Portal or ConstructionBlock.TypeOfBlock.StaticConnection) return false;
            isJoint = true;
        }
        return isJoint;
    }
}
