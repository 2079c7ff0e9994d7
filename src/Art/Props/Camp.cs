/*
 * Builds the home scene under one parent transform. Make shows the backdrop, the ground, the water
 * and the props, then adds the fire and two particle emitters, while Light separately puts the
 * scene's lamp by the same fire. Ground and Things are callbacks that fill a mesh builder in
 * island coordinates, with the grass at about y 0. The cliff, the foam, the jetty and the water
 * surface share one water height, and Flicker animates the flames and their glow each frame.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Home: a small round island with a tent, and a campfire that burns and throws sparks. Its flames are the object "Fire".</summary>
public static class Camp
{
    /// <summary>
    /// The water surface, the cliff's depth, the foam and the jetty's piles and ladder are all
    /// measured from this height, so they keep meeting when it changes.
    /// </summary>
    const float WaterHeight = -1.35f;

    /// <summary>The middle of the fire.</summary>
    public static readonly Vector3 Fire = new(-.95f, .04f, -.75f);

    /// <summary>Creates the camp and returns the renderer of its ground and vegetation.</summary>
    /// <param name="parent">The parent transform.</param>
    /// <param name="lens">The lens of the camera that renders it.</param>
    /// <param name="lighting">The lighting.</param>
    public static MeshRenderer Make(Transform parent, Lens lens, LightingPreset lighting)
    {
        new Vista(lens, lighting).Show(parent, .62f, (-2.0f, 1.45f, .26f), (2.1f, 2.0f, .20f));
        var ground = parent.Show("Ground", Ground, Materials.Scenery, Materials.SceneryOrder, isStatic: true);
        parent.ShowWater(WaterHeight);
        parent.Show("Camp", Things, Materials.Toy());
        AddFire(parent);
        AddStars(parent);
        return ground;
    }

    /// <summary>Sets up the fire's point light.</summary>
    public static void Light(SceneLighting sceneLighting)
    {
        sceneLighting.ShadowSize = 18;
        // Derived from Fire, so the light follows when the fire is moved: it now comes to (-.85,
        // .54, -1.05).
        sceneLighting.LampPosition = Fire + new Vector3(.1f, .5f, -.3f);
        sceneLighting.LampRange = 3.4f;
        sceneLighting.LampTint = Palette.GoldDark * .45f;
    }

    static void AddFire(Transform toys)
    {
        toys.Show("Wood", mesh => Treasure.Campfire(mesh, Vector3.Zero, 1.15f), Materials.Toy()).Transform.LocalPosition = Fire;
        var fire = new SceneObject("Fire", toys).Transform;
        fire.LocalPosition = Fire;
        // The flames are modelled around the origin and moved by their parent object. Flicker
        // scales about that origin, so the foot of the fire stays put; a position baked into the
        // mesh would make the flames slide as they grow.
        fire.Show("Flames", mesh => Treasure.Flames(mesh, Vector3.Zero, 1.15f), Materials.Toy(0, 1)).AddComponent<Flicker>();
        fire.Glow(new(0, .5f, 0), 2.2f, Palette.GoldDark.WithAlpha(.42f)).AddComponent<Flicker>();
        new SceneObject("Sparks", toys).AddComponent<Particles>(sparks =>
        {
            sparks.Transform.LocalPosition = Fire + new Vector3(0, .6f, 0);
            sparks.Shape = EmitterShape.Cone;
            sparks.ShapeSize = new(.15f, 0, 0);
            sparks.Angle = 20;
            sparks.Rate = 5;
            sparks.Lifetime = (1.6f, 3.2f);
            sparks.Speed = (.4f, .9f);
            sparks.Size = (.06f, .12f);
            sparks.StartColor = Palette.Gold;
            sparks.ColorOverLifetime = Gradient.FadeInOut;
            sparks.IsAdditive = true;
            sparks.SortingOrder = Materials.GlowOrder;
            sparks.IsLooping = true;
            sparks.IsPrewarmed = true;
            sparks.Duration = 3;
            sparks.Drag = .2f;
        });
    }

    static void AddStars(Transform parent) => new SceneObject("Stars", parent).AddComponent<Particles>(stars =>
    {
        stars.Transform.LocalPosition = new(0, 4.75f, 0);
        stars.Shape = EmitterShape.Box;
        stars.ShapeSize = new(24, 2.1f, 0);
        // With no speed the stars stay where they appear, and the fade over a life of 6 to 12 is
        // what makes them twinkle.
        stars.Speed = 0;
        stars.Rate = 18;
        stars.Lifetime = (6, 12);
        stars.Size = (.02f, .055f);
        stars.StartColor = Palette.Cream;
        stars.OtherColor = Palette.Cream.WithAlpha(.35f);
        stars.ColorOverLifetime = Gradient.FadeInOut;
        stars.Texture = Dots.Disc;
        stars.SortingOrder = Materials.BackdropOrder - 1;
        stars.IsLooping = true;
        stars.IsPrewarmed = true;
        stars.Duration = 12;
    });

    static void Ground(MeshBuilder mesh)
    {
        // Whatever grows here must stand inside the shore, an ellipse of 2.55 by 1.95 whose radius
        // varies by up to 5.5%. A point fits if (x / 2.55)² + (z / 1.95)² stays below about .89;
        // the first pine gives .71.
        Island(mesh, Vector2.Zero, 2.55f, 1.95f);
        Nature.Pine(mesh, new(-1.75f, 0, -.95f), 2.3f, 3);
        Nature.Pine(mesh, new(-1.05f, 0, -1.35f), 3.0f, 5);
        Nature.Tree(mesh, new(1.95f, 0, -.55f), 1.7f, 2, Palette.Mix(Palette.GoldDark, Palette.Gold, .3f));
        Nature.Bush(mesh, new(1.45f, 0, -1.05f), .6f, 4);
        Nature.Mushroom(mesh, new(-2.05f, 0, .35f), 1);
        Nature.Stone(mesh, new(-1.8f, 0, .62f), .35f, 2);
        for (int i = 0; i < 5; i++)
            Nature.Flower(mesh, new(.75f + .26f * i, 0, 1.35f - .14f * i), i % 2 == 0 ? Palette.Cream : Palette.Rosy, 1.1f);
        for (int i = 0; i < 16; i++)
        {
            // A step of 2.4 radians is about 137.5 degrees, close to the golden angle, so the 16
            // tufts spread round the island without two sharing a direction. The noise moves each
            // one in or out from three quarters of the 2.5 by 1.8 ellipse.
            float a = i * 2.4f, r = .75f + .17f * Noise.At(i);
            Nature.Tuft(mesh, new(MathF.Cos(a) * r * 2.5f, 0, MathF.Sin(a) * r * 1.8f), 1, i);
        }
    }

    static void Island(MeshBuilder mesh, Vector2 center, float width, float depth)
    {
        // The 49th point repeats the first, which is how Cliff recognises a closed shore. The
        // sines have whole-number frequencies, 3 and 7, so the outline meets itself after a full
        // turn. The points run from +x towards +z, which makes the unflipped normals point out to
        // the water: at point 0 the path heads roughly along +z and the normal along +x.
        var shore = Enumerable.Range(0, 49).Select(i =>
        {
            float a = MathF.Tau * (i % 48) / 48, r = 1 + .035f * MathF.Sin(a * 3 + 1) + .02f * MathF.Sin(a * 7);
            return center + new Vector2(MathF.Cos(a) * width, MathF.Sin(a) * depth) * r;
        }).ToList();
        Cliff.Wall(mesh, shore, false, WaterHeight, 4);
        Cliff.Foam(mesh, shore, false, WaterHeight, 4, .5f);
        for (int i = 0; i < 48; i++)
            for (int ring = 0; ring < 5; ring++)
            {
                mesh.Paint(Palette.Mix(Palette.GrassLight, Palette.Grass, .5f + .4f * Noise.At(i / 2, ring)));
                // On ring 0 the first two corners both fall on the centre, so these quads are
                // really triangles. Index i + 1 reaches 48, which needs the repeated last shore
                // point.
                mesh.Quad(At(i, ring), At(i + 1, ring), At(i + 1, ring + 1), At(i, ring + 1));
            }

        Vector3 At(int i, int ring)
        {
            // The outermost ring ends at .985 of the way to the shore and lies at -.004. The grass
            // lip from Cliff starts .6 further inland at +.004, so it covers the rim of this disc
            // without sharing its plane.
            var p = Vector2.Lerp(center, shore[i], ring / 5f * .985f);
            return new(p.X, -.004f, p.Y);
        }
    }

    static void Things(MeshBuilder mesh)
    {
        Tent(mesh, new(1.05f, 0, -.45f));
        Treasure.Signpost(mesh, new(1.95f, 0, .35f), 1.05f);
        Jetty(mesh);

        // A log to sit on.
        mesh.Place(-.15f, .12f, 1.52f, turnZ: 90, turnY: 6);
        // The profile gives radius and position along the axis, which turnZ lays on its side. With
        // its centre at .12 and a radius of .135, the log sinks .015 into the ground.
        mesh.Paint(Palette.Wood).Lathe(14, true, new(.125f, -.42f), new(.135f, -.38f), new(.135f, .38f), new(.125f, .42f));
        mesh.Paint(Palette.Sand).Lathe(14, true, new(0, -.425f), new(.122f, -.42f)).Lathe(14, true, new(.122f, .42f), new(0, .425f));
        mesh.Paint(Palette.WoodDark).Ring(new(0, .20f, 0), .128f, .016f).Ring(new(0, -.24f, 0), .128f, .016f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>A landing stage on piles, with a ladder down to the water.</summary>
    static void Jetty(MeshBuilder mesh)
    {
        // The deck starts at 2.42, short of the shore at about 2.63, so the first plank rests on
        // land.
        const float start = 2.42f, end = 4.42f, deck = -.02f, pileTop = .38f, front = .1f, back = -.95f;
        // Stopping half a unit early keeps rounding in x from adding a plank: x takes 2.42 and
        // 3.42, and 4.42 is past the limit of 3.92.
        for (float x = start; x < end - .5f; x++) Blocks.Plank(mesh, new(x, deck), new(x + 1, deck), (int)x);
        foreach (float x in (float[])[3.42f, end])
            foreach (float z in (float[])[front, back])
            {
                // Only x and z are moved, so the heights in the profile are island heights. Each
                // pile runs from -1.55, which is .2 under water, up to .38.
                mesh.Place(x, 0, z);
                mesh.Paint(Palette.WoodDark)
                    .Lathe(10, true, new(.1f, WaterHeight - .2f), new(.1f, pileTop - .03f), new(.07f, pileTop), new(0, pileTop));
                mesh.Paint(Palette.Sand).Ring(new(0, pileTop - .16f, 0), .105f, .028f);
                mesh.Paint(Palette.Foam).Ring(new(0, WaterHeight, 0), .15f, .03f);
            }
        // The ladder below is given in island coordinates, so the last pile's placement has to be
        // cleared first.
        mesh.Matrix = Matrix4x4.Identity;

        const float ladder = end - .5f, halfWidth = .17f, rungSpacing = .24f;
        foreach (int side in (int[])[-1, 1])
            mesh.Paint(Palette.Wood).Box(.055f, .3f - WaterHeight, .055f, .015f, new(ladder + side * halfWidth, WaterHeight / 2, front));
        // Rungs go down from below the deck while they are above water: -.26, -.50, -.74, -.98 and
        // -1.22.
        for (float y = deck - rungSpacing; y > WaterHeight; y -= rungSpacing)
            mesh.Paint(Palette.WoodLight).Box(2 * halfWidth, .05f, .05f, .015f, new(ladder, y, front));
    }

    /// <summary>A small striped tent, open to the front.</summary>
    static void Tent(MeshBuilder mesh, Vector3 at)
    {
        const float width = .78f, height = 1.15f;
        for (int i = 0; i < 5; i++)
        {
            // Each slice is .22 deep and set .22 behind the one before, so the stripes join into
            // one tent with cream at both ends.
            mesh.Place(at.X, at.Y, at.Z - i * .22f);
            mesh.Paint(i % 2 == 0 ? Palette.Cream : Palette.Coat).Prism([new(-width, 0), new(width, 0), new(.05f, height),
                new(-.05f, height)], .22f, .015f);
        }
        // The opening is a dark triangle, not a hole. Its offset of .12 is a little more than half
        // a slice's depth, to bring it in front of the cream face.
        mesh.Place(at.X, at.Y, at.Z + .12f);
        mesh.Paint(Palette.Night).Prism([new(-.34f, 0), new(.34f, 0), new(0, .80f)], .04f, .01f);
        mesh.Matrix = Matrix4x4.Identity;
    }

}

/// <summary>A fire-like flicker.</summary>
public sealed class Flicker : Component
{
    /// <summary>
    /// The scale at the start. Each frame multiplies this and not the current scale, so the flicker
    /// doesn't build up; a scale set from elsewhere later is overwritten.
    /// </summary>
    Vector3 size;

    protected override void OnStarted() => size = Transform.LocalScale;

    protected override void OnFrame()
    {
        float t = (float)Time.Game;
        // Two sines of unrelated speed hide the repetition and keep the height between .88 and
        // 1.12. The width takes the opposite share, so a flame 1.12 tall is .88 wide. Components
        // with the same clock flicker in step.
        float tall = 1 + .07f * MathF.Sin(t * 9) + .05f * MathF.Sin(t * 14.3f + 1);
        Transform.LocalScale = size * new Vector3(2 - tall, tall, 1);
    }
}
