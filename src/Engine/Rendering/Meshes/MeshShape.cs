using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>A mesh vertex. Outward holds the direction of outline extrusion in xyz and the gloss in w.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct MeshVertex(Vector3 Position, Vector2 Uv, Vector3 Normal, uint Color, Vector4 Outward);

/// <summary>A triangle mesh that many renderers may share. It is uploaded to the GPU when first drawn.</summary>
public sealed class MeshShape : EngineObject
{
    readonly Action<MeshBuilder>? build;

    MeshVertex[]? vertices;
    ushort[]? indices;
    Task<(MeshVertex[] Vertices, ushort[]? Indices)>? welding;
    Vector3 low, high;
    bool isDetailed, hasOwnDetail, needsUpload;
    uint array, vertexBuffer, indexBuffer;
    int count;
    MeshShape? detailed;

    /// <summary>Creates a mesh that is built lazily, and rebuilt when the detail level changes.</summary>
    public MeshShape(Action<MeshBuilder> build, string name = "")
    {
        this.build = build;
        Name = name;
    }

    public MeshShape(MeshVertex[] vertices, ushort[]? indices = null, string name = "")
    {
        Name = name;
        Set(vertices, indices);
    }

    /// <summary>The minimum and maximum of the axis-aligned bounding box.</summary>
    public (Vector3 Low, Vector3 High) Bounds
    {
        get
        {
            Prepare();
            return (low, high);
        }
    }

    public ReadOnlySpan<MeshVertex> Vertices
    {
        get
        {
            Prepare();
            return vertices;
        }
    }

    /// <summary>The index buffer, three per triangle; empty for a non-indexed mesh.</summary>
    public ReadOnlySpan<ushort> Indices
    {
        get
        {
            Prepare();
            return indices;
        }
    }

    /// <summary>A counter that increases with every change.</summary>
    internal int Version { get; private set; }

    public int Triangles
    {
        get
        {
            Prepare();
            return (indices?.Length ?? vertices!.Length) / 3;
        }
    }

    /// <summary>This model in high detail at any quality level, for a view from close by. It is built when first drawn.</summary>
    public MeshShape Detailed => build == null || Detail.IsHigh || hasOwnDetail ? this : detailed ??= new(mesh =>
    {
        mesh.IsDetailed = true;
        build(mesh);
    }, Name);

    bool IsBuilt => build == null || vertices != null && FitsDetail;

    bool IsWelding => welding != null && FitsDetail;

    bool FitsDetail => hasOwnDetail || isDetailed == Detail.IsHigh;

    /// <summary>Replaces the geometry. Front faces are counter-clockwise on screen.</summary>
    public void Set(MeshVertex[] newVertices, ushort[]? newIndices = null)
    {
        vertices = newVertices;
        indices = newIndices;
        needsUpload = true;
        Version++;
        (low, high) = vertices.Length == 0 ? (Vector3.Zero, Vector3.Zero) : (new(float.MaxValue), new(float.MinValue));
        foreach (ref readonly var vertex in vertices.AsSpan())
        {
            low = Vector3.Min(low, vertex.Position);
            high = Vector3.Max(high, vertex.Position);
        }
    }

    internal override EngineObject MakeCopy() =>
        build != null ? new MeshShape(build, Name) : new MeshShape(Vertices.ToArray(), indices?.ToArray(), Name);

    /// <summary>Draws the mesh with the bound shader.</summary>
    internal unsafe void Draw()
    {
        Prepare();
        if (needsUpload) Upload();
        if (count == 0) return;
        Rlgl.EnableVertexArray(array);
        if (indexBuffer != 0) Rlgl.DrawVertexArrayElements(0, count, null);
        else Rlgl.DrawVertexArray(0, count);
    }

    /// <summary>Builds the mesh for the current detail level if necessary.</summary>
    public void Prepare()
    {
        if (IsBuilt) return;
        var (newVertices, newIndices) = IsWelding ? welding!.Result : Model().Finish();
        welding = null;
        Set(newVertices, newIndices);
    }

    /// <summary>
    /// Models the mesh now and welds it on a worker thread, which is the greater part of the work. Call it early to avoid a hitch
    /// on the first draw.
    /// </summary>
    public Task<(MeshVertex[] Vertices, ushort[]? Indices)> PrepareAhead()
    {
        if (IsBuilt) return Task.FromResult((vertices!, indices));
        if (!IsWelding) welding = Task.Run(Model().Finish);
        return welding!;
    }

    /// <summary>Frees the geometry of a lazily built mesh, here and on the GPU. Its next use builds it again.</summary>
    public void Release()
    {
        if (build == null) return;
        vertices = null;
        indices = null;
        welding = null;
        detailed?.Release();
        Free();
    }

    MeshBuilder Model()
    {
        isDetailed = Detail.IsHigh;
        vertices = null;
        var builder = new MeshBuilder();
        try
        {
            build!(builder);
        }
        catch (Exception error)
        {
            // Meshes are built lazily, in the middle of any render pass. The shapes added so far are drawn.
            Log.Unhandled(error, this);
        }
        hasOwnDetail = builder.HasOwnDetail;
        return builder;
    }

    unsafe void Upload()
    {
        Free();
        needsUpload = false;
        count = indices?.Length ?? vertices!.Length;
        if (count == 0) return;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (MeshVertex* first = vertices) vertexBuffer = Rlgl.LoadVertexBuffer(first, vertices!.Length * sizeof(MeshVertex), false);
        int offset = 0;
        foreach (var (slot, components, type, size) in Graphics.MeshLayout)
        {
            Rlgl.SetVertexAttribute((uint)slot, components, type, type == Rlgl.UNSIGNED_BYTE, sizeof(MeshVertex), offset);
            Rlgl.EnableVertexAttribute((uint)slot);
            offset += size;
        }
        if (indices != null)
            fixed (ushort* first = indices) indexBuffer = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    void Free()
    {
        if (array == 0) return;
        Graphics.Discard(Rlgl.UnloadVertexArray, array);
        Graphics.Discard(Rlgl.UnloadVertexBuffer, vertexBuffer);
        if (indexBuffer != 0) Graphics.Discard(Rlgl.UnloadVertexBuffer, indexBuffer);
        array = vertexBuffer = indexBuffer = 0;
    }

    ~MeshShape() => Free();
}
