using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Art;

/// <summary>
/// Renders a field as a slab of sand: a grainy face on the plane z = 0, and walls that reach back from its outline. The mesh
/// is split into patches, and only those that a dig has touched are rebuilt, once a frame.
/// </summary>
public sealed class SandRenderer : Component
{
    /// <summary>The distance from the face to the back wall of the tunnels.</summary>
    public const float Depth = .62f;

    /// <summary>Its sorting order: after the scenery, before what is buried in it.</summary>
    public const int Order = Materials.SceneryOrder + 1;

    /// <summary>The side of a patch, in cells.</summary>
    const int PatchSize = 16;

    const float NoiseFrequency = 17.3f;

    /// <summary>How far the drawn edge may deviate from the collider's; the coins' outline hides that.</summary>
    const float Crumbling = .022f;

    static readonly uint dry = Color.White.ToBytes(), floorFront = Tone(1.00f, .97f, .92f), floorBack = Tone(.74f, .62f, .58f);

    /// <summary>The colours of its layers.</summary>
    [Authored] public SandKind Kind = SandKind.Golden;

    readonly List<MeshVertex> vertices = [];
    readonly List<ushort> indices = [];

    CellField field = null!;
    Patch[,] patches = new Patch[0, 0];

    /// <summary>Builds the meshes of a field, and follows its changes from now on.</summary>
    /// <param name="top">The local height of the sand's surface.</param>
    public void Show(CellField shown, float top)
    {
        field = shown;
        var material = new Material(Materials.Toy(0, .3f, .04f)) { Texture = Kind.Grain };
        // The outline begins one square before the first cell.
        patches = new Patch[field.Width / PatchSize + 1, field.Height / PatchSize + 1];
        for (int y = 0; y < patches.GetLength(1); y++)
            for (int x = 0; x < patches.GetLength(0); x++) Add("Patch", (patches[x, y] = new()).Mesh, shadow: true);
        field.Changed += MarkDirty;
        MarkDirty((0, 0), (field.Width, field.Height));

        var half = field.Size / 2;
        uint dark = Tone(.48f, .37f, .39f);
        Vector2[] corners = [-half, new(half.X, -half.Y), new(half.X, top), new(-half.X, top)];
        Add("Back", new([.. corners.Select(corner => Vertex(corner, Depth, -Vector3.UnitZ, dark))], [0, 1, 2, 0, 2, 3]), shadow: false);

        void Add(string name, MeshShape mesh, bool shadow) => new SceneObject(name, Transform).AddComponent<MeshRenderer>(patch =>
        {
            patch.Mesh = mesh;
            patch.Material = material;
            patch.SortingOrder = Order;
            patch.CastsShadow = shadow;
        });
    }

    /// <summary>Rebuilds the patches that have changed.</summary>
    public void Refresh()
    {
        for (int y = 0; y < patches.GetLength(1); y++)
            for (int x = 0; x < patches.GetLength(0); x++) if (patches[x, y].IsDirty) Rebuild(x, y);
    }

    protected override void OnLateFrame() => Refresh();

    static uint Tone(float red, float green, float blue) => new Color(red, green, blue).ToBytes();

    void MarkDirty((int X, int Y) low, (int X, int Y) high)
    {
        for (int y = Math.Max(low.Y - 1, 0) / PatchSize; y <= Math.Min((high.Y + 2) / PatchSize, patches.GetLength(1) - 1); y++)
            for (int x = Math.Max(low.X - 1, 0) / PatchSize; x <= Math.Min((high.X + 2) / PatchSize, patches.GetLength(0) - 1); x++)
                patches[x, y].IsDirty = true;
    }

    void Rebuild(int patchX, int patchY)
    {
        vertices.Clear();
        indices.Clear();
        int left = patchX * PatchSize - 1, bottom = patchY * PatchSize - 1;
        for (int y = bottom; y < bottom + PatchSize; y++)
            for (int x = left; x < left + PatchSize; x++)
            {
                int end = x;
                while (end < left + PatchSize && IsDeep(end, y)) end++;
                if (end == x) AddSquare(x, y);
                else
                {
                    AddRow(field.CenterOf(x, y), field.CenterOf(end, y + 1));
                    x = end - 1;
                }
            }
        patches[patchX, patchY].Take(vertices, indices);
    }

    /// <summary>No edge is near enough to change how this square looks.</summary>
    bool IsDeep(int x, int y) =>
        MathF.Max(MathF.Max(field[x, y], field[x + 1, y]), MathF.Max(field[x, y + 1], field[x + 1, y + 1])) <= -field.MaxDistance;

    void AddRow(Vector2 low, Vector2 high)
    {
        foreach (var corner in (ReadOnlySpan<Vector2>)[low, new(high.X, low.Y), high, new(low.X, high.Y)])
            vertices.Add(Vertex(corner, 0, -Vector3.UnitZ, dry));
        AddFan(4);
    }

