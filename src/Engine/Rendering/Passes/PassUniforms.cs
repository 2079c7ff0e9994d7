namespace Engine.Rendering;

/// <summary>What camera and light tell every shader, by the name of the uniform. A change gives it a new version.</summary>
sealed class PassUniforms
{
    readonly Dictionary<string, int> places = [];
    readonly List<Vector4> vectors = [];
    readonly List<Matrix4x4> matrices = [];

    public int Version { get; private set; }

    public int PlaceOf(string name)
    {
        if (places.TryGetValue(name, out int place)) return place;
        vectors.Add(default);
        matrices.Add(Matrix4x4.Identity);
        return places[name] = vectors.Count - 1;
    }

    public Vector4 Vector(int place) => vectors[place];

    public Matrix4x4 Matrix(int place) => matrices[place];

    public void Set(string name, float x, float y = 0, float z = 0, float w = 0) => Set(name, new Vector4(x, y, z, w));

    public void Set(string name, Color value) => Set(name, (Vector4)value);

    public void Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    public void Set(string name, Vector4 value)
    {
        int place = PlaceOf(name);
        if (vectors[place] == value) return;
        vectors[place] = value;
        Version++;
    }

    public void Set(string name, in Matrix4x4 value)
    {
        int place = PlaceOf(name);
        if (matrices[place] == value) return;
        matrices[place] = value;
        Version++;
    }
}
