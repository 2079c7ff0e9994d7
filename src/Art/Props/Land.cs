using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The country that levels lie in: two grounds with a river between, woods, mountains and clouds.</summary>
public static class Land
{
    public const float Left = -3, Right = 3, WaterHeight = -4.1f;

    /// <param name="parent">The parent transform; null for the scene's root.</param>
    /// <param name="lens">The lens of the camera that renders it.</param>
    /// <param name="lighting">The lighting.</param>
    /// <param name="cameraX">The camera's x.</param>
    /// <param name="left">The x at which the gap begins.</param>
    /// <param name="right">The x at which the gap ends.</param>
    public static SceneObject Make(Transform? parent, Lens lens, LightingPreset lighting, float cameraX = 0,
        float left = Left, float right = Right) =>
        Make(parent, lens, lighting, cameraX, new Valley(left, right, WaterHeight));

    /// <param name="seed">The random seed of the vegetation.</param>
    public static SceneObject Make(Transform? parent, Lens lens, LightingPreset lighting, float cameraX, Valley valley, int seed = 1)
    {
        var land = new SceneObject("Land", parent);
        var root = land.Transform;
        new Vista(lens, lighting, cameraX).Show(root);
        // Behind the road the gorge lies in one blue shade, and its foam fades into the river.
        var shade = Materials.Hazy(Palette.Mix(lighting.WaterDeep, Palette.Night, .22f).WithAlpha(.82f), new(.4f, 2.2f));
        var foam = Materials.Hazy(Palette.Mix(lighting.WaterShallow, lighting.WaterDeep, .45f), new(-.4f, 1.4f), glow: .75f);
        root.Show("Ground", valley.Land, Materials.Scenery, Materials.SceneryOrder, shadow: false, isStatic: true);
        root.Show("Cliffs", valley.Cliffs, shade, Materials.SceneryOrder, shadow: false, isStatic: true);
        root.Show("Foam", valley.Foam, foam, Materials.SceneryOrder, shadow: false, isStatic: true);
        root.Show("Plants", mesh => Nature.Plant(mesh, valley, seed), Materials.Unshadowed, Materials.SceneryOrder, isStatic: true);
        root.Show("Road", valley.Roads, Materials.Scenery, Materials.SceneryOrder, shadow: false, isStatic: true);
        root.ShowCalmWater(valley.WaterHeight, cameraX);
        return land;
    }
}
