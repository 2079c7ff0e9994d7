/*
 * Models the hero's costumes as shapes on a Figure's bones. Each public method first calls
 * Heroes.Face and Clothes.Dress, then adds its own shapes, a bone named hat, and bones on springs
 * or sockets that turn. Head, Tipped, Hood and Rim place the builder of the head or hat, and
 * Spinning shows a mesh that rotates. A builder keeps its paint and placement until the next Paint
 * or Place, so the order of calls matters; Place starts again from the bone, not from the last
 * placement. A bone that hangs from the hat is added after it.
 */
using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>
/// The costumes that the hero can win. Each has one shape that tells it from all others, one part that swings, and a "hat"
/// for a fright to lift. None covers eyes or mouth.
/// </summary>
static class Costumes
{
    static readonly Color orange = Palette.Mix(Palette.Coat, Palette.GoldDark, .55f), violet = Color.Hex(0x6E5A96),
        navy = Palette.Mix(Palette.Night, Palette.WaterDeep, .3f), white = Palette.Mix(Palette.Cream, Color.White, .4f);

    /// <summary>The beaver costume: an engineer in a hard hat.</summary>
    public static void Beaver(Figure c)
    {
        Heroes.Face(c);
        Color fur = BeaverParts.Fur, dark = BeaverParts.Dark;
        // Band below gets the same girth of 1.2; with 1, the stripe would sink into the chest.
        c.Dress(fur, orange, Palette.Wood, dark, girth: 1.2f, bareArms: true);
        c.Band(white, y: .08f, height: .055f, girth: 1.2f);
        var head = Head(c);
        head.Paint(Palette.Ink, .6f).Ball(new(0, -.052f, .312f), new(.066f, .044f, .045f));
        foreach (int side in Sides)
        {
            // Each tooth is .058 wide and centred .032 from the middle, which leaves a gap of .006
            // between them.
            head.Paint(white, .4f).Box(.058f, .115f, .04f, .017f, new(side * .032f, -.195f, .278f));
            head.Paint(Palette.Wood).Ball(new(side * .345f, .07f, -.02f), new(.085f, .085f, .05f));
            head.Paint(dark).Ball(new(side * .36f, .07f, .015f), new(.045f, .045f, .025f));
            // At this girth the chest's front is at .174; the braces reach .183 and so stand out
            // by .009.
            c[Part.Chest].Paint(white, .3f).Box(.05f, .2f, .03f, .014f, new(side * .1f, .17f, .168f));
        }
        // The helmet is modelled about the middle of the head, which is the origin that Tipped
        // sets, .015 higher and tilted.
        BeaverParts.Helmet(Tipped(c, c.Hat()));
        var tail = c.AddBone("tail", "hips", new(0, -.02f, -.12f), Clothes.Loose(-.2f, .2f, -.3f, 170, 7, 40));
        // The paddle points up from its origin, so the turns lay it to one side and back.
        BeaverParts.Tail(tail.Place(-.03f, -.06f, -.15f, turnZ: 48, turnX: -34));
    }

