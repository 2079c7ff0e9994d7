using static Gameplay.Construction.ConstructionBlock;

namespace Gameplay.Construction;

/// <summary>Tells without a ride in how many ways a road can sag while every block keeps its length.</summary>
static class Folds
{
    /// <param name="blocks">All that stands. A balloon counts as keeping its joint at its height.</param>
    /// <param name="road">Those of them that are ridden over.</param>
    public static int Count(List<PlacedBlock> blocks, IEnumerable<PlacedBlock> road)
    {
        var joints = blocks.SelectMany(block => (Cell[])[block.First, block.Last]).Distinct()
            .Where(cell => !blocks.Exists(block => block.Kind.IsAnchor && block.Touches(cell))).ToList();
        var bonds = new List<(int Lead, double[] Row)>();
        foreach (var block in blocks)
            if (block.Kind.Type == TypeOfBlock.Balloon) Bind((block.At, 0, 1));
            else if (block.Kind.Cells is [_, var way]) Bind((block.First, -way.X, -way.Y), (block.Last, way.X, way.Y));
        return road.Count(block => Bind((block.Last, 0, 1)));

        // Forbids a movement of the joints, and tells whether it was still possible.
        bool Bind(params ReadOnlySpan<(Cell Cell, int X, int Y)> movement)
        {
            var row = new double[2 * joints.Count];
            foreach (var (cell, x, y) in movement) if (joints.IndexOf(cell) is >= 0 and int at) (row[2 * at], row[2 * at + 1]) = (x, y);
            foreach (var (lead, known) in bonds)
                if (row[lead] / known[lead] is not 0 and var share)
                    for (int i = 0; i < row.Length; i++) row[i] -= share * known[i];
            int first = Array.FindIndex(row, static value => Math.Abs(value) > 1e-6);
            if (first >= 0) bonds.Add((first, row));
            return first >= 0;
        }
    }
}
