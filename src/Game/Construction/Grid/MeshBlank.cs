using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>A mesh builder that appends other blanks. Its normals may carry any data that a shader needs.</summary>
public sealed class MeshBlank(bool needNormals, bool needColors)
{
    /// <summary>Copies the lists. Without normals or colours it keeps none.</summary>
    public MeshBlank(IEnumerable<Vector3> vertices, IEnumerable<Vector3>? normals, IEnumerable<Color>? colors, IEnumerable<int> indices)
        : this(needNormals: false, needColors: false)
    {
        Vertices.AddRange(vertices);
        Normals = normals?.ToList();
        Colors = colors?.ToList();
        Indices.AddRange(indices);
    }

    public List<Vector3> Vertices { get; } = [];
    public List<Vector3>? Normals { get; private set; } = needNormals ? [] : null;
    public List<Color>? Colors { get; private set; } = needColors ? [] : null;

    /// <summary>Three for each triangle, clockwise as the viewer sees it.</summary>
    public List<int> Indices { get; } = [];

    public void Add(MeshBlank blank, Vector3 offset) => Add(blank, offset, default);

    /// <summary>Appends another blank, which must have normals and colours if this one keeps them.</summary>
    public void Add(MeshBlank blank, Vector3 offset, Vector3 normalsOffset)
    {
        int first = Vertices.Count;
        if (Colors != null) Colors.AddRange(blank.Colors!);
        if (Normals != null) foreach (var normal in blank.Normals!) Normals.Add(normal + normalsOffset);
        foreach (var vertex in blank.Vertices) Vertices.Add(vertex + offset);
        foreach (int index in blank.Indices) Indices.Add(first + index);
    }

    /// <summary>Gives this normal to every vertex that has no normal yet.</summary>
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

    /// <exception cref="OverflowException">An index doesn't fit into 16 bits.</exception>
    public MeshShape GetMesh()
    {
        var vertices = new MeshVertex[Vertices.Count];
        for (int i = 0; i < vertices.Length; i++)
            vertices[i] = new(Vertices[i], default, Normals?[i] ?? -Vector3.UnitZ, (Colors?[i] ?? Color.White).ToBytes(), default);
        ushort[] indices = new ushort[Indices.Count];
        // The engine's winding order is counter-clockwise.
        for (int i = 0; i < indices.Length; i += 3)
        {
            indices[i] = IndexAt(i);
            indices[i + 1] = IndexAt(i + 2);
            indices[i + 2] = IndexAt(i + 1);
        }
        return new(vertices, indices);

        ushort IndexAt(int position) => checked((ushort)Indices[position]);
    }
}