    /// <summary>The pessimist costume: dressed for a fall into the river.</summary>
    public static void Pessimist(Figure c)
    {
        Heroes.Face(c);
        c.Dress(Palette.Skin, white, Palette.Skin, Palette.Water, bareArms: true);
        // The stripes are at .12 and .195. The upper one's girth of .92 makes it .357 wide, hardly
        // more than the chest's .355, so it stands out less.
        for (int i = 0; i < 2; i++) c.Band(navy, y: .12f + i * .075f, height: .035f, girth: 1 - i * .08f);
        foreach (var arm in new[] { Part.ArmL, Part.ArmR }) c[arm].Paint(orange, .6f).Ring(new(0, -.08f, 0), .062f, .042f, 1.3f);
        // The turn of 90 lays the outline flat, so that its y runs forward: narrow at the heel,
        // .25 wide at the toes.
        foreach (var foot in new[] { Part.FootL, Part.FootR })
            c[foot].Place(0, -.145f, .05f, turnX: 90).Paint(Palette.Water, .4f)
                .Prism([new(-.07f, 0), new(.07f, 0), new(.125f, .27f), new(0, .23f), new(-.125f, .27f)], .045f, .014f);
        var duck = c.AddBone("float", "hips", new(0, .04f, 0), Clothes.Loose(0, 0, .4f, 260, 8, 16)).Place(0, .03f, 0, turnY: 38);
        duck.Paint(Palette.Gold, .6f).Ring(Vector3.Zero, .265f, .098f).Ball(new(0, .08f, .36f), new(.075f, .12f, .075f))
            .Ball(0, .21f, .40f, .112f).Ball(new(0, .08f, -.36f), new(.07f, .10f, .08f));
        duck.Paint(orange, .4f).Ball(new(0, .185f, .52f), new(.072f, .03f, .075f));
        foreach (int side in Sides) duck.Paint(Palette.Ink, .6f).Ball(side * .078f, .245f, .468f, .021f);
        var hat = Tipped(c, c.Hat());
        hat.Paint(Palette.Coat, .6f).Lathe(24, true, new(.325f, .10f), new(.315f, .2f), new(.25f, .32f), new(.12f, .39f), new(0, .4f));
        hat.Paint(navy).Ring(new(0, .19f, 0), .312f, .02f, 1.8f);
        hat.Paint(Palette.Water, .4f).Box(.42f, .19f, .16f, .08f, new(0, .225f, .25f));
        // The glass is smaller than the frame but reaches .345 against .33, so it stands out in
        // front.
        hat.Paint(Palette.Lighter(Palette.Sky, .55f), 1).Box(.31f, .11f, .11f, .055f, new(0, .225f, .29f));
        var snorkel = c.AddBone("bobble", "hat", new(-.35f, c.Physique.HeadHeight + .1f, 0), Clothes.Loose(0, .4f, 0, 300, 8, 20));
        // Placed afresh without the hat's tilt. As a child of the hat the snorkel still rises with
        // it.
        snorkel.Place(0, c.Physique.HeadHeight, 0).Paint(Palette.Go, .5f).Cord([new(-.24f, -.2f, .17f), new(-.34f, -.17f, .11f),
            new(-.385f, -.04f, .05f), new(-.39f, .2f, 0), new(-.39f, .44f, -.02f), new(-.42f, .53f, -.02f), new(-.5f, .55f, -.02f)], .04f);
        snorkel.Paint(orange, .5f).Ball(-.51f, .55f, -.02f, .061f).Ball(-.235f, -.2f, .175f, .05f);
    }

