namespace Engine.Rendering;

/// <summary>The camera and lighting uniforms shared by all shaders, by name. Every change increases the version.</summary>
sealed class PassUniforms
{
    readonly Dictionary<string, int> indices = [];
    readonly List<Vector4> vectors = [];
    readonly List<Matrix4x4> matrices = [];

    public int Version { get; private set; }

    public int IndexOf(string name)
    {
        if (indices.TryGetValue(name, out int index)) return index;
        vectors.Add(default);
        matrices.Add(Matrix4x4.Identity);
        return indices[name] = vectors.Count - 1;
    }

    public Vector4 Vector(int index) => vectors[index];

    public Matrix4x4 Matrix(int index) => matrices[index];

    public void Set(string name, float x, float y = 0, float z = 0, float w = 0) => Set(name, new Vector4(x, y, z, w));

    public void Set(string name, Color value) => Set(name, (Vector4)value);

    public void Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    public void Set(string name, Vector4 value)
    {
        int index = IndexOf(name);
        if (vectors[index] == value) return;
        vectors[index] = value;
        Version++;
    }

    public void Set(string name, in Matrix4x4 value)
    {
        int index = IndexOf(name);
        if (matrices[index] == value) return;
        matrices[index] = value;
        Version++;
    }
}
