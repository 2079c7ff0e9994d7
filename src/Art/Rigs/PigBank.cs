/*
 * Models a pig-shaped figure with a coin slot in its head. Build fills the Figure it is given:
 * Begin takes the proportions and has to come first, Dress covers the standard parts, and the
 * later steps add shapes to those parts or hang new bones on them. Snout, ears, slot and coin are
 * measured from HeadHeight, so they follow when that number changes.
 */
namespace Art;

static class PigBank
{
    /// <summary>The bank: a glazed pig with a coin in its back.</summary>
    public static void Build(Figure c)
    {
        c.Begin(new()
        {
            Hip = .24f,
            Leg = .07f,
            HipWidth = .15f,
            Neck = .24f,
            ShoulderWidth = .29f,
            Shoulder = .14f,
            Arm = .09f,
            HeadRadii = new(.37f, .31f, .33f),
            HeadHeight = .21f,
            EyeHeight = .075f,
            MouthHeight = -.20f,
            MouthSize = .17f,
        });
        var pink = Palette.Mix(Palette.Rosy, Palette.Cream, .16f);
        var dark = Palette.Mix(Palette.Rosy, Palette.Coat, .25f);
        c.Dress(pink, pink, pink, dark, girth: 1.1f, gloss: .45f);
        c[Part.Hips].Place(0, 0, 0).Paint(pink, .45f).Ball(new(0, .10f, 0), new(.36f, .30f, .33f));
        c[Part.Chest].Place(0, 0, 0).Paint(Palette.Gold, .4f).Ring(new(0, .195f, 0), .265f, .045f).Ball(0, .13f, .325f, .055f);
        var head = c[Part.Head].Place(0, c.Physique.HeadHeight, 0);
        head.Paint(dark, .4f).Ball(new(0, -.065f, .34f), new(.135f, .098f, .08f));
        head.Paint(Palette.Darker(dark, .45f)).Ball(new(-.05f, -.06f, .412f), new(.022f, .034f, .016f))
            .Ball(new(.05f, -.06f, .412f), new(.022f, .034f, .016f));
        for (int side = -1; side <= 1; side += 2)
        {
            // The bone is modelled in the head's space, so both its joint and the Place below must
            // include HeadHeight. Side -1 makes earR at x = -.23.
            var ear = c.AddBone(side < 0 ? "earR" : "earL", "head", new(side * .23f, c.Physique.HeadHeight + .18f, .02f),
                Clothes.Loose(side * .08f, .15f, 0, 700, 13, 14));
            ear.Place(side * .25f, c.Physique.HeadHeight + .22f, .02f, turnZ: -side * 28, turnX: 14);
            ear.Paint(pink, .4f).Prism(Clothes.CounterClockwise([new(-.12f, -.04f), new(.12f, -.04f), new(side * .05f, .19f)]), .08f,
                .025f);
            ear.Paint(dark, .3f).Prism(Clothes.CounterClockwise([new(-.07f, -.02f), new(.07f, -.02f), new(side * .03f, .12f)]), .10f, .02f);
        }
        head.Place(0, c.Physique.HeadHeight, 0);
        head.Paint(Palette.Darker(dark, .5f)).Box(.26f, .03f, .07f, .012f, new(0, .305f, 0));
        // The joint at .21 + .30 = .51 is level with the slot at .515 and the coin is drawn at
        // .595, so it tilts about the slot.
        var coin = c.AddBone("coin", "head", new(0, c.Physique.HeadHeight + .30f, 0));
        Treasure.Coin(coin, new(0, c.Physique.HeadHeight + .385f, 0), .62f, turnZ: 8);
        // Every prop needs its own name, because Shape returns one builder per bone name.
        for (int i = 1; i <= 5; i++) Treasure.Coin(c.AddProp($"coin{i}", "body", new(0, .45f, 0)), Vector3.Zero, .58f);
    }
}