    /// <summary>The optimist costume: wings made of shelves.</summary>
    public static void Optimist(Figure c)
    {
        Heroes.Face(c);
        c.Dress(Palette.Skin, Palette.Sky, navy, Palette.Coat);
        c.Scarf(white);
        foreach (int side in Sides)
        {
            var wing = c.AddBone(side < 0 ? "wingR" : "wingL", "chest", new(side * .08f, .2f, -.19f),
                Clothes.Loose(side * .6f, .15f, 0, 190, 6, 24));
            wing.Place(side * .06f, .17f, -.2f, turnZ: side * 15);
            // Centred half its length out, so the board runs from the wing's root to .66, where
            // the tip's ball rounds it off.
            wing.Paint(Palette.WoodLight).Box(.66f, .27f, .05f, .025f, new(side * .33f, 0, 0));
            wing.Paint(Palette.Coat).Ball(new(side * .66f, 0, 0), new(.13f, .14f, .04f));
            wing.Paint(white).Ball(new(side * .46f, 0, 0), new(.10f, .10f, .045f));
            // Thicker than the white disc, .056 against .045, so it shows on both faces of the
            // wing.
            wing.Paint(Palette.Water).Ball(new(side * .46f, 0, 0), new(.061f, .061f, .056f));
            c[Part.Chest].Paint(Palette.WoodDark).Box(.05f, .3f, .31f, .024f, new(side * .105f, .14f, 0));
        }
        var hat = Tipped(c, c.Hat());
        hat.Paint(Palette.WoodDark).Lathe(24, true, new(.33f, .10f), new(.315f, .19f), new(.23f, .29f), new(.1f, .33f), new(0, .335f));
        hat.Paint(Palette.Cream).Ring(new(0, .115f, 0), .318f, .034f);
        hat.Paint(Palette.Metal, .5f).Beam(new(0, .3f, 0), new(0, .47f, 0), .04f, .04f, .02f);
        foreach (int side in Sides) hat.Paint(Palette.WoodDark).Ball(new(side * .335f, -.03f, -.04f), new(.062f, .17f, .12f));
        foreach (int side in Sides)
        {
            // This replaces the tilt from Tipped, so the positions count from the head bone again
            // and contain HeadHeight.
            hat.Place(side * .115f, c.Physique.HeadHeight + .285f, .185f, turnX: 52, turnY: side * 18);
            hat.Paint(Palette.Gold, .6f).Ring(Vector3.Zero, .078f, .028f, 1.5f);
            hat.Paint(Palette.Lighter(Palette.Sky, .4f), 1).Ball(Vector3.Zero, new(.075f, .04f, .075f));
        }
        // The socket is at the end of the mast after the tilt: .47 up, leaned back by 13 degrees,
        // is about .46 up and .11 back; Tipped's offset adds .015 and -.02.
        Spinning(c.AddSocket("rotor", "hat", new(0, c.Physique.HeadHeight + .48f, -.125f)), new(0, 400, 0), static rotor =>
        {
            foreach (int side in Sides)
                rotor.Place(side * .17f, 0, 0, turnX: side * 50).Paint(Palette.Coat, .4f).Ball(Vector3.Zero, new(.17f, .02f, .07f));
            rotor.Place(0, 0, 0).Paint(Palette.Gold, .6f).Ball(0, 0, 0, .05f);
        });
    }

    /// <summary>The wizard costume, with a traffic cone for a hat.</summary>
    public static void ConeWizard(Figure c)
    {
        Heroes.Face(c);
        c.Dress(Palette.Skin, violet, violet, Palette.GoldDark);
        c[Part.Hips].Paint(violet).Lathe(20, true, new(0, -.17f), new(.26f, -.17f), new(.235f, -.06f), new(.17f, .1f));
        c[Part.Hips].Paint(Palette.Gold).Ring(new(0, -.16f, 0), .25f, .026f);
        foreach (var hand in new[] { Part.HandL, Part.HandR }) c[hand].Paint(Palette.Gold).Ring(new(0, -.075f, 0), .062f, .026f);
        var head = Head(c).Paint(white);
        foreach (int side in Sides)
            head.Ball(new(side * .275f, -.13f, .12f), new(.085f, .11f, .09f)).Ball(new(side * .17f, -.235f, .17f), new(.11f, .09f, .09f));
        // The lower beard has its own bone, so it swings while the whiskers above stay with the
        // head.
        c.AddBone("beard", "head", new(0, .04f, .2f), Clothes.Loose(0, -.25f, .05f, 240, 9, 30)).Paint(white)
            .Ball(new(0, -.045f, .22f), new(.15f, .105f, .095f)).Ball(new(.01f, -.15f, .24f), new(.095f, .10f, .07f))
            .Ball(new(.035f, -.245f, .25f), new(.05f, .065f, .045f));
        var hat = Tipped(c, c.Hat(), roll: 7);
        hat.Paint(orange, .3f).Box(.72f, .06f, .68f, .03f, new(0, .17f, 0));
        // Bands 0, 2 and 4 are orange. Each starts where the one below ends, so the cone has no
        // gaps.
        for (int i = 0; i < 5; i++)
            hat.Paint(i % 2 == 0 ? orange : white, .4f).Lathe(22, true, Cone(i / 5f), Cone((i + 1) / 5f));
        hat.Paint(orange, .4f).Lathe(22, true, Cone(1), new(0, .85f));
        // The cone's tip, .85 up, leaned by 13 and 7 degrees, ends near (-.10, .84, -.21) from the
        // head's centre. Joint and star are set to that by number, so a change to the hat's tilt
        // or height has to be carried over here.
        var star = c.AddBone("bobble", "hat", new(-.1f, c.Physique.HeadHeight + .82f, -.2f), Clothes.Loose(0, .14f, 0, 300, 6));
        Treasure.Star(star.Place(-.115f, c.Physique.HeadHeight + .92f, -.22f, turnZ: 14, scale: 1.6f));

        // From (.285, .19) at the brim to (.055, .84) at the tip, as radius and height.
        static Vector2 Cone(float fraction) => new(.285f - .23f * fraction, .19f + .65f * fraction);
    }

