using Art.Controls;
using Engine;
using Engine.Interface;

namespace Art.Events;

/// <summary>
/// The backgrounds of the season: a scaffold that rises between a clear sky and a golden one. Each fills the painter's area.
/// </summary>
public static class SeasonPanels
{
    /// <summary>The sprite of a level's badge and the outline colour of its number, from a level on.</summary>
    public static readonly (int From, string Picture, Color Edge)[] Badges =
        [(0, "badge-teal", Palette.Ink), (10, "badge-red", Palette.Ink), (20, "badge-night", Palette.Ink)];

    static readonly Color amber = Palette.Mix(Palette.GoldDark, Palette.Coat, .3f);

    public static void Skies(Painter paint)
    {
        var area = paint.Area.Widen(2);
        paint.Box(area, 0, Palette.Mix(Palette.Sky, Palette.Water, .35f), Palette.Mix(Palette.Sky, Palette.Foam, .55f));
        paint.Box(area.Cut(left: area.Width / 2), 0, Palette.Mix(Palette.GoldDark, Palette.Rosy, .4f),
            Palette.Mix(Palette.Gold, Palette.Horizon, .5f));
    }

    /// <summary>An evening over autumn woods, for the head of the screen.</summary>
    public static void Woods(Painter paint)
    {
        var area = paint.Area.Widen(2);
        paint.Box(area, 0, Palette.Mix(Palette.Night, Palette.FarBlue, .16f), Palette.Mix(Palette.Rosy, Palette.GoldDark, .3f));
        Crowns(paint, area, area.Height * .09f + 50, 58, Palette.Mix(amber, Palette.Rosy, .5f).Darker(.12f), 1);
        Crowns(paint, area, area.Height * .05f + 36, 48, Palette.Mix(amber, Palette.Coat, .4f).Darker(.26f), 2);
        Crowns(paint, area, area.Height * .02f + 10, 54, Palette.Mix(Palette.Coat, Palette.Night, .58f), 4);
    }

    /// <summary>The beam that the two rewards of a level stand on.</summary>
    public static void Beam(Painter paint) => Bevel.Draw(paint, paint.Area, 7, Tone.Wood, lip: 6);

    /// <summary>Two struts that go out from the ladder to the beam above, and a joint where each meets it.</summary>
    public static void Braces(Painter paint)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            var center = paint.Area.Center + new Vector2(side * 58, 0);
            using (paint.Around(center, degrees: -side * 48)) Timber(paint, Areas.Around(center, 96, 13), Tone.Wood.Lip.Lighter(.2f));
            Bevel.Joint(paint, center.X + side * 32, center.Y - 36, 11);
        }
    }

    /// <summary>The ladder from one level's badge to the next.</summary>
    public static void Ladder(Painter paint)
    {
        var area = paint.Area;
        for (float y = area.Y + 18; y < area.Max.Y; y += area.Height / 6) Timber(paint, new(area.X, y, area.Width, 11), Tone.Wood.Light);
        Timber(paint, area with { Width = 12 }, Tone.Wood.Face);
        Timber(paint, area.Cut(left: area.Width - 12), Tone.Wood.Face);
    }

    /// <summary>The meadow under the lowest level; it extends below its rectangle, for overscrolling.</summary>
    public static void Meadow(Painter paint)
    {
        var area = paint.Area;
        paint.Box(area.Cut(top: 20, bottom: -600), 0, Palette.Rock, Palette.RockDark);
        for (float x = area.X; x < area.Max.X + 30; x += 58)
            paint.Disc(new(x, area.Y + 34), 30 + 5 * MathF.Sin(x), Palette.Grass, Palette.GrassDark);
        paint.Box(area with { Y = area.Y - 4, Height = 8 }, 0, Palette.Ink);
        paint.Box(area with { Height = 34 }, 0, Palette.GrassLight, Palette.Grass);
    }

    /// <summary>The red and white pole that lies before the first level not yet reached.</summary>
    public static void Barrier(Painter paint)
    {
        const float stripe = 48;
        var area = paint.Area;
        paint.Box(area.Move(0, 8), 0, Palette.Ink.Fade(.4f), blur: 10);
        paint.Box(area.Widen(4), 0, Palette.Ink);
        paint.Box(area, 0, Color.White, Tone.Cream.Face);
        for (float x = area.X; x < area.Max.X; x += 2 * stripe)
            paint.Box(area with { X = x, Width = stripe }, 0, Tone.Danger.Light, Tone.Danger.Face);
        paint.Box(area.Cut(top: area.Height - 5), 0, Palette.Night.Fade(.25f));
    }

    static void Timber(Painter paint, Rect area, Color color)
    {
        paint.Box(area.Widen(3), 6, Palette.Ink);
        paint.Box(area, 3, color);
    }

    static void Crowns(Painter paint, Rect area, float height, float radius, Color color, int seed)
    {
        for (int i = 0; i * radius * 1.3f < area.Width + radius; i++)
            paint.Disc(new(area.X + i * radius * 1.3f, area.Max.Y - height + 16 * MathF.Sin(i * 2.3f + seed)), radius, color);
        paint.Box(area.Cut(top: area.Height - height), 0, color);
    }
}
