/*
 * Models the shopkeeper: a wide Figure with an apron, a moustache, a brimmed hat and a crate on
 * his back. Build sets the proportions, dresses the standard parts and then adds shapes to them.
 * Pack and lantern are spring bones in a chain from the chest, so each swings on top of its
 * parent's movement and the pack must be added before the lantern.
 */
namespace Art;

static class Shopkeeper
{
    /// <summary>A broad man behind a big moustache, with his shop on his back.</summary>
    public static void Build(Figure c)
    {
        c.Begin(new()
        {
            ShoulderWidth = .27f,
            Shoulder = .23f,
            Neck = .29f,
            Arm = .15f,
            HipWidth = .12f,
            HeadRadii = new(.315f, .285f, .30f),
            MouthHeight = -.19f,
            MouthSize = .15f
        });
        c.Dress(Palette.Skin, Palette.Hat, Palette.WoodDark, Palette.Ink, girth: 1.48f);
        var chest = c[Part.Chest].Place(0, 0, 0);
        chest.Paint(Palette.Cream).Box(.34f, .36f, .12f, .05f, new(0, .08f, .185f));
        chest.Paint(Palette.Gold).Box(.17f, .09f, .04f, .02f, new(0, .03f, .25f));
        var head = c[Part.Head].Place(0, c.Physique.HeadHeight, 0);
        var hair = Palette.Mix(Palette.RockDark, Palette.Ink, .25f);
        // Each half of the moustache is two balls. The inner one spans x from .095 - .115 = -.02
        // to .21, so the halves overlap under the nose, and the outer one sits higher and further
        // back.
        for (int side = -1; side <= 1; side += 2)
            head.Paint(hair).Ball(new(side * .095f, -.115f, .28f), new(.115f, .060f, .06f))
                .Ball(new(side * .20f, -.085f, .235f), new(.075f, .045f, .05f));
        head.Paint(Palette.Rosy).Ball(new(0, -.045f, .32f), new(.065f, .058f, .06f));
        head = c.Hat().Place(0, c.Physique.HeadHeight + .02f, -.03f, turnX: -12);
        head.Paint(Palette.Gold).Lathe(26, true, new(.30f, .10f), new(.52f, .115f), new(.52f, .145f), new(.28f, .16f), new(.26f, .28f),
            new(.20f, .33f), new(0, .335f));
        head.Paint(Palette.Coat).Ring(new(0, .175f, 0), .275f, .032f, 1.2f);
        // The shop: a crate with a rolled blanket, a pan and a lantern.
        var shop = c.AddBone("pack", "chest", new(0, .30f, -.20f), Clothes.Loose(0, -.1f, -.3f, 420, 14, 14));
        // Moves the crate's centre behind the chest. The joint stays at (0, .30, -.20), so the
        // pack swings from near his back and not about its own middle.
        shop.Place(0, .26f, -.42f);
        shop.Paint(Palette.Wood).Box(.74f, .72f, .32f, .05f).Paint(Palette.WoodDark).Box(.78f, .07f, .36f, .03f, new(0, .20f, 0))
            .Box(.78f, .07f, .36f, .03f, new(0, -.18f, 0));
        shop.Paint(Palette.FarGreen).Beam(new(-.46f, .47f, 0), new(.46f, .47f, 0), .25f, .25f, .12f);
        // The bands are .27 thick against the blanket's .25, so they stand out from it.
        shop.Paint(Palette.Gold).Beam(new(-.25f, .47f, 0), new(-.17f, .47f, 0), .27f, .27f, .12f)
            .Beam(new(.17f, .47f, 0), new(.25f, .47f, 0), .27f, .27f, .12f);
        shop.Paint(Palette.WoodDark).Beam(new(.36f, .30f, .05f), new(.60f, .34f, .05f), .05f, .05f, .02f);
        // The joint hangs at the end of the bar above: with the pack's offset, the bar's tip (.60,
        // .34, .05) lies at (.60, .60, -.37). Move both together.
        var lantern = c.AddBone("lantern", "pack", new(.57f, .60f, -.37f), Clothes.Loose(0, -.18f, 0, 120, 4));
        lantern.Place(0, .26f, -.42f).Paint(Palette.Gold, .5f).Box(.13f, .17f, .13f, .035f, new(.57f, .20f, .05f)).Paint(Palette.Coat)
            .Lathe(8, false, new(.095f, 0), new(.01f, .06f));
    }
}