    /// <summary>The chicken costume.</summary>
    public static void Chicken(Figure c)
    {
        Heroes.Face(c);
        c.Dress(Palette.Skin, white, Palette.GoldDark, Palette.GoldDark, girth: 1.15f);
        c[Part.Hips].Paint(white).Ball(new(0, .06f, -.02f), new(.275f, .21f, .27f));
        var head = Hood(c, white);
        head.Paint(Palette.GoldDark, .4f).Ball(new(0, .235f, .27f), new(.125f, .055f, .16f));
        foreach (int side in Sides)
        {
            head.Paint(Palette.Ink, .7f).Ball(side * .175f, .275f, .135f, .036f);
            head.Paint(Palette.Coat).Ball(new(side * .04f, -.335f, .215f), new(.05f, .075f, .045f));
            // Three overlapping feathers at -26, 0 and 26 degrees fan out from the wrist; each
            // Place replaces the last, so the turns don't add up.
            var wing = c[side < 0 ? Part.HandR : Part.HandL].Paint(white);
            for (int i = -1; i <= 1; i++)
                wing.Place(0, 0, 0, turnX: i * 26).Ball(new(side * .02f, -.13f, 0), new(.07f, .16f, .062f));
            var foot = c[side < 0 ? Part.FootR : Part.FootL].Paint(Palette.GoldDark);
            // The .11 forward lies in the toe's own turned axes, so the three toes spread from one
            // heel.
            for (int i = -1; i <= 1; i++) foot.Place(0, -.135f, .03f, turnY: i * 34).Ball(new(0, 0, .11f), new(.04f, .036f, .1f));
        }
        var comb = c.Hat().Paint(Palette.Coat, .3f);
        // Tilts of 34, 2, -30 and -62 degrees run from the brow over the crown; the two in the
        // middle are longer.
        for (int i = 0; i < 4; i++)
            comb.Place(0, c.Physique.HeadHeight + .24f, -.06f, turnX: 34 - i * 32, turnY: 50)
                .Ball(new(0, .2f, 0), new(.065f, i is 1 or 2 ? .19f : .145f, .085f));
        var tail = c.AddBone("tail", "hips", new(0, .08f, -.22f), Clothes.Loose(-.1f, .25f, -.25f, 200, 6, 40));
        for (int i = 0; i < 4; i++)
            tail.Place(-.06f, .04f, -.2f, turnZ: 22 + i * 22, turnX: -32).Paint(i % 2 == 0 ? Palette.Hat : orange)
                .Ball(new(0, .25f, 0), new(.075f, .27f - i * .02f, .05f));
    }

