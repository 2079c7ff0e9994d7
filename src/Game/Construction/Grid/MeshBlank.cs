using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>A mesh in the making, to be put together out of others. Normals may carry anything that a shader needs.</summary>
public sealed class MeshBlank(bool needNormals, bool needColors)
{
    public List<Vector3> Vertices { get; } = [];
    public List<Vector3>? Normals { get; private set; } = needNormals ? [] : null;
    public List<Color>? Colors { get; private set; } = needColors ? [] : null;

    /// <summary>Three for each triangle, clockwise as the viewer sees it.</summary>
    public List<int> Indices { get; } = [];

    public void Add(MeshBlank blank, Vector3 offset) => Add(blank, offset, default);

    public void Add(MeshBlank blank, Vector3 offset, Vector3 normalsOffset)
    {
        int first = Vertices.Count;
        if (Colors != null) Colors.AddRange(blank.Colors!);
        if (Normals != null) foreach (var normal in blank.Normals!) Normals.Add(normal + normalsOffset);
        foreach (var vertex in blank.Vertices) Vertices.Add(vertex + offset);
        foreach (int index in blank.Indices) Indices.Add(first + index);
    }

    /// <summary>Gives this normal to all that have none yet.</summary>
    public void FillNormals(Vector3 normal)
    {
        Normals ??= [];
        while (Normals.Count < Vertices.Count) Normals.Add(normal);
    }

    public void ResetNormals(Vector3 normal)
    {
        Normals = null;
        FillNormals(normal);
    }

    public void FillColors(Color color)
    {
        Colors ??= [];
        while (Colors.Count < Vertices.Count) Colors.Add(color);
    }

    public MeshShape GetMesh()
    {
        var vertices = new MeshVertex[Vertices.Count];
        for (int i = 0; i < vertices.Length; i++)
            vertices[i] = new(Vertices[i], default, Normals?[i] ?? -Vector3.UnitZ, (Colors?[i] ?? Color.White).ToBytes(), default);
        ushort[] indices = new ushort[Indices.Count];
        // The engine's triangles go round the other way.
        for (int i = 0; i < indices.Length; i += 3)
        {
            indices[i] = IndexAt(i);
            indices[i + 1] = IndexAt(i + 2);
            indices[i + 2] = IndexAt(i + 1);
        }
        return new(vertices, indices);

        ushort IndexAt(int place) => checked((ushort)Indices[place]);
    }
}
