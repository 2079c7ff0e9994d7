using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The shared materials of the world, and its sorting orders.</summary>
public static class Materials
{
    /// <summary>Sorting orders: non-opaque objects are drawn between the land and the toys, or on top of everything.</summary>
    public const int BackdropOrder = -40, SceneryOrder = -30, DriftOrder = -25, WaterOrder = -20, SignalOrder = -10, ToyOrder = 0,
        FaceOrder = 1, GlowOrder = 10;

    static readonly PerWorld<Dictionary<(float, float, float, float, Shader?), Material>> known = new(() => []);

    static readonly PerWorld<Material> plan = new(static () =>
    {
        var material = new Material(Toy(2, .6f));
        material.SetVector("_Flat", Palette.Mix(Palette.Sky, Palette.Foam, .55f));
        return material;
    });

    /// <summary>The material of land and plants, without an outline.</summary>
    public static Material Scenery => Of(0, 0, 0, 1);

    /// <summary>Scenery on which cast shadows would only look ragged.</summary>
    public static Material Unshadowed => Of(0, 0, 0, 1, Shader.Hazy);

    /// <summary>The outlined material of gameplay objects.</summary>
    /// <param name="outline">The outline width, in pixels of a screen 1280 high.</param>
    /// <param name="glow">The emission: 0 is lit by the sun, 1 is unlit.</param>
    /// <param name="bright">Added brightness, for hot objects.</param>
    public static Material Toy(float outline = 2.2f, float glow = 0, float bright = 0) => Of(outline, glow, bright, 1);

    /// <summary>The pale blue material of what is planned, but not built or bought.</summary>
    public static Material Plan => plan.Value;

    /// <summary>The material of road blocks, which shows strain. Each block needs its own instance.</summary>
    public static Material Block => Of(2.7f, .45f, 0, 1, Shader.Block);

    /// <summary>The material of mountains and clouds, which ignores fog.</summary>
    public static Material Backdrop(float glow) => Of(0, glow, 0, 0);

    /// <summary>Land that lies in no cast shadow and sinks into a haze, so that it stays calm behind a puzzle.</summary>
    /// <param name="haze">The haze colour; its alpha is the maximum density.</param>
    /// <param name="depths">The depths at which the haze begins and is full; null for every depth.</param>
    /// <param name="heights">The heights at which it begins and is full, from the top down.</param>
    /// <param name="glow">The emission: 0 is lit by the sun, 1 is unlit.</param>
    /// <param name="fog">The strength of the scene's fog on it, from 0 to 1.</param>
    public static Material Hazy(Color haze, Vector2? depths = null, Vector2? heights = null, float glow = 0, float fog = 1)
    {
        var material = new Material(Of(0, glow, 0, fog, Shader.Hazy));
        Vector2 along = depths ?? new(-100, -99), down = heights ?? new(100, 99);
        material.SetColor("_Haze", haze);
        material.SetVector("_HazeRange", new(along.X, along.Y, down.X, down.Y));
        return material;
    }

    /// <summary>A copy of a material that takes the scene's <see cref="LightingPreset.CloudOverlay"/>.</summary>
    public static Material AsCloud(this Material material) => WithFlag(material, "_IsCloud");

    /// <summary>A copy of a material that takes the scene's <see cref="LightingPreset.RiverOverlay"/>.</summary>
    public static Material AsRiver(this Material material) => WithFlag(material, "_IsRiver");

    static Material WithFlag(Material original, string property)
    {
        var copy = new Material(original);
        copy.SetFloat(property, 1);
        return copy;
    }

    static Material Of(float outline, float glow, float bright, float fog, Shader? shader = null)
    {
        if (known.Value.TryGetValue((outline, glow, bright, fog, shader), out var material)) return material;
        material = new Material(shader ?? Shader.Toy) { Outline = outline };
        material.SetFloat("_Glow", glow);
        material.SetFloat("_Bright", bright);
        material.SetFloat("_Fog", fog);
        return known.Value[(outline, glow, bright, fog, shader)] = material;
    }

    /// <summary>Adds a child object that renders a lazily built mesh.</summary>
    public static MeshRenderer Show(this Transform parent, string name, Action<MeshBuilder> build, Material material, int order = ToyOrder,
        bool shadow = true, bool isStatic = false) => new SceneObject(name, parent).AddComponent<MeshRenderer>(renderer =>
    {
        renderer.Mesh = new(build, name);
        renderer.Material = material;
        renderer.SortingOrder = order;
        renderer.CastsShadow = shadow;
        renderer.IsStatic = isStatic;
    });

    /// <summary>Adds a model that is seen from close by, and so has high detail at any quality level.</summary>
    public static MeshRenderer ShowDetailed(this Transform parent, string name, Action<MeshBuilder> build, Material material) =>
        parent.Show(name, mesh =>
        {
            mesh.IsDetailed = true;
            build(mesh);
        }, material);

    static readonly Sprite glow = new(Dots.Soft) { PixelsPerUnit = Dots.Soft.Width / 2f },
        disc = new(Dots.Disc) { PixelsPerUnit = Dots.Disc.Width / 2f };

    public static void ShowWater(this Transform parent, float height, bool endsNear = false)
    {
        var water = new SceneObject("Water", parent);
        water.Transform.LocalPosition = new(0, height, 0);
        water.AddComponent<Water>(surface =>
        {
            surface.SortingOrder = WaterOrder;
            surface.EndsNear = endsNear;
        });
    }

    /// <summary>Adds the distant water behind the play zone, without ripples or shadows, centred on an x.</summary>
    public static void ShowCalmWater(this Transform parent, float height, float middle)
    {
        parent.ShowWater(height, endsNear: true);
        var far = new SceneObject("Calm water", parent);
        far.Transform.LocalPosition = new(middle, height, 0);
        far.AddComponent<MeshRenderer>(renderer =>
        {
            var calm = Water.Calm();
            renderer.Mesh = calm.Mesh;
            renderer.Material = calm.Material;
            renderer.SortingOrder = SceneryOrder + 1;
            renderer.CastsShadow = false;
            renderer.IsStatic = true;
        });
    }

    /// <summary>Adds a soft glow sprite as a child: additive for light, otherwise alpha-blended.</summary>
    public static SpriteRenderer Glow(this Transform parent, Vector3 position, float radius, Color color, int order = GlowOrder,
        bool light = true) =>
        Spot(parent, glow, position, radius, color, order, light);

    public static SpriteRenderer Dot(this Transform parent, Vector3 position, float radius, Color color, int order = SignalOrder) =>
        Spot(parent, disc, position, radius, color, order, light: false);

    static SpriteRenderer Spot(Transform parent, Sprite sprite, Vector3 position, float radius, Color color, int order, bool light)
    {
        var spot = new SceneObject(sprite.Name, parent).Transform;
        spot.LocalPosition = position;
        spot.LocalScale = new(radius, radius, 1);
        return spot.AddComponent<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = sprite;
            renderer.Color = color;
            renderer.SortingOrder = order;
            renderer.IsAdditive = light;
        });
    }
}
