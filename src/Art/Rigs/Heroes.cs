/*
 * Dresses a figure as the hero. The costumes run Face first, which begins the figure with the
 * default physique and adds what they share: nose, emotes, and the pebble and coin props. Clothes,
 * scarf and extras follow, and the headgear comes last. The headgear methods read the head's
 * height from the physique, so they can't run before Face.
 */
namespace Art;

/// <summary>The hero in his costumes. A new one is one method here and one line in <see cref="RigContent"/>.</summary>
static class Heroes
{
    public static void Traveller(Figure c)
    {
        Face(c);
        c.Dress(Palette.Skin, Palette.Coat, Palette.Hat, Palette.WoodDark);
        c.Scarf(Palette.Gold);
        c.Backpack();
        Beanie(c);
    }

    public static void PotKnight(Figure c)
    {
        Face(c);
        c.Dress(Palette.Skin, Palette.Metal, Palette.MetalDark, Palette.WoodDark, gloss: .25f);
        c.Scarf(Palette.Coat);
        c.Cape(Palette.Coat);
        PotHelmet(c);
    }

    public static void Sleepwalker(Figure c)
    {
        Face(c);
        c.Dress(Palette.Skin, Palette.Mix(Palette.Sky, Palette.Cream, .45f), Palette.Mix(Palette.Sky, Palette.Cream, .25f), Palette.Rosy);
        c.Scarf(Palette.Cream);
        Nightcap(c);
    }

    public static void Face(Figure c)
    {
        c.Begin(new());
        // At .055 below its centre the default head is about .305 deep, so the middle of this ball
        // lies on the surface and half of it shows.
        c[Part.Head].Paint(Palette.Rosy).Ball(c.HeadCenter + new Vector3(0, -.055f, .305f), new(.036f, .030f, .032f));
        Emotes.Add(c);
        c.AddProp("pebble", "body").Paint(Palette.Mix(Palette.RockDark, Palette.FarBlue, .35f))
            .Lump(new(0, .05f, 0), new(.075f, .055f, .065f), 5, .08f, 1);
        Treasure.Coin(c.AddProp("coin", "handR", new(0, -.20f, 0)), Vector3.Zero, .55f);
    }

    static void Beanie(Figure c)
    {
        var head = c.Hat().Place(0, c.Physique.HeadHeight + .015f, -.02f, turnX: -13);
        head.Paint(Palette.Hat).Lathe(24, true, new(.325f, .11f), new(.325f, .17f), new(.28f, .27f), new(.18f, .345f), new(.07f, .375f),
            new(0, .378f));
        head.Paint(Palette.Lighter(Palette.Hat, .25f)).Ring(new(0, .115f, 0), .318f, .056f, 1.15f);
        // The joint sits near the top of the tilted cap: .36 up an axis leaning back by 13 degrees
        // comes to about .37 high and .10 back. The bobble's mesh repeats the cap's placement to
        // share that tilt, though it swings on its own bone.
        var bobble = c.AddBone("bobble", "hat", new(0, c.Physique.HeadHeight + .37f, -.10f), Clothes.Loose(0, .10f, 0, 420, 9));
        bobble.Place(0, c.Physique.HeadHeight + .015f, -.02f, turnX: -13).Paint(Palette.Gold).Lump(new(0, .425f, 0), new(.088f), 4, .10f);
    }

    static void PotHelmet(Figure c)
    {
        var head = c.Hat().Place(0, c.Physique.HeadHeight + .02f, -.02f, turnX: -10, turnZ: -5);
        head.Paint(Palette.Metal, .6f)
            .Lathe(24, true, new(.335f, .09f), new(.345f, .10f), new(.335f, .28f), new(.29f, .335f), new(0, .345f));
        head.Paint(Palette.MetalDark, .5f).Ring(new(0, .10f, 0), .34f, .028f);
        // The handle starts just inside the pot's wall, which is about .34 wide here, so no gap
        // shows.
        head.Paint(Palette.WoodDark).Beam(new(-.32f, .20f, -.05f), new(-.68f, .30f, -.08f), .075f, .07f, .035f);
        head.Paint(Palette.Gold, .5f).Ball(0, .36f, 0, .05f);
    }

    static void Nightcap(Figure c)
    {
        var head = c.Hat().Place(0, c.Physique.HeadHeight + .015f, -.02f, turnX: -13);
        var night = Palette.Mix(Palette.Night, Palette.FarBlue, .25f);
        // The profile stops at a radius of .17 and leaves the top open. The first ball of the bend
        // closes it, being about .175 wide at that height.
        head.Paint(night).Lathe(22, true, new(.325f, .09f), new(.315f, .17f), new(.25f, .28f), new(.17f, .36f));
        Vector3[] bend = [new(0, .30f, 0), new(-.03f, .40f, 0), new(-.12f, .50f, -.01f), new(-.25f, .54f, -.02f), new(-.37f, .49f, -.02f),
            new(-.44f, .38f, -.02f)];
        var tail = c.AddBone("bobble", "hat", new(-.05f, c.Physique.HeadHeight + .42f, -.10f), Clothes.Loose(-.30f, .06f, 0, 190, 8));
        tail.Place(0, c.Physique.HeadHeight + .015f, -.02f, turnX: -13).Paint(night);
        // The first two balls stay with the cap and the others swing with the tail. Radii fall
        // from .185 to .07, and neighbours overlap, which also covers the seam between the two
        // bones.
        for (int i = 0; i < bend.Length; i++) (i < 2 ? head : tail).Ball(bend[i].X, bend[i].Y, bend[i].Z, .185f - .023f * i);
        head.Paint(Palette.Cream).Ring(new(0, .115f, 0), .318f, .058f, 1.1f);
        tail.Paint(Palette.Gold).Lump(new(-.46f, .27f, -.01f), new(.085f), 2, .10f);
        head.Paint(Palette.Gold);
        foreach (var (x, y, z) in new[] { (-.12f, .25f, .25f), (.13f, .30f, .20f), (-.10f, .46f, .12f) }) head.Ball(x, y, z, .026f);
    }
}
