using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>A batcher that draws consecutive quads of one material in a single draw call.</summary>
sealed unsafe class QuadBatch(DrawContext context)
{
    const int MaxQuads = 8192;

    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    readonly record struct Vertex(Vector3 Position, Vector2 Uv, uint Color);

    readonly Vertex[] vertices = new Vertex[MaxQuads * 4];
    Material? material;
    int count, start;
    uint array, vertexBuffer;

    public void Add(Material with, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 area, uint color)
    {
        if (!ReferenceEquals(with, material) || start + count == MaxQuads) Flush();
        material = with;
        int at = (start + count++) * 4;
        float right = area.X + area.Z, bottom = area.Y + area.W;
        vertices[at] = new(a, new(area.X, bottom), color);
        vertices[at + 1] = new(b, new(right, bottom), color);
        vertices[at + 2] = new(c, new(right, area.Y), color);
        vertices[at + 3] = new(d, new(area.X, area.Y), color);
    }

    /// <summary>Drops the quads that have not been drawn yet.</summary>
    public void Discard() => count = 0;

    public void Flush()
    {
        if (count > 0)
        {
            if (array == 0) CreateBuffers();
            int bytes = sizeof(Vertex) * 4;
            fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(vertexBuffer, first + start * 4, count * bytes, start * bytes);
            context.SetBlend(material!.Blend);
            var program = context.ProgramOf(material.Shader, Detail.IsHigh);
            program.Use(context.Uniforms, material);
            program.SetModel(Matrix4x4.Identity);
            Rlgl.DisableBackfaceCulling();
            Rlgl.EnableVertexArray(array);
            Rlgl.DrawVertexArrayElements(start * 6, count * 6, null);
            Rlgl.EnableBackfaceCulling();
            start += count;
            count = 0;
        }
        if (start == MaxQuads) start = 0;
    }

    void CreateBuffers()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, vertices.Length * sizeof(Vertex), true);
        Rlgl.SetVertexAttribute(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 0);
        Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(Vertex), 12);
        Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 20);
        foreach (uint slot in new uint[] { 0, 1, 3 }) Rlgl.EnableVertexAttribute(slot);
        ushort[] indices = new ushort[MaxQuads * 6];
        for (int i = 0; i < MaxQuads; i++)
            for (int k = 0; k < 6; k++) indices[i * 6 + k] = (ushort)(i * 4 + (k < 3 ? k : k == 3 ? 0 : k - 2));
        fixed (ushort* first = indices) _ = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }
}
