/*
 * Sets up what side-view scenes need: camera and light, a landscape around a river, actors and a
 * ledge. Look makes the surroundings and the camera, and AddLand builds each layer as its own mesh
 * with a material and sorting order from Looks. AddActor and AddLedge add to a scene independently
 * of those two. Nothing is kept between calls; the constants give the default river banks and the
 * water level.
 */
using Art;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Showcases;

/// <summary>What the dioramas share: a camera with a lens, the light, and the land of a level.</summary>
static class Diorama
{
    public const float Left = -3, Right = 3, WaterHeight = -4.1f;

    public static Camera Look(Mood mood, Vector2 center, float halfHeight, Lens lens, Action<Surroundings>? light = null)
    {
        new SceneObject("Surroundings").AddComponent<Surroundings>(surroundings =>
        {
            surroundings.Mood = mood;
            // Runs after the mood is set, so the callback can override it or adjust what depends
            // on it.
            light?.Invoke(surroundings);
        });
        return new SceneObject("Camera").AddComponent<Camera>(camera =>
        {
            // With the camera at z = -40, a near plane of 1 and a far plane of 240 show depths
            // from z = -39 to 200.
            camera.Transform.Position = new(center, -40);
            (camera.Clear, camera.Size, camera.Lens, camera.Near, camera.Far) = (ClearMode.Sky, halfHeight, lens, 1, 240);
        });
    }

    /// <summary>Two grounds with a river between, woods, mountains and clouds.</summary>
    public static void AddLand(Lens lens, Mood mood, float cameraX = 0, float left = Left, float right = Right)
    {
        var root = new SceneObject("Land").Transform;
        // Ground, foam and plants all come from this one valley, so they agree on where the banks
        // lie.
        var valley = new Valley(left, right, WaterHeight);
        var vista = new Vista(lens, mood, cameraX);
        root.Show("Mountains", mesh => vista.Mountains(mesh), Looks.Backdrop(1), Looks.BackdropOrder, shadow: false, still: true);
        root.Show("Clouds", mesh => vista.Clouds(mesh), Looks.Backdrop(.55f), Looks.BackdropOrder, shadow: false, still: true);
        root.Show("Ground", valley.Land, Looks.Scenery, Looks.SceneryOrder, still: true);
        root.Show("Foam", valley.Foam, Looks.Toy(0, .75f), Looks.SceneryOrder, shadow: false, still: true);
        root.Show("Plants", mesh => Nature.Plant(mesh, valley), Looks.Scenery, Looks.SceneryOrder, still: true);
        root.Show("Road", mesh =>
        {
            // Each road reaches .12 past its bank towards the river and runs 20 outwards. With the
            // default banks that is -23 to -2.88 and 2.88 to 23.
            Valley.Road(mesh, left - 20, left + .12f);
            Valley.Road(mesh, right - .12f, right + 20);
        }, Looks.Scenery, Looks.SceneryOrder, shadow: false, still: true);
        var water = new SceneObject("Water", root);
        water.Transform.Position = new(0, WaterHeight, 0);
        water.AddComponent<Engine.Rendering.Water>(surface => surface.SortingOrder = Looks.WaterOrder);
    }

    /// <summary>Someone of the cast on the road, turned from the viewer to the right by degrees.</summary>
    public static Animator AddActor(string name, Vector3 place, float turn, float size = 1.2f, string state = "Idle")
    {
        // The name must match an asset under Cast, and that asset must carry an Animator, because
        // both results are used without a null check. The angle is negated so that a positive turn
        // faces right.
        var actor = EngineObject.Instantiate(Assets.Load<SceneObject>($"Cast/{name}")!, place, Turn.FromAngles(0, -turn, 0));
        actor.Transform.LocalScale = new(size);
        var animator = actor.GetComponent<Animator>()!;
        animator.Play(state);
        return animator;
    }

    /// <summary>A strip of grass with a path, and rock below it.</summary>
    public static void AddLedge(MeshBuilder set, float y, float waterHeight)
    {
        // 25 points run from x = 5 down to -5.08 in steps of .42, with noise making the edge
        // uneven. ToList fixes them before the wall is built.
        var shore = Enumerable.Range(0, 25).Select(i => new Vector2(5 - i * .42f, .35f + .04f * Noise.At(i))).ToList();
        // Everything below is written relative to y = 0 and lifted by this transform. It is reset
        // at the end, or whatever the caller adds to the same builder next would be shifted as
        // well.
        set.At = Matrix4x4.CreateTranslation(0, y, 0);
        Cliff.Wall(set, shore, false, waterHeight, 3);
        set.Paint(Palette.GrassLight).Quad(new(-6, 0, .1f), new(6, 0, .1f), new(6, 0, -2), new(-6, 0, -2));
        // Lies .006 above the grass, because two surfaces at the same height would flicker against
        // each other.
        set.Paint(Palette.Sand).Quad(new(-6, .006f, -.05f), new(6, .006f, -.05f), new(6, .006f, -.95f), new(-6, .006f, -.95f));
        set.At = Matrix4x4.Identity;
    }
}
