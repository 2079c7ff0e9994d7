namespace Engine.Rendering;

/// <summary>Ear-clipping triangulation of a simple counter-clockwise polygon.</summary>
static class Triangulation
{
    public static List<(Vector2, Vector2, Vector2)> Of(IReadOnlyList<Vector2> outline)
    {
        var left = outline.ToList();
        var triangles = new List<(Vector2, Vector2, Vector2)>();
        while (left.Count > 2)
        {
            int ear = Enumerable.Range(0, left.Count).FirstOrDefault(i => IsEar(left, i), -1);
            if (ear < 0) break;
            triangles.Add((Before(left, ear), left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }
        return triangles;
    }

    static Vector2 Before(List<Vector2> p, int i) => p[(i + p.Count - 1) % p.Count];

    static bool IsEar(List<Vector2> p, int i)
    {
        Vector2 a = Before(p, i), b = p[i], c = p[(i + 1) % p.Count];
        return Cross(a, b, c) > 0 && !p.Any(q => q != a && q != b && q != c &&
            Cross(a, b, q) >= 0 && Cross(b, c, q) >= 0 && Cross(c, a, q) >= 0);
    }

    static float Cross(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
