/*
 * Sets up a still picture of a level being built, from fixed coordinates and without the game's
 * construction logic. Build draws planks, struts and joints as three meshes on a grid of whole
 * units, then adds an actor, the dots of the grid and a plank in the hand. That plank drifts about
 * through Floating, while its landing place stays put over the gap in the road. The coordinates
 * are repeated from list to list, so moving a block means moving its joints too.
 */
using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>Building: the half-built road, the dotted grid and a plank in the hand.</summary>
public sealed class LevelShowcase : Showcase
{
    public override void Build()
    {
        var lens = new Lens();
        Diorama.Look(LightingPresets.Day, new(0, .35f), 8.5f, lens);
        Land.Make(null, lens, LightingPresets.Day);

        var road = new SceneObject("Road").Transform;
        road.Show("Planks", mesh =>
        {
            // A plank runs from x to x + 1, so these cover -3 to 0 and 2 to 3, and leave the road
            // open from 0 to 2.
            foreach (int x in new[] { -3, -2, -1, 2 }) Blocks.Plank(mesh, new(x, 0), new(x + 1, 0), x);
        }, Materials.Toy());
        road.Show("Struts", mesh =>
        {
            (Vector2 A, Vector2 B)[] struts =
            [
                (new(-3, -1), new(-2, -1)), (new(-2, -1), new(-2, 0)), (new(-2, -1), new(-1, -1)), (new(-1, -1), new(-1, 0)),
                (new(3, -1), new(2, -1)), (new(2, -1), new(2, 0)),
            ];
            foreach (var (a, b) in struts) Blocks.Connector(mesh, a, b);
        }, Materials.Toy());
        road.Show("Joints", mesh =>
        {
            // Anchors hold the outer ends at x = -3 and 3, and joints the other points where
            // planks and struts end. Together the two lists cover every end exactly once.
            foreach (var (x, y) in new[] { (-3, 0), (-3, -1), (3, 0), (3, -1) }) Blocks.Anchor(mesh, new(x, y), lens.Tilt);
            foreach (var (x, y) in new[] { (-2, 0), (-1, 0), (0, 0), (-2, -1), (-1, -1), (2, 0), (2, -1) }) Blocks.Joint(mesh, new(x, y));
        }, Materials.Toy(1.8f));
        Diorama.AddActor("Traveller", new(-3.78f, 0, Depths.Middle), 6);
        AddGrid();
        AddHeldPlank();
    }

    static void AddGrid()
    {
        var grid = new SceneObject("Grid").Transform;
        for (int x = -3; x <= 3; x++)
            for (int y = -3; y <= 2; y++)
            {
                // The wider dark dot lies beneath and the cream one is sorted a step above it,
                // which leaves a dark rim of .023 around it.
                grid.Dot(new(x, y, 0), .075f, Palette.Ink.WithAlpha(.18f));
                grid.Dot(new(x, y, 0), .052f, Palette.Cream.WithAlpha(.9f), Materials.SignalOrder + 1);
            }
    }

    static void AddHeldPlank()
    {
        var hand = new SceneObject("Hand").Transform;
        hand.LocalPosition = new(.70f, 1.45f, 0);
        // Added after the position is set, because Floating takes its home from it. It sits on the
        // hand, so glow and plank move as one.
        hand.AddComponent<Floating>();
        hand.Glow(new(0, .1f, 0), 1.5f, Palette.Cream.WithAlpha(.42f), Materials.SignalOrder, light: false);
        var plank = hand.Show("Plank", mesh => Blocks.Plank(mesh, new(-.5f, 0), new(.5f, 0), 7),
            new Material(Materials.Toy(2.8f)) { Halo = true });
        plank.Transform.LocalPosition = new(0, 0, -.5f);
        plank.Transform.LocalScale = new(1.22f);
        plank.Transform.LocalAngles = new(0, 0, -8);

        // Its landing place: green, for it fits there.
        var place = new SceneObject("Landing place").Transform;
        // Centred on .5 and reaching half a unit to each side, it covers x from 0 to 1, the first
        // open piece of the road.
        place.LocalPosition = new(.5f, .17f, 0);
        const float half = .5f, high = .28f;
        place.Glow(Vector3.Zero, 1.05f, Palette.Cream.WithAlpha(.55f), Materials.SignalOrder + 2, light: false).Transform.LocalScale =
            new(1.05f, .68f, 1);
        // A single line as thick as the box is high, 2 * .28 = .56, fills the whole rectangle.
        Line(2 * high, Palette.Mix(Palette.Ink, Palette.Go, .6f).WithAlpha(.6f), Materials.SignalOrder + 3, new(-half, 0, 0), new(half, 0, 0));
        foreach (var (from, to, dashes) in new (Vector3, Vector3, int)[]
            { (new(-half, -high, 0), new(half, -high, 0), 7), (new(-half, high, 0), new(half, high, 0), 7),
                (new(-half, -high, 0), new(-half, high, 0), 4), (new(half, -high, 0), new(half, high, 0), 4) })
            for (int i = 0; i < dashes; i++)
                Line(.04f, Palette.Cream, Materials.SignalOrder + 4, Vector3.Lerp(from, to, (i + .2f) / dashes),
                    Vector3.Lerp(from, to, (i + .8f) / dashes));

        void Line(float width, Color color, int order, Vector3 a, Vector3 b) =>
            new SceneObject("Line", place).AddComponent<LineRenderer>(line =>
        {
            line.StartWidth = width;
            line.EndWidth = width;
            line.Colors = new((0, color));
            line.SortingOrder = order;
            line.SetPoints(a, b);
        });
    }

    /// <summary>As if a finger held it.</summary>
    sealed class Floating : Component
    {
        Vector3 home;

        protected override void OnStarted() => home = Transform.LocalPosition;

        protected override void OnFrame()
        {
            // The offset is added to home and not to the present position, so it can't build up.
            // The two sines differ in speed, so the path is no plain back and forth, and it stays
            // within .10 and .07.
            float t = (float)Time.Game;
            Transform.LocalPosition = home + new Vector3(.10f * MathF.Sin(t * 1.1f), .07f * MathF.Sin(t * 1.7f), 0);
        }
    }
}