    /// <summary>The sunflower costume, with its pot and a bee.</summary>
    public static void Sunflower(Figure c)
    {
        Heroes.Face(c);
        Color clay = Palette.Mix(Palette.Coat, Palette.Wood, .55f), yellow = Color.Hex(0xFFD04D);
        c.Dress(Palette.Skin, Palette.Go, Palette.GoDark, Palette.GoDark, girth: .9f);
        // The profile goes up the outside, round the rim and back in to .21, where the soil's disc
        // closes the pot.
        c[Part.Hips].Paint(clay).Lathe(20, true, new(0, -.14f), new(.17f, -.14f), new(.22f, .05f), new(.255f, .05f), new(.26f, .14f),
            new(.21f, .14f));
        c[Part.Hips].Paint(Palette.Darker(Palette.WoodDark, .45f)).Lathe(20, true, new(.21f, .13f), new(0, .14f));
        foreach (int side in Sides)
            c[side < 0 ? Part.ArmR : Part.ArmL].Place(side * .03f, .02f, 0, turnZ: side * 55).Paint(Palette.GrassLight)
                .Ball(new(0, -.1f, 0), new(.07f, .14f, .035f));
        Hood(c, Palette.GoDark, Palette.WoodDark);
        var petals = c.Hat();
        for (int i = 0; i < 22; i++)
        {
            // Angles run from -142.8 to 142.8 degrees, which leaves 74.4 open under the chin.
            float angle = (i - 10.5f) * 13.6f;
            bool isBehind = i % 2 == 0;
            // They lean back, into the sun.
            petals.Matrix = MeshBuilder.Rotation(0, 0, angle) * MeshBuilder.Rotation(-16, 0, 0)
                * Matrix4x4.CreateTranslation(0, c.Physique.HeadHeight, isBehind ? .03f : .1f);
            petals.Paint(isBehind ? Palette.GoldDark : yellow).Ball(new(0, isBehind ? .46f : .44f, 0), new(.088f, .165f, .035f));
        }
        // The joint is near the wire's lower end, so wire and bee sway together from the petals.
        var bee = c.AddBone("bobble", "hat", new(.1f, c.Physique.HeadHeight + .3f, -.1f), Clothes.Loose(.3f, .45f, 0, 110, 3, 35));
        bee.Place(0, c.Physique.HeadHeight, -.06f).Paint(Palette.GoDark)
            .Cord([new(.1f, .3f, 0), new(.16f, .55f, 0), new(.28f, .69f, 0), new(.44f, .72f, 0)], .013f);
        // The bee is built along y and turned by 80, so its x points up: the wings, offset in x,
        // come out on its back.
        bee.Place(.5f, c.Physique.HeadHeight + .72f, -.06f, turnZ: 80).Paint(Palette.Gold, .4f).Ball(Vector3.Zero, new(.075f, .11f, .075f));
        bee.Paint(Palette.Ink).Ring(new(0, -.025f, 0), .062f, .018f).Ring(new(0, .04f, 0), .058f, .018f).Ball(.02f, -.08f, .045f, .016f);
        foreach (int side in Sides) bee.Paint(Palette.Foam).Ball(new(.11f, side * .035f, 0), new(.062f, .036f, .02f));
    }

