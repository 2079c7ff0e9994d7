using Engine;
using Engine.Rendering;

namespace Art.Builder;

/// <summary>The backdrop of the islands: clouds and distant islands. The sky behind them is in the builder's data.</summary>
public static class SkyBackdrop
{
    /// <summary>The sorting order: after the ground, so that the depth test spares the pixels which that hides.</summary>
    public const int Order = Materials.SceneryOrder + 1;

    public static readonly LightingPreset Light = LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.45f, .74f, -.56f)) };

    /// <summary>The colour of the sky near the bottom of the screen.</summary>
    static readonly Color lowSky = Color.Hex(0xE7B5A5);

    /// <summary>A cheap unlit material that shows vertex colours.</summary>
    public static Material Unlit => Materials.Backdrop(glow: 1);

    public static void Make(Transform parent)
    {
        var haze = new Material(Materials.Backdrop(.6f));
        haze.SetVector("_Flat", Palette.Sky.WithAlpha(.62f));
        parent.Show("Far Islands", FarIslands, haze, Order, shadow: false, isStatic: true);
        AddClouds(parent.Group("Clouds"));
    }

    /// <summary>Adds each cloud as a separate object, so that those off screen are culled.</summary>
    static void AddClouds(Transform parent)
    {
        // A bank along the bottom of the screen, some beside the islands' keels, and some far behind.
        for (int i = 0; i < 13; i++)
            Add(-19 + i * 4.5f, -14 + .5f * Noise.At(i, 5) + i % 2, .5f - i % 2 * 2, Noise.Between(1.3f, 1.7f, i, 3), .3f + i % 2 * .3f);
        foreach (var (i, x) in new[] { -17.2f, -4.4f, 5.2f, 10.4f, 19, 25, 33.2f }.Index())
            Add(x, i % 2 == 0 ? -4.3f : -6, 4, Noise.Between(.7f, .9f, i), .05f);
        for (int i = 0; i < 6; i++) Add(-17.5f + i * 12.2f, -1.6f + 1.2f * Noise.At(i, 7), -42, Noise.Between(.8f, 1.2f, i, 4), 0);

        void Add(float x, float y, float z, float size, float blush)
        {
            parent.Show("Cloud", mesh => CloudModels.Shaded(mesh, lowSky.WithAlpha(blush)), Unlit, Order, shadow: false, isStatic: true)
                .Transform.Put(new(x, y, z), scale: size).AddComponent<Extent>(extent => extent.Reach = new(2.1f * size, size));
        }
    }

    static void FarIslands(MeshBuilder mesh)
    {
        foreach (var (i, x) in new[] { -21f, -9.6f, 14, 38.5f }.Index())
        {
            var at = new Vector3(x, -5.2f + Noise.At(i, 3), -46);
            Facets.Islet(mesh, at, new(1.5f, 2.1f, 1), i, Soil.Meadow);
            Nature.Pine(mesh, at + new Vector3(-.5f, 0, 0), 2.1f, i);
            Nature.Pine(mesh, at + new Vector3(.6f, 0, .2f), 1.4f, i + 1);
        }
    }
}
