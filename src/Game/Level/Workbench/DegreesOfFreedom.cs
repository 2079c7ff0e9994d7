using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>
/// Counts, without a simulation, the independent ways in which a construction can move while every block keeps its length.
/// Each block is a linear constraint on the velocities of the joints, and Gaussian elimination finds the independent ones.
/// </summary>
sealed class DegreesOfFreedom
{
    /// <summary>The joints that no anchor holds.</summary>
    readonly List<Cell> joints;
    readonly List<(int Pivot, double[] Row)> constraints = [];

    DegreesOfFreedom(List<PlacedBlock> blocks)
    {
        joints = blocks.SelectMany(block => (Cell[])[block.First, block.Last]).Distinct()
            .Where(cell => !blocks.Exists(block => block.Kind.IsAnchor && block.Touches(cell))).ToList();
        foreach (var block in blocks)
            if (block.Kind.Cells is [_, var direction])
                Constrain((block.First, -direction.X, -direction.Y), (block.Last, direction.X, direction.Y));
    }

    /// <summary>Counts the ways in which a road can sag.</summary>
    /// <param name="blocks">Every block of the construction. A balloon counts as keeping its joint at its height.</param>
    /// <param name="road">Those of them that are ridden over.</param>
    public static int CountSags(List<PlacedBlock> blocks, IEnumerable<PlacedBlock> road)
    {
        var freedom = new DegreesOfFreedom(blocks);
        foreach (var block in blocks)
            if (block.Kind.Type == TypeOfBlock.Balloon) freedom.Constrain((block.At, 0, 1));
        return road.Count(block => freedom.Constrain((block.Last, 0, 1)));
    }

    /// <summary>Whether no joint can move at all. Balloons and weights pull, but hold nothing in its place.</summary>
    public static bool IsRigid(List<PlacedBlock> blocks)
    {
        var freedom = new DegreesOfFreedom(blocks);
        return freedom.constraints.Count == 2 * freedom.joints.Count;
    }

    /// <summary>Forbids a movement of the joints. Returns whether it was still possible, that is, whether the rank has grown.</summary>
    bool Constrain(params ReadOnlySpan<(Cell Cell, int X, int Y)> movement)
    {
        var row = new double[2 * joints.Count];
        foreach (var (cell, x, y) in movement)
        {
            int joint = joints.IndexOf(cell);
            if (joint < 0) continue;
            row[2 * joint] = x;
            row[2 * joint + 1] = y;
        }
        foreach (var (pivot, known) in constraints)
            if (row[pivot] / known[pivot] is not 0 and var factor)
                for (int i = 0; i < row.Length; i++) row[i] -= factor * known[i];
        int first = Array.FindIndex(row, static value => Math.Abs(value) > 1e-6);
        if (first >= 0) constraints.Add((first, row));
        return first >= 0;
    }
}
