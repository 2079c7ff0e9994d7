using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>
/// Counts, without a simulation, the independent ways in which a road can sag while every block keeps its length. Each block
/// is a linear constraint on the velocities of the joints, and Gaussian elimination finds the independent ones.
/// </summary>
static class DegreesOfFreedom
{
    /// <param name="blocks">Every block of the construction. A balloon counts as keeping its joint at its height.</param>
    /// <param name="road">Those of them that are ridden over.</param>
    public static int Count(List<PlacedBlock> blocks, IEnumerable<PlacedBlock> road)
    {
        var joints = blocks.SelectMany(block => (Cell[])[block.First, block.Last]).Distinct()
            .Where(cell => !blocks.Exists(block => block.Kind.IsAnchor && block.Touches(cell))).ToList();
        var constraints = new List<(int Pivot, double[] Row)>();
        foreach (var block in blocks)
            if (block.Kind.Type == TypeOfBlock.Balloon) Constrain((block.At, 0, 1));
            else if (block.Kind.Cells is [_, var direction])
                Constrain((block.First, -direction.X, -direction.Y), (block.Last, direction.X, direction.Y));
        return road.Count(block => Constrain((block.Last, 0, 1)));

        // Forbids a movement of the joints. Returns whether it was still possible, that is, whether the rank has grown.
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
}
