/*
 * Hangs small modelled props on the figure's head joint, placed relative to its HeadHeight so that
 * they fit any physique.
 */
namespace Art;

/// <summary>Emote props around a head, for clips to show: a heart, drops of sweat, stars.</summary>
static class Emotes
{
    public static void Add(Figure who)
    {
        float height = who.Physique.HeadHeight;
        who.AddProp("heart", "head", new(0, height, .42f))
            .Paint(Palette.Coat, .5f).Prism(Outlines.RoundHeart(.109f, points: 22), .07f, .024f);
        // The figure's left is at positive x, so side 1 gives dropL at x = .40; the turn flips
        // with it.
        foreach (int side in new[] { -1, 1 })
            who.AddProp(side < 0 ? "dropR" : "dropL", "head", new(side * .40f, height + .16f, .12f))
                .Paint(Palette.Lighter(Palette.Sky, .35f), .6f).Place(0, 0, turnZ: side * -50)
                .Lathe(12, true, new(0, -.060f), new(.036f, -.044f), new(.050f, -.01f), new(.032f, .045f), new(.004f, .12f));
        // The three stars share one starting point, .36 above the head's centre.
        for (int i = 1; i <= 3; i++)
            Treasure.Star(who.AddProp($"star{i}", "head", new(0, height + .36f, 0)));
    }
}
