/*
 * Approximates a unit sphere by splitting the 20 triangles of an icosahedron and pushing the new
 * corners out to radius 1. Each level has four times the faces of the one below, so level 2 has
 * 320.
 */
namespace Engine.Rendering;

/// <summary>A unit icosphere, cached per subdivision level.</summary>
static class Icosphere
{
    static readonly Dictionary<int, List<(Vector3, Vector3, Vector3)>> known = [];

    /// <summary>
    /// Missing levels are built recursively down to 0, so detail must not be negative. Callers get
    /// the cached list itself and must only read it.
    /// </summary>
    public static List<(Vector3, Vector3, Vector3)> Faces(int detail)
    {
        if (known.TryGetValue(detail, out var faces)) return faces;
        faces = detail == 0 ? Base() : [.. Faces(detail - 1).SelectMany(Split)];
        return known[detail] = faces;
    }

    static IEnumerable<(Vector3, Vector3, Vector3)> Split((Vector3 A, Vector3 B, Vector3 C) f)
    {
        Vector3 ab = Vector3.Normalize(f.A + f.B), bc = Vector3.Normalize(f.B + f.C), ca = Vector3.Normalize(f.C + f.A);
        // The parts keep the corner order of the whole, from which flat shading takes its normals.
        return [(f.A, ab, ca), (ab, f.B, bc), (ca, bc, f.C), (ab, bc, ca)];
    }

    static List<(Vector3, Vector3, Vector3)> Base()
    {
        const float t = 1.618034f;
        Vector3[] v = [new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0), new(0, -1, t), new(0, 1, t),
                       new(0, -1, -t), new(0, 1, -t), new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1)];
        int[] f = [0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
                   3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1];
        return [.. f.Chunk(3).Select(i => (Vector3.Normalize(v[i[0]]), Vector3.Normalize(v[i[1]]), Vector3.Normalize(v[i[2]])))];
    }
}
