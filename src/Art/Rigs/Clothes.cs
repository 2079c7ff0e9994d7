/*
 * Adds clothes and carried things to a Figure, either as shapes on its body bones or as extra
 * bones, many of them with springs. Dress lays down the plain body, sized from the figure's
 * Physique; Band, Scarf, Backpack and Cape go over its chest. The extra bones take both joint and
 * mesh in the coordinates of the body part they hang from, so the two have to be moved together.
 * Blade and CounterClockwise need no figure.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>Clothes and carried items, as bones that come loose or swing.</summary>
static class Clothes
{
    /// <summary>
    /// Shared by Dress and Band, so that a belt keeps to the chest it goes round.
    /// </summary>
    const float ChestWidth = .355f, ChestDepth = .29f;

    public static Spring Loose(float x, float y, float z, float stiffness, float damping, float max = 55) =>
        new(new(x, y, z), stiffness, damping, max);

    /// <summary>Adds the hat as a separate bone, so that a fright can lift it.</summary>
    public static MeshBuilder Hat(this Figure c) => c.AddBone("hat", "head", new(0, c.Physique.HeadHeight + .12f, 0));

    /// <summary>A broad, notched sword in the left hand.</summary>
    public static void Sword(this Figure c)
    {
        var sword = c.AddBone("sword", "handL", new(0, -.13f, 0)).Place(0, -.13f, 0, turnX: 82);
        sword.Matrix = Matrix4x4.CreateRotationY(-.8f) * sword.Matrix;                    // its flat side shows from most directions
        Blade(sword);
    }

    public static void Blade(MeshBuilder sword)
    {
        sword.Paint(Palette.WoodDark).Beam(new(0, -.10f, 0), new(0, .08f, 0), .055f, .055f, .025f);
        sword.Paint(Palette.GoldDark, .5f).Ball(0, -.12f, 0, .045f).Box(.24f, .055f, .08f, .025f, new(0, .09f, 0));
        sword.Paint(Palette.Lighter(Palette.Metal, .4f), .6f)
            .Prism([new(-.060f, .10f), new(.060f, .10f), new(.070f, .34f), new(.045f, .38f), new(.082f, .43f),
            new(.085f, .60f), new(0, .74f), new(-.085f, .60f)], .05f, .018f);
    }

    /// <summary>Chest, pelvis, limbs and head in plain colours.</summary>
    public static void Dress(this Figure c, Color skin, Color coat, Color trousers, Color boots, float girth = 1, float gloss = 0,
        bool bareArms = false)
    {
        var body = c.Physique;
        // Depth stops growing at 1.3, so a stout figure widens more than it deepens: girth 1.5
        // gives .45 by .325.
        c[Part.Hips].Paint(trousers, gloss).Box(.30f * girth, .17f, .25f * MathF.Min(girth, 1.3f), .08f);
        // Spans from y -.035 to Neck + .015, so that it overlaps its neighbours without a gap.
        c[Part.Chest].Paint(coat, gloss).Box(ChestWidth * girth, body.Neck + .05f, ChestDepth * MathF.Min(girth, 1.35f), .13f,
            new(0, body.Neck / 2 - .01f, 0));
        c[Part.Head].Paint(skin, gloss).Ball(c.HeadCenter, body.HeadRadii);
        foreach (var (arm, hand) in new[] { (Part.ArmL, Part.HandL), (Part.ArmR, Part.HandR) })
        {
            var sleeve = bareArms ? skin : coat;
            // Limbs run about .03 past the joints at both ends, so a bent elbow or knee shows no
            // gap.
            c[arm].Paint(sleeve, gloss).Beam(new(0, .035f, 0), new(0, -body.Arm - .03f, 0), .115f, .115f, .055f);
            c[hand].Paint(sleeve, gloss).Beam(new(0, .03f, 0), new(0, -.095f, 0), .120f, .120f, .055f);
            c[hand].Paint(skin, gloss).Ball(0, -.130f, .005f, .072f);
        }
        foreach (var (leg, foot) in new[] { (Part.LegL, Part.FootL), (Part.LegR, Part.FootR) })
        {
            c[leg].Paint(trousers, gloss).Beam(new(0, .03f, 0), new(0, -body.Leg - .02f, 0), .135f, .135f, .06f);
            // The ground's height seen from the foot joint. With Hip .5 and Leg .2 it is -.27; the
            // boot's box, .12 high and centred .06 above, then rests on it.
            float sole = -(body.Hip - .03f - body.Leg);
            c[foot].Paint(boots, gloss).Box(.15f, .12f, .21f, .052f, new(0, sole + .06f, .025f))
                .Box(.135f, MathF.Max(-sole - .02f, .08f), .135f, .05f, new(0, sole / 2 + .01f, 0));
        }
    }

    /// <summary>A stripe or belt that follows the rounded chest of <see cref="Dress"/>, given the same girth.</summary>
    public static void Band(this Figure c, Color color, float y, float height, float girth = 1)
    {
        const float Proud = .03f, Rounding = .13f;
        var chest = c[Part.Chest].Paint(color);
        var matrix = chest.Matrix;
        // A flattened copy of the chest, of which about half the height stands out.
        chest.Matrix = Matrix4x4.CreateScale(1, height / Rounding, 1) * Matrix4x4.CreateTranslation(0, y, 0) * matrix;
        // The box is .26 high before flattening, so a height of .055 makes it .11 high, its
        // rounded edges sunk in the chest. Proud adds .015 on each side.
        chest.Box(ChestWidth * girth + Proud, 2 * Rounding, ChestDepth * MathF.Min(girth, 1.35f) + Proud, Rounding);
        // The builder is shared, so later shapes on the chest would otherwise be flattened too.
        chest.Matrix = matrix;
    }

    public static void Scarf(this Figure c, Color color)
    {
        var chest = c[Part.Chest].Paint(color);
        chest.Ring(new(0, c.Physique.Neck - .015f, 0), .165f, .068f, .85f);
        // Two pieces, so that the end whips after the beginning.
        var top = c.AddBone("scarf", "chest", new(.12f, c.Physique.Neck - .02f, .16f), Loose(0, -.15f, .02f, 210, 8, 70));
        top.Place(.12f, c.Physique.Neck - .075f, .165f, turnZ: 8, turnX: -8).Paint(color).Box(.10f, .16f, .05f, .022f);
        // Though it hangs from the first piece, its joint is in the chest's coordinates like that
        // one's.
        var end = c.AddBone("scarfEnd", "scarf", new(.13f, c.Physique.Neck - .14f, .17f), Loose(0, -.14f, .02f, 130, 6, 75));
        end.Place(.132f, c.Physique.Neck - .185f, .178f, turnZ: 8, turnX: -8).Paint(color).Box(.104f, .13f, .048f, .022f);
        end.Paint(Palette.Mix(color, Palette.Cream, .55f)).Box(.108f, .035f, .054f, .012f, new(0, -.030f, 0));
    }

    public static void Backpack(this Figure c)
    {
        var pack = c.AddBone("pack", "chest", new(0, .27f, -.14f), Loose(0, -.16f, -.10f, 380, 11, 26)).Paint(Palette.WoodDark);
        // The front of the pack is at -.215 + .075 = -.14, the joint's depth, against the back of
        // the chest.
        pack.Box(.27f, .27f, .15f, .055f, new(0, .12f, -.215f)).Paint(Palette.Wood).Box(.28f, .10f, .16f, .045f, new(0, .215f, -.22f));
        pack.Paint(Palette.FarGreen).Beam(new(-.19f, .305f, -.21f), new(.19f, .305f, -.21f), .11f, .11f, .05f);
    }

    public static void Cape(this Figure c, Color color) =>
        c.AddBone("cape", "chest", new(0, c.Physique.Neck - .02f, -.16f), Loose(0, -.4f, -.1f, 120, 7, 75))
            .Place(0, c.Physique.Neck - .02f, -.17f, turnX: 14).Paint(color)
            .Prism([new(-.15f, 0), new(-.27f, -.44f), new(-.13f, -.40f), new(0, -.46f), new(.13f, -.40f), new(.27f, -.44f), new(.15f, 0)],
            .05f, .015f);

    /// <summary>Returns a polygon's vertices in counter-clockwise order.</summary>
    public static Vector2[] CounterClockwise(Vector2[] vertices)
    {
        // Takes a triangle. A positive cross product means it already turns counter-clockwise;
        // else the last two vertices swap: (0,0), (0,1), (1,0) gives -1 and becomes (0,0), (1,0),
        // (0,1).
        var a = vertices[0];
        var b = vertices[1];
        var c = vertices[2];
        return (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X) > 0 ? vertices : [a, c, b];
    }
}
