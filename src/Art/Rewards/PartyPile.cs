/*
 * Paints the pile from back to front: a soft shadow, three balloons, then three presents. Paint
 * places them by offsets from the foot, which side mirrors, and Balloon and Present build their
 * shapes from Block, which adds the ink outline. The balloons' cords meet at one knot, which the
 * upper present later hides.
 */
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Art.Rewards;

/// <summary>A painted pile of presents with balloons tied to it. It is a little darker than the prizes, which must outshine it.</summary>
static class PartyPile
{
    const float Outline = 4.5f, Shade = .2f;

    /// <param name="paint">The painter.</param>
    /// <param name="foot">The middle of the pile's lower edge.</param>
    /// <param name="side">-1 left of the booth, 1 right of it; the two piles are mirrored and differ in colour.</param>
    public static void Paint(Painter paint, Vector2 foot, int side)
    {
        const float ShadowWidth = 400, ShadowHeight = 56;
        // Swapping the two colours makes the piles differ. As side also multiplies the offsets, it
        // must be -1 or 1; another value would stretch the pile.
        var (first, second) = side < 0 ? (Palette.Coat, Palette.Water) : (Palette.Water, Palette.Coat);
        paint.Box(Areas.Around(foot, ShadowWidth, ShadowHeight), ShadowHeight / 2, Palette.Night.Fade(.4f), blur: ShadowHeight / 4);
        var knot = At(x: 30, height: 200);
        Balloon(paint, knot, At(x: 112, height: 570), radius: 66, second);
        Balloon(paint, knot, At(x: 14, height: 660), radius: 72, Palette.Gold);
        Balloon(paint, knot, At(x: -58, height: 520), radius: 68, first);
        Present(paint, At(x: 46, height: 0), width: 190, height: 150, first, Palette.Gold);
        Present(paint, At(x: 36, height: 154), width: 112, height: 92, Palette.Cream, second);
        Present(paint, At(x: -96, height: -14), width: 124, height: 108, Palette.Gold, first);

        // Heights count upwards from the foot, while the painter's y grows downwards.
        Vector2 At(float x, float height) => foot + new Vector2(side * x, -height);
    }

    static void Balloon(Painter paint, Vector2 knot, Vector2 center, float radius, Color color)
    {
        const float CordWidth = 3, NeckSize = 20, Stretch = 1.14f;
        var up = center - knot;
        color = color.Darker(Shade);
        // The balloon is laid out upright and then leaned about its centre, so that the cord, as
        // long as the distance to the knot, ends there. For a balloon 82 to the right of the knot
        // and 370 above it, the lean is about 12.5 degrees.
        using var lean = paint.Around(center, degrees: MathF.Atan2(up.X, -up.Y) * Euler.ToDegrees);
        paint.Box(new(center.X - CordWidth / 2, center.Y, CordWidth, up.Length()), 0, Palette.Cream.Fade(.6f));
        var skin = Areas.Around(center, 2 * radius, 2 * radius * Stretch);
        // The neck goes before the skin, which covers its upper part.
        Block(paint, Areas.Around(center.X, skin.Max.Y + NeckSize / 4, NeckSize, NeckSize), NeckSize / 3, color.Darker());
        Block(paint, skin, radius, color);
        var gloss = Areas.Around(center - new Vector2(.42f, .5f) * radius, .26f * radius, .5f * radius);
        using var slant = paint.Around(gloss.Center, degrees: 30);
        paint.Box(gloss, radius, Color.White.Fade(.5f));
    }

    static void Present(Painter paint, Vector2 foot, float width, float height, Color paper, Color ribbon)
    {
        const float Radius = 10, LidHeight = 34, LidOverhang = 9, RibbonWidth = 26, LoopWidth = 46, LoopHeight = 26, LoopAngle = 28;
        var box = new Rect(foot.X - width / 2, foot.Y - height, width, height);
        var lid = new Rect(box.X - LidOverhang, box.Y, width + 2 * LidOverhang, LidHeight);
        paper = paper.Darker(Shade);
        ribbon = ribbon.Darker(Shade);
        // The bow's loops tilt in opposite directions about the middle of the lid's top edge. They
        // are painted first, so the lid covers their lower parts, and the using block ends one
        // turn before the next.
        for (int side = -1; side <= 1; side += 2)
            using (paint.Around(new(foot.X, box.Y), degrees: -side * LoopAngle))
                Block(paint, Areas.Around(foot.X + side * LoopWidth / 2, box.Y - Outline, LoopWidth, LoopHeight), LoopHeight / 2, ribbon);
        // Box before lid: the lid covers the box's top and its ribbon there, then gets a ribbon of
        // its own.
        foreach (var part in (ReadOnlySpan<Rect>)[box, lid])
        {
            Block(paint, part, Radius, paper);
            paint.Box(Areas.Around(part.Center, RibbonWidth, part.Height), 0, ribbon.Lighter(.12f), ribbon.Darker(.14f));
        }
    }

    static void Block(Painter paint, Rect area, float radius, Color color)
    {
        // The radius grows with the outline, so the ink is equally thick round the corners.
        paint.Box(area.Widen(Outline), radius + Outline, Palette.Ink);
        paint.Box(area, radius, color.Lighter(.12f), color.Darker(.14f));
    }
}
