/*
 * Builds the transports by filling a vehicle with bones and their meshes. After Begin comes the
 * "cart" bone, and the moving parts hang below it, so a parent has to be added before its
 * children. The meshes of bones are drawn in the vehicle's coordinates, and the joint given to a
 * bone is only its pivot; the raindrops, which are props, are drawn around their own origin. Paint
 * and Place stay in force on a mesh builder until the next call, so the order of drawing matters.
 * The boots differ: their meshes sit in sockets, and Footwear moves them onto the rider's feet.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>The transports that the hero can win. Like all <see cref="Vehicles"/> they stand on y = 0 and go towards +x.</summary>
static class Mounts
{
    static readonly Color white = Palette.Mix(Palette.Cream, Color.White, .4f);

    /// <summary>Seven-league boots, second hand. The hero walks in them.</summary>
    public static void Boots(Vehicle pair)
    {
        pair.Begin(new(0, .012f, 0));
        pair.AddBone("cart", "body", Vector3.Zero);
        // Facing +x, the left side is -z. The two stand one ahead of the other, as in a stride.
        var left = Add("bootL", new(.2f, 0, -.24f));
        var right = Add("bootR", new(-.22f, 0, .2f));
        pair.AddComponent<Footwear>(worn =>
        {
            worn.Left = left;
            worn.Right = right;
        });

        // Without anybody in them they stand about, larger than life.
        Transform Add(string name, Vector3 position)
        {
            var boot = pair.AddSocket(name, "cart", position).Show("Boot", Boot, Materials.Toy()).Transform;
            // The sole is .18 below the ankle, and 2.2 times that is .396, so this height sets the
            // enlarged boot on the ground. Footwear replaces the whole local pose once there is a
            // rider.
            boot.LocalPosition = new(0, .4f, 0);
            boot.LocalAngles = new(0, -62, 0);
            boot.LocalScale = new(2.2f);
            return boot;
        }
    }

    /// <summary>One boot, with the ankle at the origin and the toe towards +z.</summary>
    static void Boot(MeshBuilder boot)
    {
        // Footwear lays this mesh over the foot bone and scales it about a point near the sole, so
        // the ankle has to stay at the origin.
        boot.Paint(Palette.WoodDark).Ball(new(0, -.15f, .1f), new(.112f, .03f, .145f)).Ball(new(0, -.15f, -.02f), new(.105f, .03f, .105f));
        boot.Paint(Palette.Coat, .5f).Ball(new(0, -.095f, .105f), new(.1f, .078f, .125f)).Box(.18f, .22f, .19f, .06f, new(0, -.05f, -.005f))
            .Ball(0, -.06f, .225f, .036f);
        boot.Paint(Palette.Gold, .6f).Ball(0, -.015f, .245f, .028f).Box(.085f, .06f, .03f, .012f, new(0, -.02f, .095f))
            .Lathe(16, true, new(.098f, .02f), new(.125f, .085f), new(.1f, .095f));
        // A dark disc just below the rim closes the shaft and makes it look hollow.
        boot.Paint(Palette.Darker(Palette.Coat, .6f)).Lathe(16, true, new(.1f, .095f), new(0, .08f));
        // Three feathers a side fan out backwards, from 32 to 86 degrees. Each is shorter than the
        // last, and its centre moves in with its length, so all of them start at about the same
        // root.
        foreach (int wing in new[] { -1, 1 })
            for (int i = 0; i < 3; i++)
                boot.Place(wing * .1f, -.05f, -.03f, turnX: -32 - i * 27, turnY: wing * -14).Paint(white)
                    .Ball(new(0, .12f - i * .015f, 0), new(.016f, .125f - i * .02f, .038f), 10);
    }

    /// <summary>The frog mount.</summary>
    public static void Frog(Vehicle frog)
    {
        frog.Begin(new(-.19f, .5f, 0));
        Color green = Palette.Go, dark = Palette.GoDark, belly = Palette.Lighter(Palette.GrassLight, .65f);
        var m = frog.AddBone("cart", "body", new(-.1f, .05f, 0));
        m.Paint(green, .3f).Ball(new(-.1f, .27f, 0), new(.42f, .24f, .31f));
        m.Paint(belly).Ball(new(.04f, .2f, 0), new(.34f, .17f, .285f));
        m.Paint(Palette.Coat).Ball(new(-.19f, .41f, 0), new(.25f, .11f, .27f));
        m.Place(-.19f, .395f, 0).Paint(Palette.Gold, .5f).Ring(Vector3.Zero, .25f, .024f);

        // From here on z is the front of the face, turned from the side by 52 of the 90 degrees
        // towards the direction of travel.
        m = frog.AddBone("face", "cart", new(.2f, .34f, 0)).Place(.34f, .41f, .03f, turnY: 52);
        m.Paint(green, .3f).Ball(Vector3.Zero, new(.31f, .185f, .25f));
        m.Paint(belly).Ball(new(0, -.065f, .015f), new(.285f, .14f, .235f));
        // Range takes a start and a count, so i runs from -5 to 5. The mouth follows the curve of
        // the head to about 60 degrees on both sides, and the square lifts its corners from -.045
        // to .01: a smile.
        m.Paint(Palette.Ink).Cord([.. Enumerable.Range(-5, 11)
            .Select(i => new Vector3(MathF.Sin(i * .21f) * .305f, -.045f + i * i * .0022f, MathF.Cos(i * .21f) * .25f))], .012f);
        foreach (int side in new[] { -1, 1 })
        {
            m.Paint(green, .3f).Ball(side * .16f, .17f, .04f, .115f);
            m.Paint(white, .5f).Ball(side * .16f, .18f, .085f, .088f);
            m.Paint(Palette.Ink, .9f).Ball(side * .15f, .18f, .142f, .048f);
            m.Paint(Palette.Rosy).Ball(new(side * .235f, .05f, .14f), new(.045f, .03f, .03f));
        }
        m = frog.AddBone("crown", "face", new(.3f, .6f, 0), new Spring(new(0, .2f, 0), 260, 7, 30)).Place(.3f, .655f, -.02f, turnZ: 10);
        m.Paint(Palette.Gold, .7f).Lathe(12, true, new(0, 0), new(.07f, 0), new(.095f, .1f), new(0, .07f));
        // The step of 1.257 is a fifth of a full turn in radians, which spaces the five balls
        // evenly on the rim.
        for (int i = 0; i < 5; i++) m.Ball(MathF.Cos(i * 1.257f) * .092f, .125f, MathF.Sin(i * 1.257f) * .092f, .03f);

        // Left and right share one bone, so the hind legs move as a pair, and so do the front
        // ones.
        MeshBuilder legs = frog.AddBone("legs", "cart", new(-.25f, .26f, 0)), paws = frog.AddBone("paws", "cart", new(.2f, .24f, 0));
        foreach (int side in new[] { -1, 1 })
        {
            legs.Place(-.28f, .19f, side * .28f, turnZ: 28).Paint(dark, .3f).Ball(Vector3.Zero, new(.22f, .145f, .105f));
            // Resetting the placement matters for the second side, as the toes of the first have
            // left the builder moved and turned.
            paws.Place(0, 0, 0).Paint(dark, .3f).Beam(new(.19f, .27f, side * .23f), new(.26f, .02f, side * .25f), .085f, .085f, .04f);
            for (int toe = -1; toe <= 1; toe++)
            {
                legs.Place(-.36f, .036f, side * .33f, turnY: toe * 20).Ball(new(.16f, 0, 0), new(.19f, .036f, .04f))
                    .Ball(.34f, .004f, 0, .04f);
                paws.Place(.25f, .032f, side * .25f, turnY: toe * 42).Ball(new(.07f, 0, 0), new(.085f, .032f, .036f));
            }
        }
    }

    /// <summary>The flying carpet mount.</summary>
    public static void Carpet(Vehicle carpet)
    {
        carpet.Begin(new(-.02f, .285f, 0));
        // The carpet is a chain of strips. Each further strip begins at the point where its parent
        // ends and has its joint there, so it bends without tearing off; keep these points equal
        // when changing a shape.
        Weave(carpet.AddBone("cart", "body", new(0, .25f, 0)), [new(-.26f, .25f), new(-.13f, .245f), new(.13f, .245f), new(.26f, .25f)]);
        var m = carpet.AddBone("nose", "cart", new(.26f, .25f, 0));
        Weave(m, [new(.26f, .25f), new(.38f, .265f), new(.49f, .31f), new(.57f, .39f), new(.59f, .49f), new(.54f, .57f), new(.45f, .58f)]);
        // The nose curls up and back over itself, so its tassels point backwards, just like those
        // at the rear.
        Tassels(m, new(.43f, .575f), -1);
        Weave(carpet.AddBone("tail", "cart", new(-.26f, .25f, 0)), [new(-.26f, .25f), new(-.37f, .28f), new(-.48f, .335f)]);
        m = carpet.AddBone("tip", "tail", new(-.48f, .335f, 0));
        Weave(m, [new(-.48f, .335f), new(-.59f, .345f), new(-.7f, .31f)]);
        Tassels(m, new(-.71f, .305f), -1);
        // The cloth's upper face is at about .275 here, so the gold plate stands out to .287 and
        // the smaller one to .291.
        m = carpet.AddBone("medallion", "cart", default).Place(0, .279f, 0, turnY: 45);
        m.Paint(Palette.Gold).Box(.25f, .016f, .25f, .008f).Paint(Palette.Water).Box(.14f, .024f, .14f, .008f);

        static void Weave(MeshBuilder mesh, Vector2[] way)
        {
            for (int i = 1; i < way.Length; i++)
            {
                // Each piece is .016 longer at both ends, so that neighbours overlap where the way
                // bends. Successive points must differ, or there is no direction to normalize.
                var more = Vector2.Normalize(way[i] - way[i - 1]) * .016f;
                Vector3 from = new(way[i - 1] - more, 0), to = new(way[i] + more, 0);
                mesh.Paint(i % 2 == 0 ? Palette.Coat : Color.Hex(0x7A5BB0)).Beam(from, to, .06f, .66f, .014f);
            }
            foreach (float z in new[] { -.33f, .33f })
                mesh.Paint(Palette.Gold, .3f).Cord([.. way.Select(point => new Vector3(point, z))], .04f);
        }

        static void Tassels(MeshBuilder mesh, Vector2 at, int towards)
        {
            // Five tassels .165 apart span -.33 to .33, the full width of the cloth.
            for (int i = -2; i <= 2; i++)
                mesh.Paint(Palette.Gold, .3f).Ball(at.X, at.Y, i * .165f, .045f)
                    .Ball(new(at.X + towards * .08f, at.Y - .025f, i * .165f), new(.07f, .036f, .036f));
        }
    }

    /// <summary>The rain cloud mount.</summary>
    public static void Cloud(Vehicle cloud)
    {
        cloud.Begin(new(-.06f, .53f, 0));
        var m = cloud.AddBone("cart", "body", new(0, .38f, 0)).Paint(white);
        (float X, float Y, float Z, float Size)[] puffs =
        [
            (-.05f, .36f, 0, .235f), (.27f, .42f, .04f, .25f), (-.33f, .4f, .03f, .19f), (.51f, .35f, 0, .15f), (-.12f, .33f, .19f, .165f),
            (0, .4f, -.2f, .19f), (-.49f, .34f, 0, .125f), (.09f, .28f, .13f, .14f),
        ];
        foreach (var (x, y, z, size) in puffs) m.Ball(new(x, y, z), new(size * 1.08f, size, size));
        // This is the centre of the second and largest puff, which carries the face; move both
        // together. The features lie near its surface, at a depth of about .25.
        m.Place(.27f, .42f, .04f, turnY: 16);
        foreach (int side in new[] { -1, 1 })
        {
            m.Paint(Palette.Ink, .8f).Ball(new(side * .085f, .035f, .232f), new(.026f, .04f, .02f));
            m.Paint(Palette.Rosy).Ball(new(side * .155f, -.025f, .2f), new(.042f, .028f, .02f));
        }
        m.Paint(Palette.Ink).Cord([.. Enumerable.Range(-2, 5).Select(i => new Vector3(i * .024f, -.05f + i * i * .007f, .248f))], .011f);
        m = cloud.AddBone("rainbow", "cart", new(-.4f, .42f, -.08f), new Spring(new(-.4f, .2f, 0), 120, 6, 22));
        Color[] bands = [Palette.Coat, Palette.Gold, Palette.Go, Palette.Water];
        for (int band = 0; band < bands.Length; band++)
        {
            // The bands are .062 apart but .076 thick, so they overlap without gaps.
            float radius = .36f - band * .062f;
            m.Paint(bands[band]).Cord([.. Enumerable.Range(0, 11)
                .Select(i => new Vector3(-.6f + MathF.Cos(i * .27f) * radius, .46f + MathF.Sin(i * .27f) * radius, -.1f))], .038f);
        }
        // Two puffs hide the rear ends of the bands, which stop at about 155 degrees. The front
        // ends start inside the cloud.
        m.Paint(white).Ball(-.9f, .56f, -.1f, .1f).Ball(-.78f, .52f, -.08f, .095f);
        // The drops are separate props at x = -.24, .02 and .28, so each can move by itself.
        for (int i = 1; i <= 3; i++)
            cloud.AddProp($"rain{i}", "cart", new(-.5f + i * .26f, .17f, .08f)).Paint(Palette.Sky, .7f)
                .Lathe(10, true, new(0, -.05f), new(.032f, -.036f), new(.042f, -.005f), new(.026f, .04f), new(.003f, .1f));
    }

    /// <summary>The running bathtub mount.</summary>
    public static void Bath(Vehicle bath)
    {
        bath.Begin(new(-.04f, .36f, -.08f));
        var m = bath.AddBone("cart", "body", new(0, .17f, 0));
        // Stretches the round profile into an oval tub, about .53 by .42 from the middle to the
        // rim, and lifts it by .15. It holds for rim and water too, until Place sets a new
        // placement and the foam balls stay round.
        m.Matrix = Matrix4x4.CreateScale(1.55f, 1, 1.22f) * Matrix4x4.CreateTranslation(0, .15f, 0);
        m.Paint(Palette.Mix(Palette.Rosy, Palette.Coat, .12f), .7f)
            .Lathe(26, true, new(0, 0), new(.22f, 0), new(.305f, .06f), new(.34f, .18f), new(.345f, .36f));
        m.Paint(white, .6f).Ring(new(0, .37f, 0), .34f, .038f, 1.2f);
        m.Paint(Palette.Lighter(Palette.Water, .35f), .6f).Lathe(22, true, new(.33f, .34f), new(0, .345f));
        m.Place(0, .54f, 0).Paint(Palette.Foam, .3f).Ball(.36f, .03f, .06f, .125f).Ball(.25f, 0, .29f, .09f).Ball(.45f, -.02f, .23f, .075f)
            .Ball(.41f, -.11f, .29f, .05f).Ball(-.36f, .01f, .19f, .1f).Ball(-.25f, -.01f, .3f, .07f).Ball(.34f, .15f, 0, .08f);
        m = bath.AddBone("bubbles", "cart", new(.4f, .7f, 0), new Spring(new(.1f, .4f, 0), 60, 4, 40));
        m.Paint(Palette.Lighter(Palette.Sky, .5f), 1).Ball(.53f, .84f, .05f, .062f).Ball(.62f, 1, 0, .042f);
        m = bath.AddBone("mast", "cart", new(-.52f, .5f, -.06f), new Spring(new(0, 1, 0), 240, 7, 14));
        m.Paint(Palette.Gold, .7f).Cord([new(-.52f, .48f, -.06f), new(-.62f, .7f, -.06f), new(-.72f, 1.14f, -.06f),
            new(-.7f, 1.27f, -.06f), new(-.62f, 1.32f, -.06f), new(-.55f, 1.28f, -.06f)], .03f);
        // The shower head sits on the end of the pipe. Its tilt stays in force for the drops
        // below, which therefore leave along its axis.
        m.Place(-.55f, 1.28f, -.06f, turnZ: 28).Lathe(14, true, new(0, -.11f), new(.115f, -.11f), new(.1f, -.06f), new(.03f, .02f));
        m.Paint(Palette.Sky, .7f);
        // The lowest bit is 1 for -1 as well as for 1, so both outer drops hang .05 lower than the
        // middle one.
        for (int i = -1; i <= 1; i++) m.Ball(new(i * .075f, -.2f - (i & 1) * .05f, 0), new(.02f, .045f, .02f));
        // One bone for each axle lets its two wheels turn together. Position and radius have to
        // match those given to Wheel below, and the radius of .15 puts the wheels on the ground.
        MeshBuilder rear = bath.Wheels("rear", -.3f, .15f), front = bath.Wheels("front", .3f, .15f);
        foreach (float z in new[] { -.33f, .37f })
        {
            Vehicles.Wheel(rear, -.3f, z, .15f, white);
            Vehicles.Wheel(front, .3f, z, .15f, white);
        }
    }
}
