/*
 * Models the princess on a Figure's standard parts, with a skirt and two hair buns on spring bones
 * of their own, so that they trail behind her movement. Begin must run before anything else, since
 * AddBone looks its parent up by name and throws if it is missing. Head, hair and crown are placed
 * relative to HeadHeight.
 */
namespace Art;

static class Princess
{
    public static void Build(Figure c)
    {
        c.Begin(new() { HeadRadii = new(.32f, .29f, .30f) });
        var dress = Palette.Rosy;
        Emotes.Add(c);
        c.Dress(Palette.Lighter(Palette.Skin, .25f), dress, dress, Palette.Coat, girth: .86f);
        // The spring's tip is relative to the joint: .05 - .28 = -.23, close to the hem at -.27,
        // so the hem lags behind the hips.
        var skirt = c.AddBone("skirt", "hips", new(0, .05f, 0), Clothes.Loose(0, -.28f, 0, 330, 13, 24));
        skirt.Paint(dress).Lathe(22, true, new(.30f, -.27f), new(.325f, -.22f), new(.27f, -.08f), new(.17f, .05f), new(.13f, .12f));
        skirt.Paint(Palette.Cream).Ring(new(0, -.255f, 0), .300f, .045f, .9f);
        c[Part.Chest].Place(0, 0, 0).Paint(Palette.Gold, .4f).Ring(new(0, .03f, 0), .135f, .032f);
        var hair = Palette.Mix(Palette.WoodDark, Palette.Coat, .30f);
        var head = c[Part.Head].Place(0, c.Physique.HeadHeight, 0);
        head.Paint(hair).Ball(new(0, .045f, -.06f), new(.355f, .325f, .30f));
        head.Ball(new(-.15f, .20f, .12f), new(.20f, .11f, .17f)).Ball(new(.16f, .20f, .12f), new(.19f, .11f, .17f));
        foreach (int side in new[] { -1, 1 })
            c.AddBone(side < 0 ? "bunR" : "bunL", "head", new(side * .28f, c.Physique.HeadHeight + .13f, -.05f),
                Clothes.Loose(side * .12f, 0, 0, 460, 10, 30))
                .Place(0, c.Physique.HeadHeight, 0).Paint(hair).Ball(side * .39f, .13f, -.05f, .135f);
        head = c.Hat().Place(0, c.Physique.HeadHeight, 0);
        head.Paint(Palette.Gold, .6f).Lathe(18, true, new(.155f, .30f), new(.165f, .37f), new(.155f, .385f));
        for (int i = 0; i < 5; i++)
        {
            // The quarter step turns the ring of points to 18, 90, 162, 234 and 306 degrees; the
            // one at 90 has the largest z and stands at the front, above the face.
            float a = MathF.Tau * (i + .25f) / 5;
            head.Place(MathF.Cos(a) * .145f, c.Physique.HeadHeight + .36f, MathF.Sin(a) * .145f);
            head.Paint(Palette.Gold, .6f).Lathe(6, false, new(.055f, 0), new(.004f, .12f));
            head.Paint(Palette.Coat, .6f).Ball(0, .125f, 0, .026f);
        }
    }
}
