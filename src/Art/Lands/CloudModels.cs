using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Cloud models.</summary>
static class CloudModels
{
    /// <summary>How far clouds drift to each side on the screen: beyond the edge of a wide window.</summary>
    const float Reach = 26;

    /// <summary>The puffs of every cloud, which is about 4 units wide.</summary>
    static readonly (float X, float Z, float Radius)[] puffs =
        [(-1.5f, .1f, .48f), (-.8f, .25f, .74f), (.1f, 0, 1), (.98f, .25f, .7f), (1.62f, .1f, .42f)];

    static readonly Color lilac = Palette.Mix(Palette.Rosy, Palette.Night * 2.4f, .55f);

    /// <summary>A cloud in the mesh builder's current colour, for a lit material. It is about four times as wide as its size.</summary>
    public static void Cloud(MeshBuilder mesh, Vector3 at, float size, int seed)
    {
        foreach (var puff in puffs)
        {
            float radius = puff.Radius * size * (1 + .16f * Noise.At(seed, (int)(puff.X * 9)));
            mesh.Ball(at + new Vector3(puff.X * size, radius * .52f, 0), new Vector3(1, .78f, .6f) * radius, mesh.Pick(18, 10));
        }
    }

    /// <summary>A cloud on y = 0 for an unlit material: its shading is baked into the vertex colours.</summary>
    /// <param name="tint">A colour laid over it; its alpha is the strength.</param>
    public static void Shaded(MeshBuilder mesh, Color tint)
    {
        (float Shade, int[] Degrees)[] bands = [(.3f, [-50, -15, 14]), (.15f, [14, 28]), (0, [28, 58, 90])];
        foreach (var (x, z, radius) in puffs)
        {
            using var _ = mesh.Within(x, radius * .3f, z, turnZ: 16, turnX: 20);
            var radii = new Vector2(radius, radius * .88f);
            foreach (var (shade, degrees) in bands)
                mesh.Paint(Palette.Mix(Palette.Mix(Palette.Cream, lilac, shade), tint, tint.A))
                    .Lathe(radius > .6f ? 16 : 12, true, [.. degrees.Select(angle => Outlines.On(angle) * radii)]);
        }
    }

    /// <summary>A flat dome that fades from its top to its foot: many of them make a bank of cloud for few triangles.</summary>
    public static void Puff(MeshBuilder mesh, Vector3 at, float radius, Color top, Color foot)
    {
        int strips = mesh.Pick(10, 6);
        for (int i = 0; i < strips; i++) mesh.Gradient(At(i + 1, -1), At(i, -1), At(i, 1), At(i + 1, 1), Tone(i + 1), Tone(i));

        float Height(int strip) => MathF.Sin(MathF.PI / 2 * strip / strips);

        Color Tone(int strip) => Palette.Mix(foot, top, Height(strip));

        Vector3 At(int strip, int side) =>
            at + new Vector3(side * 1.15f * MathF.Cos(MathF.PI / 2 * strip / strips), Height(strip), 0) * radius;
    }

    /// <summary>Lets a row of clouds drift across the view. They share one mesh.</summary>
    /// <param name="parent">The parent transform.</param>
    /// <param name="material">The clouds' material.</param>
    /// <param name="color">Their colour.</param>
    /// <param name="center">The row's centre in world space; the first cloud starts there.</param>
    /// <param name="scale">World units per screen unit at that depth.</param>
    /// <param name="size">A cloud's size on screen.</param>
    /// <param name="count">The number of clouds over the whole path.</param>
    /// <param name="seed">The random seed.</param>
    public static void Drift(Transform parent, Material material, Color color, Vector3 center, float scale, float size, int count, int seed)
    {
        var shape = new MeshShape(mesh => Cloud(mesh.Paint(color), default, size * scale, seed), "Cloud");
        var cloudMaterial = material.AsCloud();
        for (int i = 0; i < count; i++)
        {
            var cloud = new SceneObject("Cloud", parent);
            float stray = i == 0 ? 0 : 1, x = MathF.IEEERemainder(2 * Reach * (i + .3f * stray * Noise.At(i, seed)) / count, 2 * Reach);
            cloud.Transform.LocalPosition = center + new Vector3(x, 1.3f * size * stray * Noise.At(i, seed, 1), 0) * scale;
            cloud.Transform.LocalScale = new(1 + stray * Noise.Between(-.35f, .15f, i, seed, 2));
            cloud.AddComponent<MeshRenderer>(renderer =>
            {
                renderer.Mesh = shape;
                renderer.Material = cloudMaterial;
                renderer.SortingOrder = Materials.DriftOrder;
                renderer.CastsShadow = false;
                renderer.IsCulled = true;
            });
            cloud.AddComponent<Drifting>(drift =>
            {
                drift.Speed = .28f * size * scale;
                drift.IsInSky = true;
                drift.From = center.X - Reach * scale;
                drift.To = center.X + Reach * scale;
            });
        }
    }
}
