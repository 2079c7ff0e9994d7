/*
 * Builds a cabinet of five rows and puts a sample piece in each niche. The rows table drives it
 * all: a row's height, back colour and list of drawing functions give the niches, the shelves and
 * the places of the pieces. Build, Niches and Shelves each walk the table downwards from Top, so
 * they agree only while they subtract the same heights in the same order. The pieces are drawn
 * through Show, which sets the material, position and scale, and some of them then sway or turn.
 */
using Art;
using Engine;
using Engine.Rendering;

namespace Showcases;

/// <summary>Every kind of block in a toy cabinet.</summary>
public sealed class BlocksShowcase : Showcase
{
    /// <summary>
    /// The row heights add up to 11.82, so the lowest shelf lies at 5.98 - 11.82 = -5.84. A change
    /// to one height moves all rows beneath it.
    /// </summary>
    const float Width = 6.95f, Top = 5.98f;

    /// <summary>
    /// The ends of a block one unit long, centred on its own origin, so that scaling and tilting
    /// leave it in the middle of its niche.
    /// </summary>
    static readonly Vector2 left = new(-.5f, 0), right = new(.5f, 0);

    public override void Build()
    {
        var lighting = LightingPresets.Day with
        {
            SunDirection = Vector3.Normalize(new(-.34f, .52f, -.80f)),
            ShadeTint = new(.72f, .66f, .80f),
        };
        Diorama.AddCamera(lighting, new(0, -.12f), 6.55f, new Lens { Tilt = .30f, PlayDepth = 40 }, light => light.ShadowSize = 17);
        var toys = new SceneObject("Toys").Transform;
        (float Height, Color Back, Action<Transform, Vector2>[] Pieces)[] rows =
        [
            (1.92f, Palette.Mix(Palette.Sky, Palette.Cream, .45f),
                [(at, p) => Road(at, p, mesh => Blocks.Plank(mesh, left, right)),
                    (at, p) => Strut(at, p, mesh => Blocks.Connector(mesh, left, right))]),
            (1.92f, Palette.Mix(Palette.Horizon, Palette.Cream, .3f),
                [(at, p) => Road(at, p, mesh => Blocks.FixedPlank(mesh, left, right)),
                    (at, p) => Strut(at, p, mesh => Blocks.FixedConnector(mesh, left, right))]),
            (3.05f, Palette.Mix(Palette.GrassLight, Palette.Cream, .55f), [Balloon, Weight]),
            (2.68f, Palette.Mix(Palette.Night, Palette.FarBlue, .22f),
                [(at, p) => Portal(at, p, Gate.In), (at, p) => Portal(at, p, Gate.Out), (at, p) => Portal(at, p, Gate.Idle)]),
            (2.25f, Palette.Mix(Palette.Horizon, Palette.Cream, .3f), [Key, Coin, Chest]),
        ];

        var cabinet = new SceneObject("Cabinet").Transform;
        cabinet.Show("Niches", mesh => Niches(mesh, rows), Materials.Scenery, Materials.SceneryOrder, shadow: false, isStatic: true);
        cabinet.Show("Shelves", mesh => Shelves(mesh, rows), Materials.Scenery, Materials.SceneryOrder, isStatic: true);
        float top = Top;
        foreach (var (height, _, pieces) in rows)
        {
            top -= height;
            // A piece stands in the middle of its niche: with two in a row x is -1.7375 and
            // 1.7375, with three about -2.32, 0 and 2.32. The .10 lifts it just over the shelf,
            // whose upper face is half of .17, or .085, above the row's line.
            for (int i = 0; i < pieces.Length; i++) pieces[i](toys, new(-Width / 2 + Width / pieces.Length * (i + .5f), top + .10f));
        }
    }

    static void Niches(MeshBuilder mesh, (float Height, Color Back, Action<Transform, Vector2>[] Pieces)[] rows)
    {
        mesh.Paint(Palette.Mix(Palette.Hat, Palette.Night, .45f)).Box(40, 16, .2f, .05f, new(0, 0, -2.0f));
        float top = Top;
        foreach (var (height, back, pieces) in rows)
        {
            // The cells share the full width, so a row with fewer pieces has wider niches.
            float cell = Width / pieces.Length, middle = top - height / 2;
            for (int i = 0; i < pieces.Length; i++)
                mesh.Paint(back).Box(cell - .05f, height, .1f, .02f, new(-Width / 2 + cell * (i + .5f), middle, -1.25f));
            // Counts one past the pieces, as a row of three niches needs four walls.
            for (int i = 0; i <= pieces.Length; i++)
            {
                // The shift keeps the inner faces in line: a side wall reaches -.18 + .52 / 2 =
                // .08 into its niche, just as far as half of an inner wall's .16.
                float outer = i == 0 ? -.18f : i == pieces.Length ? .18f : 0;              // the sides of the cabinet are thicker
                mesh.Paint(Palette.Wood).Box(outer == 0 ? .16f : .52f, height + .1f, 1.2f, .05f,
                    new(-Width / 2 + cell * i + outer, middle, -.7f));
            }
            top -= height;
        }
        // By now top is the line of the lowest shelf. The base is 1.2 high and centred .60 below,
        // so its upper edge meets that line.
        mesh.Paint(Palette.Wood).Box(Width + .8f, 1.2f, .9f, .06f, new(0, top - .60f, -.50f));
    }

