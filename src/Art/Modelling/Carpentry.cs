using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Modelling helpers for furniture and buildings. Upright shapes are positioned by the centre of their base.</summary>
static class Carpentry
{
    public static MeshBuilder Slab(this MeshBuilder mesh, Color color, Vector3 size, Vector3 foot, float radius = .04f) =>
        mesh.Paint(color).Box(size.X, size.Y, size.Z, radius, foot + new Vector3(0, size.Y / 2, 0));

    /// <summary>A profile of (radius, height), turned around an upright axis.</summary>
    public static MeshBuilder Turned(this MeshBuilder mesh, Vector3 foot, params Vector2[] profile) =>
        mesh.Moved(foot, default, () => mesh.Lathe(18, true, profile));

    public static MeshBuilder Stick(this MeshBuilder mesh, Vector3 from, Vector3 to, float thickness) =>
        mesh.Beam(from, to, thickness, thickness, thickness * .3f);

    /// <summary>Four legs under the corners of a rectangle.</summary>
    public static MeshBuilder Legs(this MeshBuilder mesh, Color color, Vector3 size, float thickness, Vector3 foot = default)
    {
        for (int i = 0; i < 4; i++)
            mesh.Slab(color, new(thickness, size.Y, thickness), foot + new Vector3((i % 2 - .5f) * size.X, 0, (i / 2 - .5f) * size.Z));
        return mesh;
    }

    /// <summary>Runs a modelling callback at an offset, rotated by degrees around x, y and z.</summary>
    public static MeshBuilder Moved(this MeshBuilder mesh, Vector3 position, Vector3 degrees, Action build)
    {
        using (mesh.Within(position.X, position.Y, position.Z, degrees.Z, degrees.Y, degrees.X)) build();
        return mesh;
    }

    /// <summary>A point on a horizontal circle around the origin.</summary>
    public static Vector3 Around(float degrees, float radius) =>
        new Vector3(Outlines.On(degrees).X, 0, Outlines.On(degrees).Y) * radius;
}
