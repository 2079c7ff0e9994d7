using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The landscape of a level: grounds from left to right, with a river between each two.</summary>
public sealed class Valley
{
    const float Front = .42f, FarEnd = -75;

    readonly List<Bank> banks = [];

    /// <summary>Two flat grounds.</summary>
    public Valley(float leftEdge, float rightEdge, float waterHeight)
        : this([(new(leftEdge - 1, 0), new(leftEdge, 0)), (new(rightEdge, 0), new(rightEdge + 1, 0))], waterHeight, Soil.Meadow) { }

    /// <param name="grounds">The ground lines. The outer ones extend without limit.</param>
    /// <param name="waterHeight">The height of the water, below all grounds.</param>
    /// <param name="soil">The colours of the grounds.</param>
    public Valley(IReadOnlyList<(Vector2 From, Vector2 To)> grounds, float waterHeight, Soil soil)
    {
        WaterHeight = waterHeight;
        Soil = soil;
        for (int i = 0; i < grounds.Count; i++)
        {
            var (from, to) = grounds[i];
            var left = i == 0 ? null : new Bank(1, from.X - grounds[i - 1].To.X, from, to, waterHeight);
            var right = i == grounds.Count - 1 ? null : new Bank(-1, grounds[i + 1].From.X - to.X, from, to, waterHeight);
            if (left != null) Add(left, right);
            if (right != null) Add(right, left);
        }

        void Add(Bank bank, Bank? opposite)
        {
            bank.Opposite = opposite;
            banks.Add(bank);
        }
    }

    public float WaterHeight { get; }

    public Soil Soil { get; }

    public IReadOnlyList<Bank> Banks => banks;

    /// <summary>The grass of all grounds.</summary>
    public void Land(MeshBuilder mesh)
    {
        foreach (var bank in banks)
        {
            mesh.Deform = bank.Lift;
            Cliff.Grass(mesh, Shore(bank), bank.Side > 0, SeedOf(bank), Soil);
            Top(mesh, bank);
        }
        mesh.Deform = null;
    }

    /// <summary>The rock below the grass.</summary>
    public void Cliffs(MeshBuilder mesh)
    {
        foreach (var bank in banks)
        {
            mesh.Deform = bank.Lift;
            Cliff.Rock(mesh, Shore(bank), bank.Side > 0, WaterHeight, SeedOf(bank), Soil);
        }
        mesh.Deform = null;
    }

    /// <summary>White water along the near shores; behind the road it would cross the puzzle.</summary>
    public void Foam(MeshBuilder mesh)
    {
        foreach (var bank in banks)
            Cliff.Foam(mesh, Shore(bank).FindAll(point => point.Y > -1.7f), bank.Side > 0, WaterHeight, 5 + bank.Side);
    }

    /// <summary>The sandy road on all grounds, which the bridges continue.</summary>
    public void Roads(MeshBuilder mesh)
    {
        foreach (var bank in banks)
        {
            mesh.Deform = bank.Lift;
            float edge = bank.Edge(0);
            Road(mesh, edge - bank.Side * .12f, edge + bank.Side * MathF.Min(20, bank.Reach(0)));
        }
        mesh.Deform = null;
    }

    /// <summary>A stretch of road, just above the grass.</summary>
    public static void Road(MeshBuilder mesh, float fromX, float toX, float height = .012f)
    {
        if (fromX > toX) (fromX, toX) = (toX, fromX);
        const float half = Depths.Depth / 2;
        int steps = (int)MathF.Ceiling(MathF.Abs(toX - fromX) / .35f);
        for (int i = 0; i < steps; i++)
        {
            float a = fromX + (toX - fromX) * i / steps, b = fromX + (toX - fromX) * (i + 1) / steps;
            float Wobble(float x, int s) => -Depths.Middle + s * (half + .04f * MathF.Sin(x * 4.3f + s));
            mesh.Paint(Palette.Sand * (1 + .025f * Noise.At(i)));
            mesh.Quad(new(a, height, Wobble(a, 1)), new(b, height, Wobble(b, 1)), new(b, height, Wobble(b, -1)),
                new(a, height, Wobble(a, -1)));
            mesh.Paint(Palette.Mix(Palette.Sand, Palette.Rock, .45f));
            mesh.Quad(new(a, height, Wobble(a, -1)), new(b, height, Wobble(b, -1)), new(b, height, Wobble(b, -1) - .04f),
                new(a, height, Wobble(a, -1) - .04f));
        }
    }

    /// <summary>The layers of one ground meet where its two walls do.</summary>
    int SeedOf(Bank bank) => 10 + banks.FindIndex(other => other == bank || other == bank.Opposite);

    /// <summary>From the far end along the river, round the corner, and along the front up to the middle of an island.</summary>
    static List<Vector2> Shore(Bank bank)
    {
        var line = new List<Vector2>();
        foreach (float z in Rows().Where(z => z < Front - .45f)) line.Add(new(bank.Edge(z), z));
        float corner = bank.Edge(0), reach = bank.Reach(0);
        for (int i = 1; i <= 3; i++)
        {
            float a = MathF.PI / 2 * i / 3;
            line.Add(new(corner + bank.Side * .45f * (1 - MathF.Cos(a)), Front - .45f + .45f * MathF.Sin(a)));
        }
        for (int i = 1; i < 50 && .45f + i * .42f < reach; i++)
            line.Add(new(corner + bank.Side * (.45f + i * .42f), Front + .05f * Noise.At(i, bank.Side)));
        // A little further, so that no crack is left between the two walls.
        if (bank.Opposite != null) line.Add(new(corner + bank.Side * (reach + .12f), Front));
        return line;
    }

    static IEnumerable<float> Rows()
    {
        float z = FarEnd;
        while (z < Front - .2f)
        {
            yield return z;
            z += z < -40 ? 4 : z < -14 ? 1.6f : z < -1.7f ? .7f : .42f;
        }
        yield return Front - .2f;
    }

    void Top(MeshBuilder mesh, Bank bank)
    {
        var rows = Rows().ToList();
        int columns = bank.Opposite == null ? 22 : 8;
        for (int j = 0; j < rows.Count - 1; j++)
            for (int i = 0; i < columns; i++)
            {
                Vector3 At(int column, int row)
                {
                    float u = (float)column / columns, z = rows[row];
                    float inland = bank.Opposite == null ? .05f + u * 3 + u * u * (18 - MathF.Min(z, 0) * 1.2f)
                        : .05f + u * (bank.Reach(z) - .05f);
                    return bank.Ground(inland, z) - Vector3.UnitY * .008f;
                }
                Vector3 a = At(i, j), b = At(i, j + 1), c = At(i + 1, j + 1), d = At(i + 1, j), center = (a + c) / 2;
                mesh.Paint(GroundColor(center) * (1 + .02f * Noise.At(i, j, bank.Side)));
                if (bank.Side > 0) mesh.Quad(a, b, c, d);
                else mesh.Quad(a, d, c, b);
            }
    }

    Color GroundColor(Vector3 p)
    {
        var grass = Palette.Mix(Soil.GrassLight, Soil.Grass, .55f + .45f * MathF.Sin(p.X * .8f + p.Z * .55f));
        return Palette.Mix(grass, Soil.GrassDark, .25f * Noise.SmoothStep(2, 10, -p.Z));
    }
}