    /// <summary>The clockwork toy costume.</summary>
    public static void Clockwork(Figure c)
    {
        Heroes.Face(c);
        var tin = Palette.Lighter(Palette.Metal, .35f);
        c.Dress(Palette.Skin, tin, Palette.MetalDark, Palette.Coat, gloss: .2f);
        var chest = c[Part.Chest].Paint(Palette.Coat, .5f).Box(.39f, .32f, .33f, .045f, new(0, .11f, 0));
        chest.Paint(Palette.Cream).Box(.26f, .15f, .03f, .014f, new(0, .1f, .165f));
        Color[] buttons = [Palette.Go, Palette.Gold, Palette.Water];
        for (int i = 0; i < 3; i++) chest.Paint(buttons[i], .7f).Ball((i - 1) * .078f, .1f, .18f, .031f);
        foreach (var limb in new[] { Part.ArmL, Part.ArmR, Part.HandL, Part.HandR })
            c[limb].Paint(Palette.MetalDark, .4f).Ring(new(0, -.06f, 0), .058f, .018f);
        // The box's front is at -.11 + .27 = .16, the depth at which Rim puts its ring, so the
        // face stays clear in front of it.
        var head = Head(c).Paint(Palette.Coat, .5f).Box(.78f, .66f, .54f, .09f, new(0, .025f, -.11f));
        foreach (int side in Sides)
        {
            head.Place(0, c.Physique.HeadHeight, 0).Paint(Palette.Gold, .6f).Ball(side * .315f, .28f, .155f, .028f)
                .Ball(side * .315f, -.23f, .155f, .028f);
            head.Place(side * .38f, c.Physique.HeadHeight, -.08f, turnZ: side * -90).Paint(tin, .6f)
                .Lathe(16, true, new(.14f, 0), new(.14f, .06f), new(.07f, .07f), new(.06f, .13f), new(0, .135f));
        }
        Rim(c, tin);
        // No tilt here: the box's top is level at .025 + .33 = .355, and the cap sits on it.
        c.Hat().Place(0, c.Physique.HeadHeight + .35f, -.1f).Paint(tin, .6f)
            .Lathe(18, true, new(.2f, 0), new(.17f, .05f), new(.05f, .11f), new(0, .11f));
        var aerial = c.AddBone("bobble", "hat", new(0, c.Physique.HeadHeight + .45f, -.1f), Clothes.Loose(0, .25f, 0, 240, 4));
        aerial.Place(0, c.Physique.HeadHeight + .45f, -.1f).Paint(Palette.MetalDark, .4f)
            .Cord([new(0, 0, 0), new(.05f, .05f, 0), new(-.05f, .11f, 0), new(0, .17f, 0)], .018f);
        aerial.Paint(Palette.Gold, .9f).Ball(0, .23f, 0, .078f);
        // The shaft runs along z, so a speed about z turns the key on its own axis.
        Spinning(c.AddSocket("winder", "chest", new(0, .08f, -.16f)), new(0, 0, 110), static key =>
        {
            key.Paint(Palette.Gold, .6f).Beam(Vector3.Zero, new(0, 0, -.36f), .055f, .055f, .025f);
            foreach (int side in Sides) key.Place(0, side * .115f, -.4f, turnZ: 90).Ring(Vector3.Zero, .085f, .036f);
        });
    }

