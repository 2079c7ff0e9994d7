using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>
/// The landscape of a level: two grounds with a river between. As in all models, z points towards the viewer, so the far
/// land has negative z here.
/// </summary>
public sealed class Valley(float leftEdge, float rightEdge, float waterHeight)
{
    const float Front = .42f, FarEnd = -75;

    public float WaterHeight => waterHeight;

    /// <summary>Straight in the play zone, then winding towards the horizon.</summary>
    float Edge(int side, float z)
    {
        float back = MathF.Max(-z - 1.6f, 0), wind = Noise.Smooth(0, 6, back);
        float winding = 1.6f * MathF.Sin(z * .17f + .6f) + .5f * MathF.Sin(z * .9f + side);
        float narrow = side < 0 ? .9f : -.9f;
        return (side < 0 ? leftEdge : rightEdge) + wind * (winding + narrow + side * back * .02f);
    }

    /// <summary>Height of the ground: flat along the road, hills behind.</summary>
    public float Height(int side, float x, float z)
    {
        float inland = MathF.Max(side * (x - Edge(side, z)) - .5f, 0);
        float hills = Noise.Smooth(0, 7, inland) * Noise.Smooth(1.7f, 9, -z);
        return hills * (1.5f + .7f * MathF.Sin(x * .55f + z * .30f + side)) + .05f * Noise.Smooth(1.5f, 3, -z) * MathF.Sin(x * 1.7f + z);
    }

    /// <summary>A point on the ground, so many units inland from the river's edge.</summary>
    public Vector3 Ground(int side, float inland, float z)
    {
        float x = Edge(side, z) + side * inland;
        return new(x, Height(side, x, z), z);
    }

    /// <summary>Both grounds with their cliffs.</summary>
    public void Land(MeshBuilder mesh)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            Cliff.Wall(mesh, Shore(side), side > 0, waterHeight, 11 + side);
            Top(mesh, side);
        }
    }

    /// <summary>White water along both shores.</summary>
    public void Foam(MeshBuilder mesh)
    {
        for (int side = -1; side <= 1; side += 2) Cliff.Foam(mesh, Shore(side), side > 0, waterHeight, 5 + side);
    }

    /// <summary>From the far end along the river, round the corner, and along the front.</summary>
    List<Vector2> Shore(int side)
    {
        var line = new List<Vector2>();
        foreach (float z in Rows().Where(z => z < Front - .45f)) line.Add(new(Edge(side, z), z));
        float corner = Edge(side, 0);
        for (int i = 1; i <= 3; i++)
        {
            float a = MathF.PI / 2 * i / 3;
            line.Add(new(corner + side * .45f * (1 - MathF.Cos(a)), Front - .45f + .45f * MathF.Sin(a)));
        }
        for (int i = 1; i < 50; i++) line.Add(new(corner + side * (.45f + i * .42f), Front + .05f * Noise.At(i, side)));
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

    void Top(MeshBuilder mesh, int side)
    {
        var rows = Rows().ToList();
        const int columns = 22;
        for (int j = 0; j < rows.Count - 1; j++)
            for (int i = 0; i < columns; i++)
            {
                Vector3 At(int column, int row)
                {
                    float u = (float)column / columns, z = rows[row];
                    var p = Ground(side, .05f + u * 3 + u * u * (18 - MathF.Min(z, 0) * 1.2f), z);
                    return p - Vector3.UnitY * .008f;
                }
                Vector3 a = At(i, j), b = At(i, j + 1), c = At(i + 1, j + 1), d = At(i + 1, j), middle = (a + c) / 2;
                mesh.Paint(GroundColor(middle) * (1 + .02f * Noise.At(i, j, side)));
                if (side > 0) mesh.Quad(a, b, c, d);
                else mesh.Quad(a, d, c, b);
            }
    }

    static Color GroundColor(Vector3 p)
    {
        var grass = Palette.Mix(Palette.GrassLight, Palette.Grass, .55f + .45f * MathF.Sin(p.X * .8f + p.Z * .55f));
        return Palette.Mix(grass, Palette.GrassDark, .25f * Noise.Smooth(2, 10, -p.Z));
    }

    /// <summary>The sandy road on top, which the bridge continues. Lies a hair above the grass.</summary>
    public static void Road(MeshBuilder mesh, float fromX, float toX, float height = .012f)
    {
        const float half = Play.Depth / 2;
        int steps = (int)MathF.Ceiling(MathF.Abs(toX - fromX) / .35f);
        for (int i = 0; i < steps; i++)
        {
            float a = fromX + (toX - fromX) * i / steps, b = fromX + (toX - fromX) * (i + 1) / steps;
            float Wobble(float x, int s) => -Play.Middle + s * (half + .04f * MathF.Sin(x * 4.3f + s));
            mesh.Paint(Palette.Sand * (1 + .025f * Noise.At(i)));
            mesh.Quad(new(a, height, Wobble(a, 1)), new(b, height, Wobble(b, 1)), new(b, height, Wobble(b, -1)),
                new(a, height, Wobble(a, -1)));
            mesh.Paint(Palette.Mix(Palette.Sand, Palette.Rock, .45f));
            mesh.Quad(new(a, height, Wobble(a, -1)), new(b, height, Wobble(b, -1)), new(b, height, Wobble(b, -1) - .04f),
                new(a, height, Wobble(a, -1) - .04f));
        }
    }
}
