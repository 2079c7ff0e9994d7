/*
 * Models three wheeled vehicles, with Wheel as the shared helper that draws a wheel into a mesh.
 * Each method starts with Begin, which creates the body bone and keeps the seat position for
 * Vehicle.Finish. Finish hangs the seat on a bone named "cart", so each vehicle needs one by then.
 * Car.Wheels registers an axle's bone and radius for rolling, and Wheel must draw with the same
 * position and radius, or the wheels slide or wobble.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Transports: they stand on y = 0 and drive towards +x. Seat is where the rider's feet go.</summary>
static class Vehicles
{
    /// <summary>A wheel in the screen plane.</summary>
    public static void Wheel(MeshBuilder mesh, float x, float z, float radius, Color disc, int spokes = 0)
    {
        // The parts below are modelled lying flat around the y axis; the quarter turn stands them
        // up. The centre is one radius high, so the wheel touches y = 0.
        mesh.Place(x, radius, z, turnX: 90);
        mesh.Paint(Palette.Mix(Palette.Ink, Palette.Night, .5f)).Ring(Vector3.Zero, radius - .035f, .036f, 1.15f);
        if (spokes == 0) mesh.Paint(disc).Lathe(20, true, new(radius - .04f, -.025f), new(radius - .04f, .02f), new(radius * .35f, .035f),
            new(0, .035f));
        else for (int i = 0; i < spokes; i++)
        {
            // Half a circle is enough, as each beam runs across the whole wheel from -tip to tip.
            // Six beams lie 30 degrees apart and look like twelve spokes.
            float a = MathF.PI * i / spokes;
            var tip = new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * (radius - .04f);
            mesh.Paint(disc).Beam(-tip, tip, .026f, .026f, .012f);
        }
        mesh.Paint(Palette.Gold, .5f).Ball(new(0, .035f, 0), new(radius * .24f, .035f, radius * .24f));
        // Puts the builder back into the bone's space for whatever is modelled next.
        mesh.Matrix = Matrix4x4.Identity;
    }

    /// <summary>A crate on four wheels with a flag.</summary>
    public static void Soapbox(Vehicle car)
    {
        // The feet rest on the crate's floor: centre .20 plus half its height of .09 gives .245.
        car.Begin(new(-.02f, .245f, 0));
        var m = car.AddBone("cart", "body", new(0, .17f, 0));
        m.Paint(Palette.Wood).Box(1.0f, .09f, .50f, .03f, new(0, .20f, 0));
        m.Paint(Palette.WoodLight).Box(.92f, .13f, .06f, .025f, new(0, .30f, .22f)).Box(.92f, .13f, .06f, .025f, new(0, .30f, -.22f));
        m.Paint(Palette.Coat).Box(.07f, .17f, .50f, .03f, new(-.46f, .31f, 0)).Box(.09f, .22f, .52f, .035f, new(.47f, .32f, 0));
        m.Paint(Palette.Gold, .5f).Ball(.53f, .34f, .12f, .055f).Ball(.53f, .34f, -.12f, .055f);
        // The spring's tip is relative to the joint and equals the beam's length and direction:
        // from (-.44, .3) to (-.54, 1.30) is (-.1, 1).
        m = car.AddBone("mast", "cart", new(-.44f, .3f, -.18f), new Spring(new(-.1f, 1, 0), 260, 7, 18));
        m.Paint(Palette.WoodDark).Beam(new(-.44f, .3f, -.18f), new(-.54f, 1.30f, -.18f), .045f, .045f, .02f);
        // A child of the mast, so it is carried along when the mast sways. Its spring is softer,
        // 110 against 260, and lets it swing up to 60 degrees instead of 18.
        m = car.AddBone("flag", "mast", new(-.52f, 1.13f, -.18f), new Spring(new(-.36f, 0, 0), 110, 5, 60));
        m.Place(-.60f, 1.12f, -.18f, turnZ: 6).Paint(Palette.Gold)
            .Prism([new(.02f, -.10f), new(.02f, .13f), new(-.36f, .02f)], .03f, .008f);
        // One bone per axle: both wheels of a pair go into one mesh and turn together. Over a
        // distance of 1 they roll 1 / .17 = 5.9 radians.
        MeshBuilder rear = car.Wheels("rear", -.30f, .17f), front = car.Wheels("front", .30f, .17f);
        foreach (float z in new[] { -.27f, .29f }) { Wheel(rear, -.30f, z, .17f, Palette.Hat); Wheel(front, .30f, z, .17f, Palette.Hat); }
    }

    /// <summary>A tricycle with one huge wheel.</summary>
    public static void HighWheel(Vehicle car)
    {
        car.Begin(new(-.16f, .42f, 0));
        // The radii differ, so for the same distance the rear wheels turn .42 / .15 = 2.8 times as
        // far as this one.
        Wheel(car.Wheels("front", .26f, .42f), .26f, 0, .42f, Palette.Cream, 6);
        var rear = car.Wheels("rear", -.44f, .15f);
        foreach (float z in new[] { -.20f, .22f }) Wheel(rear, -.44f, z, .15f, Palette.Gold);
        var m = car.AddBone("cart", "body", new(-.1f, .42f, 0));
        // Nine points bend the frame from the rear axle at (-.44, .17) up to about (.18, .79).
        // Meanwhile z grows from -.018 to .072, which brings it beside the big wheel and to the
        // fork at z = .09.
        m.Paint(Palette.Coat, .4f).Cord([.. Enumerable.Range(0, 9).Select(i => i / 8f)
            .Select(t => new Vector3(-.44f + .62f * t, .17f + .62f * MathF.Sin(t * 1.55f), .09f * (t - .2f)))], .042f);
        m.Beam(new(.26f, .42f, .09f), new(.17f, .95f, .09f), .055f, .055f, .025f);
        m.Paint(Palette.WoodDark).Beam(new(.15f, .96f, -.22f), new(.15f, .96f, .24f), .055f, .055f, .025f);
        m.Paint(Palette.Wood).Box(.32f, .08f, .24f, .035f, new(-.16f, .70f, 0));
        m.Paint(Palette.Gold, .6f).Ball(.23f, .90f, .14f, .055f);
    }

    /// <summary>A tea kettle on wheels, driven by its own steam.</summary>
    public static void Kettle(Vehicle car)
    {
        // The feet go below the dark disc that closes the opening at .12 + .42 = .54, so the rider
        // seems to stand inside the kettle.
        car.Begin(new(0, .34f, 0));
        var m = car.AddBone("cart", "body", new(0, .17f, 0));
        var enamel = Palette.Hat;
        m.Place(0, .12f, 0).Paint(enamel, .6f)
            .Lathe(26, true, new(.24f, 0), new(.42f, .08f), new(.46f, .22f), new(.40f, .38f), new(.32f, .44f));
        m.Paint(Palette.Cream).Ring(new(0, .245f, 0), .445f, .028f, 1.4f);
        m.Paint(Palette.Gold, .5f).Ring(new(0, .44f, 0), .315f, .038f);
        m.Paint(Palette.Ink).Lathe(20, true, new(.31f, .42f), new(0, .42f));
        for (int i = 0; i < 7; i++)
        {
            // Dividing by 6 lets the seven balls run from t = 0 to exactly 1. The square bends the
            // spout upwards, from (.40, .16) to (.70, .50), while the radius shrinks from .105 to
            // .06.
            float t = i / 6f;
            m.Paint(enamel, .6f).Ball(.40f + .30f * t, .16f + .34f * t * t, 0, .105f - .045f * t);
        }
        m.Paint(Palette.Gold, .5f).Ball(.71f, .525f, 0, .068f);
        m.Paint(Palette.WoodDark).Cord([new(-.40f, .34f, 0), new(-.58f, .38f, 0), new(-.64f, .26f, 0), new(-.58f, .12f, 0),
            new(-.43f, .10f, 0)], .04f);
        // The joint is at the spout's mouth, .12 + .525 = .645 high, so the puffs trail from
        // there. If the spout moves, this has to move too.
        m = car.AddBone("steam", "cart", new(.71f, .65f, 0), new Spring(new(.25f, .45f, 0), 60, 4, 40));
        m.Place(0, .12f, 0).Paint(Palette.Foam).Lump(new(.80f, .70f, 0), new(.09f), 2).Lump(new(.92f, .84f, 0), new(.125f), 3)
            .Lump(new(1.0f, 1.03f, 0), new(.085f), 4);
        MeshBuilder rear = car.Wheels("rear", -.24f, .17f), front = car.Wheels("front", .24f, .17f);
        foreach (float z in new[] { -.30f, .34f }) { Wheel(rear, -.24f, z, .17f, Palette.Coat); Wheel(front, .24f, z, .17f, Palette.Coat); }
    }
}