    /// <summary>The pirate captain costume, who carries his own plank.</summary>
    public static void Captain(Figure c)
    {
        Heroes.Face(c);
        c.Dress(Palette.Skin, navy, white, Palette.Ink, girth: 1.1f);
        c[Part.Chest].Paint(Palette.Coat).Box(.405f, .085f, .335f, .04f, new(0, .02f, 0));
        c[Part.Chest].Paint(Palette.Gold, .6f).Box(.1f, .1f, .03f, .014f, new(0, .02f, .17f));
        var head = Head(c);
        for (int i = -3; i <= 3; i++)
        {
            // Seven curls on an arc, .42 radians apart. Curl 0 is at the chin, .29 below the
            // centre; curl 3 is at (.29, -.10), up the cheek.
            var (x, y) = MathF.SinCos(i * .42f);
            head.Paint(orange).Ball(x * .3f, -.015f - y * .275f, .1f + y * .085f, .088f);
        }
        foreach (int side in Sides)
            c[side < 0 ? Part.ArmR : Part.ArmL].Paint(Palette.Gold, .5f).Ball(new(side * .01f, .03f, 0), new(.085f, .045f, .085f));
        head.Place(.365f, c.Physique.HeadHeight - .08f, .02f, turnX: 90).Paint(Palette.Gold, .7f).Ring(Vector3.Zero, .045f, .015f);
        var plank = c.AddBone("pack", "chest", new(0, .15f, -.18f), Clothes.Loose(.3f, .1f, 0, 380, 11, 14));
        plank.Place(0, .06f, -.22f, turnZ: 20).Paint(Palette.WoodLight).Box(1.08f, .17f, .05f, .02f);
        foreach (int side in Sides) plank.Paint(Palette.MetalDark, .5f).Ball(side * .46f, 0, .02f, .026f);
        var hat = Tipped(c, c.Hat(), roll: -5);
        hat.Paint(Palette.Coat).Lathe(24, true, new(.33f, .09f), new(.315f, .18f), new(.2f, .3f), new(0, .32f));
        Vector2[] half = [new(.56f, .2f), new(.55f, .29f), new(.4f, .33f), new(.3f, .46f), new(.15f, .55f)];
        // The right half runs from low to high. Mirroring it in reverse order keeps the outline
        // one unbroken, counter-clockwise line of 11 points.
        Vector2[] edge = [.. half, new(0, .57f), .. half.Reverse().Select(p => p with { X = -p.X })];
        // Applied before the tilt, so it shifts along the hat's own z, and holds for the trim and
        // crossed bones too.
        hat.Matrix = Matrix4x4.CreateTranslation(0, 0, .1f) * hat.Matrix;
        hat.Paint(Palette.Mix(Palette.Ink, Palette.Night, .7f)).Prism([new(-.3f, .16f), new(.3f, .16f), .. edge], .42f, .05f);
        hat.Paint(Palette.Gold, .5f).Cord([.. edge.Select(p => new Vector3(p, .185f))], .026f);
        foreach (int side in Sides)
            hat.Paint(Palette.Cream).Beam(new(side * -.13f, .26f, .215f), new(side * .13f, .43f, .215f), .055f, .03f, .012f);
        var parrot = c.AddBone("bobble", "hat", new(-.45f, c.Physique.HeadHeight + .37f, 0), Clothes.Loose(0, .2f, 0, 260, 7, 30));
        parrot.Place(-.46f, c.Physique.HeadHeight + .39f, .06f).Paint(Palette.Go).Ball(new(0, .09f, 0), new(.085f, .115f, .085f))
            .Ball(.015f, .225f, .01f, .075f);
        parrot.Paint(Palette.Gold, .4f).Ball(new(.085f, .205f, .045f), new(.045f, .04f, .035f));
        parrot.Paint(Palette.Ink).Ball(.025f, .245f, .078f, .017f);
        parrot.Paint(Palette.Coat).Ball(new(-.02f, .305f, 0), new(.028f, .05f, .028f))
            .Beam(new(-.05f, .05f, 0), new(-.19f, -.05f, 0), .06f, .05f, .024f);
    }