    void AddSquare(int x, int y)
    {
        Span<(Vector2 Point, bool IsOnOutline)> corners = stackalloc (Vector2, bool)[6];
        int count = field.GetPolygon(x, y, corners);
        foreach (var (point, isOnOutline) in corners[..count])
        {
            // The face stays flat, but is lit as if it were rounded off towards the edge, where it is damp.
            float near = isOnOutline ? 1 : 1 + field.DistanceAt(point) / field.MaxDistance;
            var normal = Vector3.Normalize(new(Outward(point) * near * near * 1.3f, -1));
            float damp = near * near * near * (.75f + .25f * NoiseAt(point, 3));
            vertices.Add(Vertex(isOnOutline ? Crumbled(point, 0) : point, 0, normal,
                Tone(1 - .13f * damp, 1 - .20f * damp, 1 - .26f * damp)));
        }
        AddFan(count);
        for (int i = 0; i < count; i++)
            if (corners[i].IsOnOutline && corners[(i + 1) % count].IsOnOutline) AddWall(corners[i].Point, corners[(i + 1) % count].Point);
    }

    void AddWall(Vector2 from, Vector2 to)
    {
        var center = (from + to) / 2;
        var outward = Outward(center);
        AddEnd(from, isFirst: true);
        AddEnd(to, isFirst: false);
        AddFan(4);
        // Crumbs lie on what is flat enough.
        if (outward.Y > .45f && NoiseAt(center, 5) > .25f)
            AddCrumb(center, .032f + .018f * NoiseAt(center, 6), Depth * (.4f + .35f * NoiseAt(center, 7)));

        void AddEnd(Vector2 point, bool isFirst)
        {
            var normal = new Vector3(Outward(point), 0);
            MeshVertex front = Vertex(Crumbled(point, 0), 0, normal, floorFront),
                back = Vertex(Crumbled(point, 1), Depth, normal, floorBack);
            // Grains keep their shape on the floors that the camera sees.
            back = back with { Uv = UvOf(point + new Vector2(0, Depth * .42f)) };
            vertices.Add(isFirst ? front : back);
            vertices.Add(isFirst ? back : front);
        }
    }

    void AddCrumb(Vector2 position, float size, float z)
    {
        vertices.Add(Vertex(position + new Vector2(0, size * .5f), z - size, new(0, .5f, -.87f), dry));
        foreach (var delta in (ReadOnlySpan<Vector2>)[new(1, 0), new(.4f, 1.3f), new(-.6f, 1.2f), new(-1, 0), new(0, -.6f), new(1, 0)])
            vertices.Add(Vertex(position + delta * size, z, Vector3.Normalize(new(delta.X, delta.Y - .4f, -.3f)), dry));
        AddFan(7);
    }

    /// <summary>Triangulates the given number of last vertices as a fan.</summary>
    void AddFan(int count)
    {
        int first = vertices.Count - count;
        for (int i = 2; i < count; i++) indices.AddRange((ushort)first, (ushort)(first + i - 1), (ushort)(first + i));
    }

    Vector2 Outward(Vector2 point)
    {
        Vector2 x = new(field.CellSize * .7f, 0), y = new(0, field.CellSize * .7f);
        var slope = new Vector2(field.DistanceAt(point + x) - field.DistanceAt(point - x),
            field.DistanceAt(point + y) - field.DistanceAt(point - y));
        return slope.LengthSquared() > 1e-8f ? Vector2.Normalize(slope) : default;
    }

    static Vector2 Crumbled(Vector2 point, int layer) =>
        point + new Vector2(NoiseAt(point, layer), NoiseAt(point, layer + 10)) * Crumbling * (1 + layer);

    /// <summary>Noise from -1 to 1 that depends only on the position, so that untouched edges don't flicker.</summary>
    static float NoiseAt(Vector2 point, int seed) =>
        Noise.At((int)MathF.Floor(point.X * NoiseFrequency), (int)MathF.Floor(point.Y * NoiseFrequency), seed);

    Vector2 UvOf(Vector2 point) => new(.5f + point.X / field.Size.X, .5f - point.Y / field.Size.Y);

    MeshVertex Vertex(Vector2 point, float z, Vector3 normal, uint color) => new(new(point, z), UvOf(point), normal, color, new(normal, 0));

    /// <summary>One patch's mesh. It reuses its arrays while they fit, or a stroke would allocate megabytes.</summary>
    sealed class Patch
    {
        MeshVertex[] vertices = [];
        ushort[] indices = [];

        public MeshShape Mesh { get; } = new([], []);

        public bool IsDirty { get; set; }

        public void Take(List<MeshVertex> newVertices, List<ushort> newIndices)
        {
            if (vertices.Length < newVertices.Count) vertices = new MeshVertex[newVertices.Count * 3 / 2];
            if (indices.Length < newIndices.Count || indices.Length > 4 * newIndices.Count) indices = new ushort[newIndices.Count / 2 * 3];
            newVertices.CopyTo(vertices);
            newIndices.CopyTo(indices);
            // The unused rest becomes degenerate triangles.
            Array.Clear(indices, newIndices.Count, indices.Length - newIndices.Count);
            Mesh.Set(vertices, indices);
            IsDirty = false;
        }
    }
}
