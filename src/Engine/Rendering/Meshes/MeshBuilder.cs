using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>
/// A procedural mesh builder with vertex colours. Set a colour with Paint and a transform with Place or At, then add shapes.
/// Model space is right-handed: x to the right, y up, z towards the viewer; the finished mesh is mirrored to world space, whose z
/// points away. Normals averaged over coincident vertices are stored for the outline.
/// </summary>
public sealed partial class MeshBuilder
{
    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector4 Color, Vector2 Uv, float Gloss);

    readonly List<Vertex> triangleVertices = [];
    Vector3 color = Vector3.One;
    float gloss;
    bool? ownDetail;

    /// <summary>The transform applied to every shape that is added from now on.</summary>
    public Matrix4x4 Matrix = Matrix4x4.Identity;

    /// <summary>
    /// A deformation of every vertex added from now on, applied after <see cref="Matrix"/>; or null. Keep it gentle: normals are not
    /// updated.
    /// </summary>
    public Func<Vector3, Vector3>? Deform;

    /// <summary>
    /// Whether shapes added from now on have high detail. It follows the graphics quality level, unless the model sets it because it is
    /// also seen from close by.
    /// </summary>
    public bool IsDetailed
    {
        get => ownDetail ?? Detail.IsHigh;
        set => ownDetail = value;
    }

    /// <summary>Whether the model has chosen its detail, and stays as it is when the quality level changes.</summary>
    internal bool HasOwnDetail => ownDetail != null;

    public int Triangles => triangleVertices.Count / 3;

    /// <summary>Sets the vertex colour and the gloss, from 0 (painted wood) to 1 (polished metal).</summary>
    public MeshBuilder Paint(Color newColor, float newGloss = 0)
    {
        color = newColor.Rgb;
        gloss = newGloss;
        return this;
    }

    public MeshBuilder Place(float x, float y, float z = 0, float turnZ = 0, float turnY = 0, float turnX = 0, float scale = 1)
    {
        Matrix = Matrix4x4.CreateScale(scale) * Rotation(turnX, turnY, turnZ) * Matrix4x4.CreateTranslation(x, y, z);
        return this;
    }

    /// <summary>A rotation matrix from degrees, applied around x, then z, then y.</summary>
    public static Matrix4x4 Rotation(float x, float y, float z) => Matrix4x4.CreateRotationX(x * Euler.ToRadians)
        * Matrix4x4.CreateRotationZ(z * Euler.ToRadians) * Matrix4x4.CreateRotationY(y * Euler.ToRadians);

    /// <summary>Chooses a value, such as a segment count, by the model's detail.</summary>
    public int Pick(int high, int low) => IsDetailed ? high : low;

    /// <summary>Appends the triangles of another builder.</summary>
    public void Add(MeshBuilder other) => triangleVertices.AddRange(other.triangleVertices);

    /// <summary>Adds a vertex. Sway is its wind weight, from 0 (rigid) to 1.</summary>
    void Add(Vector3 p, Vector3 normal, Vector2 uv = default, float sway = 0)
    {
        p = Vector3.Transform(p, Matrix);
        triangleVertices.Add(new(Deform?.Invoke(p) ?? p, Vector3.Normalize(Vector3.TransformNormal(normal, Matrix)),
            new(color, 1 - sway), uv, gloss));
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() < 1e-12f) return;
        Add(a, normal); Add(b, normal); Add(c, normal);
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) { Triangle(a, b, c); Triangle(a, c, d); }

    /// <summary>Adds a quad with a gradient from one colour (a, d) to another (b, c).</summary>
    public void Gradient(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color from, Color to)
    {
        var normal = Vector3.Cross(b - a, c - a);
        foreach (var (p, tone) in new[] { (a, from), (b, to), (c, to), (a, from), (c, to), (d, from) })
        {
            color = tone.Rgb;
            Add(p, normal);
        }
    }

    /// <summary>Adds a smooth-shaded grid of vertices.</summary>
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

    /// <summary>Creates a mesh from the shapes added so far.</summary>
    public MeshShape Build(string name = "")
    {
        var (vertices, indices) = Finish();
        return new(vertices, indices, name);
    }

    /// <summary>
    /// Welds equal vertices and mirrors z into world space. Indices are null if there are too many vertices for 16 bits.
    /// </summary>
    internal (MeshVertex[] Vertices, ushort[]? Indices) Finish()
    {
        var outward = new Dictionary<(int, int, int), Vector3>(triangleVertices.Count);
        foreach (var c in triangleVertices)
            CollectionsMarshal.GetValueRefOrAddDefault(outward, Key(c.Position), out _) += c.Normal;

        var indexOf = new Dictionary<MeshVertex, int>(triangleVertices.Count / 2);
        var vertices = new List<MeshVertex>(triangleVertices.Count / 2);
        int[] indices = new int[triangleVertices.Count];
        for (int i = 0; i < triangleVertices.Count; i++)
        {
            var c = triangleVertices[i];
            var smoothNormal = outward[Key(c.Position)];
            smoothNormal = smoothNormal.Length() > 1e-3f ? Vector3.Normalize(smoothNormal) : c.Normal;
            var vertex = new MeshVertex(MirrorZ(c.Position), c.Uv, MirrorZ(c.Normal), ((Color)c.Color).ToBytes(),
                new(MirrorZ(smoothNormal), c.Gloss));
            ref int index = ref CollectionsMarshal.GetValueRefOrAddDefault(indexOf, vertex, out bool isKnown);
            if (!isKnown)
            {
                index = vertices.Count;
                vertices.Add(vertex);
            }
            indices[i] = index;
        }
        if (vertices.Count <= ushort.MaxValue) return ([.. vertices], Array.ConvertAll(indices, static i => (ushort)i));
        return (Array.ConvertAll(indices, i => vertices[i]), null);

        static Vector3 MirrorZ(Vector3 v) => new(v.X, v.Y, -v.Z);

        static (int, int, int) Key(Vector3 p) => ((int)MathF.Round(p.X * 500), (int)MathF.Round(p.Y * 500), (int)MathF.Round(p.Z * 500));
    }
}