    /// <summary>The costume of a man half swallowed by a shark.</summary>
    public static void SharkSnack(Figure c)
    {
        Heroes.Face(c);
        var blue = Palette.Mix(Palette.Water, Palette.Metal, .3f);
        c.Dress(Palette.Skin, blue, blue, Palette.WoodDark, girth: 1.2f);
        c[Part.Chest].Paint(white).Ball(new(0, .09f, .095f), new(.165f, .19f, .105f));
        var head = Hood(c, blue, Palette.Coat);
        // Teeth stand every 30 degrees from the top; without 3 and 4 on either side, five remain
        // above and two below.
        for (int i = -5; i <= 5; i++)
        {
            // Those of the upper jaw are long, those below stay clear of the mouth.
            if (Math.Abs(i) is 3 or 4) continue;
            // x is the sine and y the cosine, so 0 is the top. The turn of 180 - i * 30 points
            // each tooth at the middle.
            var (x, y) = MathF.SinCos(i * MathF.Tau / 12);
            head.Place(x * .275f, c.Physique.HeadHeight + y * .245f, .225f, turnZ: 180 - i * 30, turnX: 32).Paint(white, .4f)
                .Lathe(8, true, new(.052f, -.02f), new(.036f, .035f), new(0, y > 0 ? .075f : .06f));
        }
        var snout = c.Hat().Place(0, c.Physique.HeadHeight + .16f, -.09f, turnX: 10).Paint(blue, .3f);
        snout.Lathe(22, true, new(.355f, 0), new(.325f, .14f), new(.25f, .29f), new(.14f, .41f), new(.055f, .46f), new(0, .47f));
        foreach (int side in Sides)
        {
            snout.Paint(white).Ball(side * .17f, .215f, .205f, .062f);
            snout.Paint(Palette.Ink, .7f).Ball(side * .175f, .215f, .247f, .034f);
            head.Place(side * .33f, c.Physique.HeadHeight - .13f, -.06f, turnZ: side * -118).Paint(blue, .3f)
                .Prism(Clothes.CounterClockwise([new(-.11f, 0), new(.11f, 0), new(side * .06f, .3f)]), .07f, .025f);
        }
        // The turn of 90 takes the outline's x to the back, so the fin sweeps backwards.
        head.Place(0, c.Physique.HeadHeight + .06f, -.33f, turnY: 90).Paint(Palette.Darker(blue, .2f), .3f)
            .Prism([new(-.05f, -.18f), new(.2f, -.05f), new(.38f, .26f), new(.12f, .2f), new(-.05f, .16f)], .08f, .028f);
        var tail = c.AddBone("tail", "hips", new(0, 0, -.1f), Clothes.Loose(-.15f, 0, -.35f, 150, 6, 45));
        // At 128 degrees the tail points back and to the figure's right, not straight behind the
        // body.
        tail.Place(0, 0, -.06f, turnY: 128).Paint(blue, .3f).Ball(new(.16f, 0, 0), new(.24f, .1f, .1f))
            .Prism([new(.3f, 0), new(.53f, -.18f), new(.46f, .02f), new(.58f, .28f)], .07f, .024f);
    }

    /// <summary>
    /// Makes a new array on each read; -1 stands for the figure's right and 1 for its left.
    /// </summary>
    static int[] Sides => [-1, 1];

    /// <summary>The head's mesh builder, with its origin at the head's centre.</summary>
    static MeshBuilder Head(Figure c) => c[Part.Head].Place(0, c.Physique.HeadHeight, 0);

    /// <summary>
    /// Leans a hat back by 13 degrees about a point just above the head's centre. A positive roll
    /// leans it to the figure's right.
    /// </summary>
    static MeshBuilder Tipped(Figure c, MeshBuilder hat, float roll = 0) =>
        hat.Place(0, c.Physique.HeadHeight + .015f, -.02f, turnX: -13, turnZ: roll);

    /// <summary>Covers all of the head but the face.</summary>
    static MeshBuilder Hood(Figure c, Color color, Color? rim = null)
    {
        // The hood is set back by .07; at the rim's depth of .16 it measures about .28 by .25 from
        // its axis, just within the ring of .30 by .26 that covers its edge.
        Head(c).Paint(color).Ball(new(0, .02f, -.07f), new(.39f, .35f, .33f));
        Rim(c, rim ?? color);
        // Rim moves the same builder, so it goes back to the head's centre for the caller.
        return Head(c);
    }

    static void Rim(Figure c, Color color)
    {
        var head = c[Part.Head].Place(0, c.Physique.HeadHeight - .005f, .16f, turnX: 90);
        // Applied before the turn, while the ring lies flat: its z becomes the vertical, so the
        // ring's radius is .3 across and .26 upwards.
        head.Matrix = Matrix4x4.CreateScale(1, 1, .87f) * head.Matrix;
        head.Paint(color).Ring(Vector3.Zero, .3f, .036f);
    }

    /// <summary>
    /// The mesh turns on a child of the slot, so the slot itself keeps following its bone.
    /// </summary>
    static void Spinning(Transform slot, Vector3 speed, Action<MeshBuilder> build) =>
        slot.Show("Turning", build, Materials.Toy()).AddComponent<Rotator>(rotator => rotator.speed = speed);
}
