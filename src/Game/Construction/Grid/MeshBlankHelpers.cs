using Engine;

namespace Gameplay.Construction;

/// <summary>Flat shapes in the plane of the level.</summary>
public static class MeshBlankHelpers
{
    public static MeshBlank CreateCircle(Vector3 center, float radius, int segments, Vector3? normal, Color? color)
    {
        var blank = new MeshBlank(needNormals: false, needColors: false);
        blank.Vertices.Add(center);
        for (int i = 0; i < segments; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * i / segments);
            blank.Vertices.Add(center + new Vector3(radius * cosine, radius * sine, 0));
            blank.Indices.AddRange(0, i + 1, i == 0 ? segments : i);
        }
        return Finish(blank, normal, color);
    }

    public static MeshBlank CreateRect(Vector3 center, Vector3 size, Vector3? normal, Color? color)
    {
        var half = size / 2;
        Vector3[] corners = [half with { X = -half.X }, half, half with { Y = -half.Y }, new(-half.X, -half.Y, half.Z)];
        return Finish(new(corners.Select(corner => center + corner), normals: null, colors: null, [0, 1, 2, 0, 2, 3]), normal, color);
    }

    static MeshBlank Finish(MeshBlank blank, Vector3? normal, Color? color)
    {
        if (normal is { } direction) blank.FillNormals(direction);
        if (color is { } tint) blank.FillColors(tint);
        return blank;
    }
}