    static void Shelves(MeshBuilder mesh, (float Height, Color Back, Action<Transform, Vector2>[] Pieces)[] rows)
    {
        float y = Top;
        // The top board comes before the loop, which adds one beneath each row: six boards for
        // five rows.
        Shelf();
        foreach (var (height, _, _) in rows)
        {
            y -= height;
            Shelf();
        }

        // Reads y as it stands at the call, so y must be moved before calling. The extra .90 gives
        // .45 on either side, just past the side walls, which reach .44.
        void Shelf() => mesh.Paint(Palette.Lighter(Palette.WoodLight, .1f)).Box(Width + .90f, .17f, 1.36f, .06f, new(0, y, -.66f));
    }

    // ---- the pieces ----

    static MeshRenderer Show(Transform at, Vector2 position, Action<MeshBuilder> shape, float rise, float size, float depth = .15f,
        float outline = 2.6f, float glow = 0)
    {
        var renderer = at.Show("Piece", shape, Materials.Toy(outline, glow));
        // Rise and depth are in cabinet units and aren't scaled by size, so a caller that measures
        // on the mesh has to multiply by size itself.
        renderer.Transform.LocalPosition = new(position.X, position.Y + rise, depth);
        renderer.Transform.LocalScale = new(size);
        return renderer;
    }

    /// <summary>Seen a little from above.</summary>
    static void Road(Transform at, Vector2 position, Action<MeshBuilder> shape) =>
        Show(at, position, shape, .34f, 2.3f, -.05f).Transform.LocalAngles = new(-12, 0, 2);

    static void Strut(Transform at, Vector2 position, Action<MeshBuilder> shape) => Show(at, position, shape, .80f, 2.3f, -.05f);

    static void Balloon(Transform at, Vector2 position) => Show(at, position, mesh =>
    {
        Blocks.Joint(mesh, Vector2.Zero);
        Blocks.Balloon(mesh, Vector2.Zero, .68f);
    }, .32f, 1.55f).Transform.Sways(3.1f, new(0, 0, 4));

    static void Weight(Transform at, Vector2 position) => Show(at, position, mesh =>
    {
        Blocks.Joint(mesh, Vector2.Zero);
        // The links sit at -.12, -.22, -.32 and -.42, every second one edge-on so that they look
        // threaded, and the weight follows at -.5. The joint is the origin, hence the large rise:
        // the piece hangs down from it.
        for (int i = 0; i < 4; i++)
        {
            mesh.Place(0, -.12f - .1f * i, 0);
            Blocks.ChainLink(mesh, isEdgeOn: i % 2 == 1);
        }
        mesh.Place(0, -.5f, 0);
        Blocks.Weight(mesh, Palette.MetalDark, Palette.Gold);
    }, 2.28f, 1.75f).Transform.Sways(2.2f, new(0, 0, 3));

    static void Portal(Transform at, Vector2 position, Gate gate)
    {
        // The ring stands at the back of its threshold, which is longer than the shelf is deep.
        const float foot = .4f, size = 1.3f, ringDepth = .3f;
        // PortalDepth and PortalHeight are measured on the unscaled mesh, so both are multiplied
        // by size to bring the swirl into the ring.
        Show(at, position, mesh => Blocks.Portal(mesh, Vector2.Zero, gate), foot, size, ringDepth - Blocks.PortalDepth * size);
        var swirl = Show(at, position, mesh => Blocks.Swirl(mesh, gate), foot + Blocks.PortalHeight * size, size, ringDepth, 0, 1);
        // The way of turning tells the gates apart: 70 for In, -70 for Out, and an Idle swirl
        // stands still.
        if (gate != Gate.Idle) swirl.AddComponent<Rotator>(rotator => rotator.speed = new(0, 0, gate == Gate.In ? 70 : -70));
    }

    static void Key(Transform at, Vector2 position) => Show(at, position, mesh => Treasure.Key(mesh, Vector3.Zero, 1.95f, 38), .82f, 1);

    static void Coin(Transform at, Vector2 position)
    {
        var coin = Show(at, position, mesh => Treasure.Coin(mesh, Vector3.Zero, 2.2f), .72f, 1);
        coin.Transform.LocalAngles = new(0, -24, 0);
        coin.AddComponent<Rotator>(rotator => rotator.speed = new(0, -80, 0));
    }

    static void Chest(Transform at, Vector2 position) => Show(at, position, mesh =>
    {
        Treasure.ChestBox(mesh);
        Treasure.ChestLid(mesh);
    }, .03f, 1.7f).Transform.LocalAngles = new(0, 18, 0);
}
