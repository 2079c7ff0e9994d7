using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>
/// Models things out of coloured shapes. Set a colour with Paint, a place with Place or At, then add shapes. One models
/// as if the thing lay on the table: x to the right, y up, z towards oneself. The finished mesh has the world's z, which
/// points away from the viewer. Normals averaged over shared corners are kept for the ink outline.
/// </summary>
public sealed partial class MeshBuilder
{
    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector4 Color, Vector2 Uv, float Gloss);

    readonly List<Vertex> corners = [];
    Vector3 color = Vector3.One;
    float gloss;

    /// <summary>Applied to every shape that is added from now on.</summary>
    public Matrix4x4 At = Matrix4x4.Identity;

    /// <summary>Moves every corner that is added from now on, after <see cref="At"/>. Keep it gentle: normals stay as they are.</summary>
    public Func<Vector3, Vector3>? Bend;

    public int Triangles => corners.Count / 3;

    /// <summary>Gloss 0 is painted wood, 1 polished metal.</summary>
    public MeshBuilder Paint(Color newColor, float newGloss = 0)
    {
        color = newColor.Rgb;
        gloss = newGloss;
        return this;
    }

    public MeshBuilder Place(float x, float y, float z = 0, float turnZ = 0, float turnY = 0, float turnX = 0, float scale = 1)
    {
        At = Matrix4x4.CreateScale(scale) * Turned(turnX, turnY, turnZ) * Matrix4x4.CreateTranslation(x, y, z);
        return this;
    }

    /// <summary>A turn in degrees, around x first, then z, then y.</summary>
    public static Matrix4x4 Turned(float x, float y, float z) => Matrix4x4.CreateRotationX(x * Euler.ToRadians)
        * Matrix4x4.CreateRotationZ(z * Euler.ToRadians) * Matrix4x4.CreateRotationY(y * Euler.ToRadians);

    /// <summary>Takes over all that another one has built.</summary>
    public void Add(MeshBuilder other) => corners.AddRange(other.corners);

    /// <summary>Sway 0 is rigid; 1 moves fully in the wind.</summary>
    void Add(Vector3 p, Vector3 normal, Vector2 uv = default, float sway = 0)
    {
        p = Vector3.Transform(p, At);
        corners.Add(new(Bend?.Invoke(p) ?? p, Vector3.Normalize(Vector3.TransformNormal(normal, At)), new(color, 1 - sway), uv, gloss));
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() < 1e-12f) return;
        Add(a, normal); Add(b, normal); Add(c, normal);
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) { Triangle(a, b, c); Triangle(a, c, d); }

    /// <summary>A quad that runs from one colour (a, d) to another (b, c).</summary>
    public void Gradient(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color from, Color to)
    {
        var normal = Vector3.Cross(b - a, c - a);
        foreach (var (p, tone) in new[] { (a, from), (b, to), (c, to), (a, from), (c, to), (d, from) })
        {
            color = tone.Rgb;
            Add(p, normal);
        }
    }

    /// <summary>A smooth surface: a grid of points with their normals.</summary>
    void Surface(int columns, int rows, Func<int, int, (Vector3 Point, Vector3 Normal, Vector2 Uv)> at)
    {
        for (int i = 0; i < columns; i++)
            for (int j = 0; j < rows; j++)
            {
                var a = at(i, j); var b = at(i + 1, j); var c = at(i + 1, j + 1); var d = at(i, j + 1);
                Side(a, b, c);
                Side(a, c, d);
            }

        void Side((Vector3 Point, Vector3 Normal, Vector2 Uv) a, (Vector3 Point, Vector3 Normal, Vector2 Uv) b,
                  (Vector3 Point, Vector3 Normal, Vector2 Uv) c)
        {
            var facing = Vector3.Cross(b.Point - a.Point, c.Point - a.Point);
            if (facing.LengthSquared() < 1e-14f) return;
            if (Vector3.Dot(facing, a.Normal + b.Normal + c.Normal) < 0) (b, c) = (c, b);
            Add(a.Point, a.Normal, a.Uv); Add(b.Point, b.Normal, b.Uv); Add(c.Point, c.Normal, c.Uv);
        }
    }

    /// <summary>The finished mesh of what was added so far.</summary>
    public MeshShape Build(string name = "")
    {
        var (vertices, indices) = Finish();
        return new(vertices, indices, name);
    }

    /// <summary>Corners that are alike are kept once, and z is mirrored into the world's.</summary>
    internal (MeshVertex[] Vertices, ushort[]? Indices) Finish()
    {
        var outward = new Dictionary<(int, int, int), Vector3>(corners.Count);
        foreach (var c in corners)
            CollectionsMarshal.GetValueRefOrAddDefault(outward, Key(c.Position), out _) += c.Normal;

        var places = new Dictionary<MeshVertex, int>(corners.Count / 2);
        var vertices = new List<MeshVertex>(corners.Count / 2);
        int[] indices = new int[corners.Count];
        for (int i = 0; i < corners.Count; i++)
        {
            var c = corners[i];
            var away = outward[Key(c.Position)];
            away = away.Length() > 1e-3f ? Vector3.Normalize(away) : c.Normal;
            var vertex = new MeshVertex(Away(c.Position), c.Uv, Away(c.Normal), ((Color)c.Color).ToBytes(), new(Away(away), c.Gloss));
            ref int place = ref CollectionsMarshal.GetValueRefOrAddDefault(places, vertex, out bool isKnown);
            if (!isKnown)
            {
                place = vertices.Count;
                vertices.Add(vertex);
            }
            indices[i] = place;
        }
        if (vertices.Count <= ushort.MaxValue) return ([.. vertices], Array.ConvertAll(indices, static i => (ushort)i));
        return (Array.ConvertAll(indices, i => vertices[i]), null);

        static Vector3 Away(Vector3 v) => new(v.X, v.Y, -v.Z);

        static (int, int, int) Key(Vector3 p) => ((int)MathF.Round(p.X * 500), (int)MathF.Round(p.Y * 500), (int)MathF.Round(p.Z * 500));
    }
}
