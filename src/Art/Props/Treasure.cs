/*
 * Models rewards and camp props into a MeshBuilder from lathes, boxes, prisms and lumps. Paint
 * holds for the shapes that follow it, and so does the matrix, which methods that change it set
 * back to identity at the end. Composite shapes multiply a local matrix in front of a base one, so
 * that parts are placed in the object's own space. The chest comes as a box and a lid in shared
 * coordinates, with a hinge point to turn the lid about; Heap fills it, using Coin for each piece.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Rewards and things around the hero: coins, key, chest, campfire, signpost.</summary>
public static class Treasure
{
    /// <summary>A thick coin with a raised rim and a star on both faces.</summary>
    public static void Coin(MeshBuilder mesh, Vector3 at, float size = 1, float turnY = 0, float turnX = 0, float turnZ = 0)
    {
        // Vectors are rows here, so the leftmost matrix acts first: scale, then turn, then move.
        var matrix = Matrix4x4.CreateScale(size) * MeshBuilder.Rotation(turnX, turnY, turnZ) * Matrix4x4.CreateTranslation(at);
        for (int face = 0; face < 2; face++)
        {
            // The coin is two identical halves back to back; the second is turned half a circle
            // about y.
            var side = Matrix4x4.CreateRotationY(MathF.PI * face) * matrix;
            // A lathe's axis is y; the quarter turn about x points it along z, out of the face.
            mesh.Matrix = Matrix4x4.CreateRotationX(MathF.PI / 2) * side;
            mesh.Paint(Palette.GoldDark, .5f).Lathe(22, true, new(.25f, 0), new(.25f, .035f));
            mesh.Paint(Palette.Gold, .6f).Lathe(22, true, new(.25f, .035f), new(.235f, .055f), new(.20f, .055f));
            mesh.Paint(Palette.Mix(Palette.Gold, Palette.GoldDark, .2f), .4f)
                .Lathe(22, true, new(.20f, .055f), new(.195f, .030f), new(0, .030f));
            // With its own offset of .004 the emblem lies at .039, above the sunken centre at .030
            // and below the rim at .055, so it neither sinks in nor sticks out.
            mesh.Matrix = Matrix4x4.CreateTranslation(0, 0, .035f) * side;
            StampBridge(mesh);
        }
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>The coin's emblem, as on its icon: an arch on three posts.</summary>
    static void StampBridge(MeshBuilder mesh)
    {
        const int segments = 6;
        const float halfSpan = .14f, rise = .115f, foot = -.04f, bottom = -.1f, stroke = .05f, z = .004f;
        mesh.Paint(Palette.Mix(Palette.WoodDark, Palette.GoldDark, .15f));
        // Six strips follow the arch from -.14 to .14. The 2f keeps the division in floating
        // point: the first strip runs from -.14 to about -.093.
        for (int i = 0; i < segments; i++) Below(halfSpan * (2f * i / segments - 1), halfSpan * (2f * (i + 1) / segments - 1), null);
        for (int post = -1; post <= 1; post++) Below(post * .07f - .021f, post * .07f + .021f, bottom);

        // The top edge follows the arch. The bottom is flat at y for a post; with null it runs one
        // stroke below the arch.
        void Below(float left, float right, float? y) => mesh.Quad(new(left, y ?? Arch(left) - stroke, z),
            new(right, y ?? Arch(right) - stroke, z), new(right, Arch(right), z), new(left, Arch(left), z));

        // A parabola, .10 high at the middle and -.015 at either end of the span.
        static float Arch(float x) => foot + rise * (1 - x * x / (halfSpan * halfSpan)) + stroke / 2;
    }

    public static void Key(MeshBuilder mesh, Vector3 at, float size = 1, float turnZ = 0)
    {
        mesh.Place(at.X, at.Y, at.Z, turnZ: turnZ, scale: size);
        // The rings and the gem are placed relative to this, so the key's position, turn and scale
        // are kept before the rings replace the matrix.
        var basis = mesh.Matrix;
        mesh.Paint(Palette.Gold, .6f).Box(.44f, .085f, .085f, .035f, new(.10f, 0, 0));
        mesh.Box(.075f, .15f, .08f, .025f, new(.27f, -.09f, 0)).Box(.07f, .11f, .08f, .025f, new(.16f, -.07f, 0));
        mesh.Paint(Palette.GoldDark, .5f).Box(.06f, .14f, .12f, .025f, new(-.08f, 0, 0));
        foreach (var (x, y) in new[] { (-.21f, .085f), (-.21f, -.085f), (-.33f, 0f) })
        {
            // The quarter turn makes the ring face the viewer; it comes before the move, so that
            // the offsets x and y stay in the plane of the key.
            mesh.Matrix = MeshBuilder.Rotation(90, 0, 0) * Matrix4x4.CreateTranslation(x, y, 0) * basis;
            mesh.Paint(Palette.Gold, .6f).Ring(Vector3.Zero, .085f, .040f);
        }
        mesh.Matrix = basis;
        mesh.Paint(Palette.Coat, .7f).Ball(-.245f, 0, .02f, .05f);
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>
    /// Shared by box, lid and hinge, so that the parts still fit when a size changes.
    /// </summary>
    const float ChestWidth = .86f, ChestDepth = .56f, ChestHeight = .40f;

    /// <summary>The hinge position of a chest's lid.</summary>
    public static readonly Vector3 ChestHinge = new(0, ChestHeight, -ChestDepth / 2);

    /// <summary>The lower half of a chest.</summary>
    public static void ChestBox(MeshBuilder mesh)
    {
        // Three planks, each .008 lower than a third of the height, leave dark seams between them.
        for (int i = 0; i < 3; i++)
            mesh.Paint(Palette.Mix(Palette.Wood, Palette.Coat, .16f + .05f * i))
                .Box(ChestWidth - .06f, ChestHeight / 3 - .008f, ChestDepth - .04f, .025f, new(0, ChestHeight * (i + .5f) / 3, 0));
        // This panel ends just above the planks and looks like the dark inside once the lid is
        // open.
        mesh.Paint(Palette.Darker(Palette.WoodDark, .5f))
            .Box(ChestWidth - .14f, .02f, ChestDepth - .12f, .01f, new(0, ChestHeight - .002f, 0));
        Bands(mesh, x => mesh.Box(.10f, ChestHeight + .02f, ChestDepth + .02f, .03f, new(x, ChestHeight / 2, 0)));
        mesh.Paint(Palette.Gold, .5f).Box(ChestWidth + .02f, .07f, .05f, .02f, new(0, ChestHeight - .02f, ChestDepth / 2))
            .Box(ChestWidth + .02f, .07f, .05f, .02f, new(0, .035f, ChestDepth / 2));
    }

    /// <summary>The barrel lid, closed.</summary>
    public static void ChestLid(MeshBuilder mesh)
    {
        // The lid is modelled where it rests on the box, not around its hinge; to open it, turn it
        // about ChestHinge.
        var lid = Matrix4x4.CreateTranslation(0, ChestHeight, 0);
        // Eleven points of half an ellipse, from (r, 0) over (0, h) at i = 5 to (-r, 0).
        Vector2[] Arch(float r, float h) => [.. Enumerable.Range(0, 11)
            .Select(i => new Vector2(MathF.Cos(MathF.PI * i / 10) * r, MathF.Sin(MathF.PI * i / 10) * h))];
        // A prism extends along z; the quarter turn lays its length along the chest's width.
        mesh.Matrix = Matrix4x4.CreateRotationY(MathF.PI / 2) * lid;
        mesh.Paint(Palette.Mix(Palette.Wood, Palette.Coat, .24f)).Prism(Arch(ChestDepth / 2 - .01f, .26f), ChestWidth - .06f, .02f);
        Bands(mesh, x =>
        {
            // The move along x comes after the quarter turn, or it would shift the band from front
            // to back. Each band replaces the matrix, which is why it is set to the lid again
            // below.
            mesh.Matrix = Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(x, 0, 0) * lid;
            mesh.Prism([.. Arch(ChestDepth / 2 + .02f, .295f).Select(p => p - new Vector2(0, .014f))], .10f, .025f);
        });
        mesh.Matrix = lid;
        mesh.Paint(Palette.Darker(Palette.Coat, .25f)).Box(ChestWidth - .26f, .02f, ChestDepth - .14f, .01f, new(0, -.004f, 0));
        mesh.Paint(Palette.Gold, .5f).Box(ChestWidth + .02f, .07f, .05f, .02f, new(0, .03f, ChestDepth / 2));
        mesh.Paint(Palette.GoldDark, .5f).Box(.17f, .19f, .07f, .035f, new(0, .0f, ChestDepth / 2 + .03f));
        mesh.Paint(Palette.Ink).Ball(new(0, .0f, ChestDepth / 2 + .065f), new(.026f, .034f, .015f));
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>
    /// Paints first and then calls back at x = -.38 and .38, so box and lid have their bands in
    /// line. The callback may change the matrix; restoring it is up to the caller.
    /// </summary>
    static void Bands(MeshBuilder mesh, Action<float> band)
    {
        mesh.Paint(Palette.Gold, .5f);
        foreach (float x in new[] { -ChestWidth / 2 + .05f, ChestWidth / 2 - .05f }) band(x);
    }

    /// <summary>A heap of coins and gems to fill an open chest.</summary>
    public static void Heap(MeshBuilder mesh, Vector3 at, float width, float depth, float height, int coins = 16)
    {
        // Expects an identity matrix: this mound and the gems use the current one, whereas Coin
        // sets its own and leaves identity behind.
        mesh.Paint(Palette.GoldDark, .4f).Ball(at, new(width / 2, height * .75f, depth / 2));
        for (int i = 0; i < coins; i++)
        {
            // A turn of 2.4 radians, close to the golden angle, with a square-root radius spreads
            // the coins evenly without visible rows. Of 16 coins the first lies at .16 of the
            // radius and the last at .89.
            float a = i * 2.4f, r = MathF.Sqrt((i + .5f) / coins) * .9f;
            // The height of the mound's ellipsoid at that radius, so coins rest on its surface.
            // Max guards the root against a negative argument.
            float y = MathF.Sqrt(MathF.Max(1 - r * r, 0)) * height * .75f;
            Coin(mesh, at + new Vector3(MathF.Cos(a) * r * width / 2, y + .015f, MathF.Sin(a) * r * depth / 2), .30f * (width / .7f),
                40 * Noise.At(i), -60 + 40 * Noise.At(i, 2), 30 * Noise.At(i, 3));
        }
        mesh.Paint(Palette.Coat, .9f).Lump(at + new Vector3(.16f * width, height * .85f, .12f * depth), new(.055f * width / .7f), 3, 0, 0);
        mesh.Paint(Palette.Water, .9f).Lump(at + new Vector3(-.24f * width, height * .72f, .22f * depth), new(.05f * width / .7f), 4, 0, 0);
    }

    /// <summary>A small gold star, for dizzy heads and happy moments.</summary>
    public static void Star(MeshBuilder mesh) => mesh.Paint(Palette.Gold, .5f).Prism(Outlines.Star(.085f, .042f / .085f), .05f, .015f);

    /// <summary>Stones and logs of a campfire.</summary>
    public static void Campfire(MeshBuilder wood, Vector3 at, float size = 1)
    {
        // Nine stones stand in a ring of radius .36, with the index as seed so that no two share
        // one.
        for (int i = 0; i < 9; i++)
        {
            float a = MathF.Tau * i / 9;
            wood.Paint(Palette.Mix(Palette.RockDark, Palette.FarBlue, .35f + .12f * Noise.At(i)));
            wood.Lump(at + new Vector3(MathF.Cos(a) * .36f, .05f, MathF.Sin(a) * .36f) * size, new Vector3(.11f, .085f, .10f) * size, i,
                .10f, 1);
        }
        for (int i = 0; i < 4; i++)
        {
            float a = MathF.Tau * i / 4 + .5f;
            var foot = new Vector3(MathF.Cos(a) * .26f, .05f, MathF.Sin(a) * .26f);
            // The top lies a quarter of the foot's distance beyond the centre, so the four logs
            // lean across each other.
            wood.Paint(i % 2 == 0 ? Palette.Wood : Palette.WoodDark)
                .Beam(at + foot * size, at + new Vector3(-foot.X * .25f, .30f, -foot.Z * .25f) * size, .09f * size, .09f * size, .035f);
        }
    }

    /// <summary>The fire itself, which glows.</summary>
    public static void Flames(MeshBuilder flames, Vector3 at, float size = 1)
    {
        (float X, float Z, float Size, Color Color)[] tongues =
        [
            (0, -.04f, 1f, Palette.Coat), (-.13f, 0, .66f, Palette.Coat), (.13f, -.02f, .72f, Palette.Coat),
            (.01f, .08f, .72f, Palette.GoldDark), (-.08f, .10f, .5f, Palette.GoldDark), (.09f, .10f, .46f, Palette.GoldDark),
            (.01f, .18f, .44f, Palette.Gold), (0, .24f, .24f, Palette.Cream),
        ];
        // Tongues get smaller and paler towards the viewer, so that the bright core stands in
        // front of the red ones. Outer tongues tilt in proportion to their x, by 7.8 degrees at
        // .13.
        foreach (var (x, z, s, color) in tongues)
        {
            flames.Place(at.X + x * size, at.Y + .10f * size, at.Z + z * size, turnZ: -x * 60, scale: size * s);
            flames.Paint(color).Lathe(9, false, new(.02f, -.02f), new(.15f, .08f), new(.19f, .22f), new(.13f, .42f), new(.05f, .62f),
                new(.004f, .78f));
        }
        flames.Matrix = Matrix4x4.Identity;
    }

    /// <summary>A post with a board that points right.</summary>
    public static void Signpost(MeshBuilder mesh, Vector3 at, float size = 1)
    {
        mesh.Place(at.X, at.Y, at.Z, turnZ: 3, scale: size);
        mesh.Paint(Palette.WoodDark).Box(.10f, .95f, .10f, .03f, new(0, .45f, 0));
        // Place starts afresh, so the board's tilt of -4 degrees doesn't add to the post's 3.
        mesh.Place(at.X, at.Y + .70f * size, at.Z + .07f * size, turnZ: -4, scale: size);
        // The last point lies inside the left edge and cuts a notch into the board's tail.
        mesh.Paint(Palette.WoodLight).Prism([new(-.34f, -.13f), new(.26f, -.13f), new(.44f, 0), new(.26f, .13f), new(-.34f, .13f),
            new(-.29f, 0)], .08f, .02f);
        // Multiplied in front, the shift is in the board's own space and scales with it. The
        // board's face is at .04, so the arrow, .02 thick and centred at .05, sits right on it.
        mesh.Matrix = Matrix4x4.CreateTranslation(0, 0, .05f) * mesh.Matrix;
        mesh.Paint(Palette.Coat).Prism([new(-.14f, -.03f), new(.06f, -.03f), new(.06f, -.07f), new(.17f, 0), new(.06f, .07f),
            new(.06f, .03f), new(-.14f, .03f)], .02f, .005f);
        mesh.Matrix = Matrix4x4.Identity;
    }
}
