/*
 * Models the goblins on a figure. Big and Boss share Horned and differ in the helmet's colour and
 * the sword, while Small has proportions of its own and carries a sack. Horned and Small first
 * begin the figure with a physique, then call Dress for clothes, ears, nose and emotes, and then
 * add the headgear. Begin has to come first, because Dress and the hats take their measures from
 * the figure's physique.
 */
using Engine;
using Engine.Rendering;

namespace Art;

static class Goblins
{
    /// <summary>Horns and a sword.</summary>
    public static void Big(Figure c)
    {
        Horned(c, Palette.Metal);
        c.Sword();
    }

    /// <summary>A golden helmet and bare fists; at his size a sword would reach through the hero.</summary>
    public static void Boss(Figure c) => Horned(c, Palette.Gold);

    static void Horned(Figure c, Color helmet)
    {
        c.Begin(new()
        {
            ShoulderWidth = .27f,
            Shoulder = .25f,
            Neck = .28f,
            Arm = .17f,
            HipWidth = .13f,
            HeadRadii = new(.31f, .255f, .28f),
            HeadHeight = .19f,
            EyeSize = .42f,
            EyeHeight = .005f,
            MouthHeight = -.140f,
        });
        Dress(c, Palette.Mix(Palette.FarGreen, Palette.GrassDark, .55f), Palette.RockDark, girth: 1.5f, ear: .21f);
        var hat = c.Hat().Place(0, c.Physique.HeadHeight + .035f, -.02f, turnX: -8);
        hat.Paint(helmet, .5f).Lathe(20, true, new(.30f, .09f), new(.30f, .13f), new(.22f, .23f), new(0, .28f));
        hat.Paint(Palette.MetalDark, .4f).Ring(new(0, .115f, 0), .295f, .032f);
        for (int side = -1; side <= 1; side += 2) AddHorn(hat.Paint(Palette.Cream), side);
    }

    /// <summary>
    /// Draws one horn in the hat's current paint and placement, so the caller paints first. It
    /// leaves the helmet sideways and then turns up: from .24 out and .17 high at the root to .47
    /// out and .48 high at the tip.
    /// </summary>
    static void AddHorn(MeshBuilder hat, int side)
    {
        const int Points = 8;
        const float RootRadius = .078f, TipRadius = .018f;
        var curve = new Vector3[Points];
        for (int i = 0; i < Points; i++)
        {
            // The float divisor keeps the fraction and makes the last point exactly 1.
            float along = i / (Points - 1f);
            curve[i] = new(side * (.24f + .42f * along - .19f * along * along), .17f + .31f * along * along, 0);
        }
        hat.Cord(curve, RootRadius, TipRadius).Ball(curve[0], new(RootRadius)).Ball(curve[^1], new(TipRadius));
    }

    /// <summary>A thief with a sack.</summary>
    public static void Small(Figure c)
    {
        // Hip and Leg shrink together, as the limb solver makes the boot from what is left: .26 -
        // .03 - .09 = .14, against .17 by default.
        c.Begin(new()
        {
            Hip = .26f,
            Leg = .09f,
            Neck = .21f,
            Shoulder = .15f,
            HeadRadii = new(.35f, .265f, .30f),
            HeadHeight = .21f,
            EyeHeight = .03f,
            MouthHeight = -.145f,
        });
        Dress(c, Palette.Mix(Palette.GrassLight, Palette.Grass, .4f), Palette.WoodDark, girth: .95f, ear: .33f);
        c.Hat().Place(0, c.Physique.HeadHeight, 0).Paint(Palette.Coat)
            .Lathe(18, true, new(.335f, .09f), new(.325f, .16f), new(.24f, .255f), new(.11f, .305f), new(0, .315f))
            .Ball(.30f, .22f, -.06f, .075f);
        var sack = c.AddBone("pack", "chest", new(0, .30f, -.15f), Clothes.Loose(0, -.1f, -.3f, 330, 11, 22));
        sack.Paint(Palette.Sand).Lump(new(-.05f, .20f, -.32f), new(.30f, .32f, .25f), 2, .05f).Ball(-.14f, .53f, -.26f, .08f);
        sack.Paint(Palette.Coat).Ring(new(-.125f, .475f, -.27f), .065f, .024f);
        Treasure.Coin(sack, new(.06f, .50f, -.22f), .45f, turnY: 20, turnZ: 20);
    }

    static void Dress(Figure c, Color green, Color coat, float girth, float ear)
    {
        c.Dress(green, coat, Palette.Darker(Palette.WoodDark, .3f), green, girth, bareArms: true);
        float height = c.Physique.HeadHeight;
        var radii = c.Physique.HeadRadii;
        for (int side = -1; side <= 1; side += 2)
        {
            // The ear is rooted .05 inside the side of the head, so no gap shows. With a half
            // width of .35 and an ear of .33 it runs from .30 to .63.
            float x = side * (radii.X - .05f), tip = side * ear;
            var shape = c.AddBone(side < 0 ? "earR" : "earL", "head", new(x, height, 0), Clothes.Loose(tip, .10f, 0, 260, 9));
            // Mirroring turns the outline's direction round: the same three points run
            // counter-clockwise for side 1 but clockwise for side -1, hence the reordering.
            shape.Place(0, height, 0).Paint(green)
                .Prism(Clothes.CounterClockwise([new(x, -.10f), new(x + tip, .15f), new(x, .10f)]), .11f, .03f);
            shape.Paint(Palette.Mix(green, Palette.Rosy, .55f))
                .Prism(Clothes.CounterClockwise([new(x + side * .05f, -.05f), new(x + tip * .75f, .105f), new(x + side * .05f, .06f)]),
                .13f, .02f);
        }
        // The nose follows the depth of the head: with .28 its centre lies at .31, so it is partly
        // sunk and sticks out to .42.
        c[Part.Head].Place(0, height, 0).Paint(Palette.Mix(green, Palette.GoldDark, .22f))
            .Ball(new(0, -.045f, radii.Z + .03f), new(.065f, .060f, .11f));
        Emotes.Add(c);
    }
}
