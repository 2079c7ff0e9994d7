namespace Gameplay.Construction;

/// <summary>What the player may build on a stage, told from its file alone.</summary>
public sealed class BuildRules(StageFile stage)
{
    /// <summary>What the player has, of the palette and standing around; what hangs on others comes last.</summary>
    public IReadOnlyList<BlockKind> Kinds { get; } =
    [
        .. stage.Palette.Keys.Select(id => BlockKind.Find(id)!)
            .Concat(stage.Loose.SelectMany(entry => entry.Blocks).Select(block => block.Kind))
            .Distinct().OrderBy(kind => kind.HangsLoose),
    ];

    /// <summary>Why the player can't put all this down, one after another; none if he can.</summary>
    public (int Line, string Reason)? FindObjection(IEnumerable<PlacedBlocks> construction)
    {
        var standing = stage.Fixed.SelectMany(entry => entry.Blocks).ToList();
        var used = new Dictionary<BlockKind, int>();
        foreach (var entry in construction)
            foreach (var block in entry.Blocks)
            {
                if (FindObjection(standing, block) is { } reason) return (entry.Line, reason);
                standing.Add(block);
                used[block.Kind] = used.GetValueOrDefault(block.Kind) + 1;
                int owned = Owned(block.Kind);
                if (used[block.Kind] > owned) return (entry.Line, $"The player has only {owned} of \"{block.Kind}\".");
            }
        return null;
    }

    /// <summary>Why a block can't be put down beside the others.</summary>
    public string? FindObjection(IReadOnlyList<PlacedBlock> standing, PlacedBlock block)
    {
        foreach (var cell in block.Kind.Cells) if (!CanBuildAt(block.At + cell)) return $"\"{block}\" reaches out of the area to build in.";
        if (block.Kind.HangsLoose) return CanHangAt(standing, block.At) ? null : $"\"{block}\" has nothing to be tied to.";
        foreach (var other in standing) if (other.Covers(block)) return $"\"{block}\" lies on \"{other}\".";
        return null;
    }

    /// <summary>How many of a kind there are, in the palette and standing around.</summary>
    public int Owned(BlockKind kind) =>
        stage.Palette.GetValueOrDefault(kind.Id) + stage.Loose.Sum(entry => entry.Blocks.Count(block => block.Kind == kind));

    bool CanBuildAt(Cell cell)
    {
        var low = stage.Build!.Cells[0];
        var high = stage.Build.Cells[1];
        return cell.X >= low.X && cell.X <= high.X && cell.Y >= low.Y && cell.Y <= high.Y;
    }

    /// <summary>The rule of <see cref="ConstructionStage.GetAllPointsForBalloon"/>: at any joint without a gate or a girder.</summary>
    static bool CanHangAt(IReadOnlyList<PlacedBlock> standing, Cell cell)
    {
        bool isJoint = false;
        foreach (var block in standing)
        {
            if (block.Kind.HangsLoose || !block.Touches(cell)) continue;
            if (block.Kind.Type is ConstructionBlock.TypeOfBlock.Portal or ConstructionBlock.TypeOfBlock.StaticConnection) return false;
            isJoint = true;
        }
        return isJoint;
    }
}
