/*
 * Paints an evening scene from back to front, so the order of the calls in Paint decides what
 * hides what. Positions are stage units, x from the middle and y downwards, which StageSet turns
 * into points; its Reach and Across tell the loops how far to go sideways. Horizon, Deck and BankX
 * tie the pieces together: the mountains end where the lake begins, and the bridge ends inside the
 * banks, which are painted after it and cover its ends. Noise, seeded by loop indices, varies
 * sizes and places.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>
/// The background of the result screen: a finished bridge at nightfall, hung with lights. An upright window shows the bridge's middle,
/// a wide one also the banks.
/// </summary>
public static class EveningGorge
{
    const float Horizon = 900, Deck = 1176, BankX = 520;

    /// <summary>
    /// The sky at the horizon and the ripples on the lake share dusk, so the water seems to mirror
    /// the sky.
    /// </summary>
    static readonly Color dusk = Color.Hex(0xD98C84), wood = Palette.Wood.Darker(.3f);

    public static void Paint(Painter paint)
    {
        const float LowestStar = 560;
        using var set = new StageSet(paint);
        set.Sky(Color.Hex(0x2E2A58), Color.Hex(0x62487F), dusk, Horizon);
        set.Stars(LowestStar);
        Moon(paint, set);
        Mountains(paint, set, height: 300, spacing: 430, Color.Hex(0x94709A));
        Mountains(paint, set, height: 190, spacing: 290, Color.Hex(0x5F5288));
        Lake(paint, set);
        Bridge(paint, set);
        Bank(paint, set, side: -1);
        Bank(paint, set, side: 1);
    }

    static void Moon(Painter paint, StageSet set)
    {
        const float X = 700, Y = 230, Radius = 62;
        // Leaves the moon out unless the whole disc fits, which takes a reach of 762.
        if (set.Reach < X + Radius) return;
        var center = set.At(X, Y);
        var crater = Palette.Mix(Palette.Horizon, Palette.Rock, .22f);
        paint.Disc(center, 1.5f * Radius, Palette.Horizon.Fade(.3f), blur: Radius);
        paint.Disc(center, Radius, Palette.Cream, Palette.Horizon);
        paint.Disc(center + new Vector2(-.3f, -.3f) * Radius, .2f * Radius, crater);
        paint.Disc(center + new Vector2(.34f, .22f) * Radius, .26f * Radius, crater);
        paint.Disc(center + new Vector2(-.26f, .46f) * Radius, .12f * Radius, crater);
    }

    /// <summary>A range that is lowest in the middle, behind the controls.</summary>
    static void Mountains(Painter paint, StageSet set, float height, float spacing, Color color)
    {
        const float LowShare = .7f, HighShare = 1.35f, FullHeightX = 900;
        // Starts one further to the left because of the half step in x: without noise, the centres
        // lie evenly about the middle, at -.5 and .5 spacings and so on.
        for (int i = -set.Across(spacing) - 1; i <= set.Across(spacing); i++)
        {
            float x = (i + .5f + .15f * Noise.At(i, (int)height)) * spacing;
            // Grows with the distance from the middle, up to 900 units: before noise, a range of
            // height 300 has peaks of 210 at x 0 and of 405 from x 900 on.
            float size = height * float.Lerp(LowShare, HighShare, MathF.Min(MathF.Abs(x) / FullHeightX, 1)) * Noise.Between(.85f, 1.1f, i);
            // The foot stays one unit below the horizon whatever the size, so the lake, painted
            // later, overlaps it and leaves no gap.
            paint.Icon("mountain", set.At(x, Horizon + 1 - size / 2), size, color);
        }
    }

    static void Lake(Painter paint, StageSet set)
    {
        const float RippleSpacing = 46, RippleHeight = 4, Margin = 14;
        paint.Box(set.Band(Horizon, set.Bottom), 0, Color.Hex(0x56789C), Color.Hex(0x1F4868));
        for (int i = -set.Across(RippleSpacing); i <= set.Across(RippleSpacing); i++)
        {
            // The index sets x and noise sets y, which spreads the ripples over the whole lake.
            // The last arguments, 4 here and 5 for the width, keep the two values independent.
            var center = set.At(i * RippleSpacing, Noise.Between(Horizon + Margin, set.Bottom, i, 4));
            paint.Box(Areas.Around(center, Noise.Between(40, 130, i, 5), RippleHeight), RippleHeight / 2, dusk.Lighter().Fade(.2f));
        }
    }

    static void Bridge(Painter paint, StageSet set)
    {
        const int HalfSpans = 4;
        const float Span = BankX / HalfSpans, Chord = Deck + 76, DeckHeight = 24, StrutHeight = 11, BulbRadius = 7;
        // Eight spans of 130 units run from one bank to the other. Joints and bulbs come after the
        // beams that meet at them, as later spans no longer touch those points.
        for (int i = -HalfSpans; i < HalfSpans; i++)
        {
            Vector2 left = set.At(i * Span, Deck), right = set.At((i + 1) * Span, Deck), below = set.At((i + .5f) * Span, Chord);
            // The lower chord links the middles of neighbouring spans, so the last span has none
            // to add.
            if (i < HalfSpans - 1) Beam(paint, below, below + new Vector2(Span, 0), StrutHeight);
            Beam(paint, left, below, StrutHeight);
            Beam(paint, below, right, StrutHeight);
            Beam(paint, left, right, DeckHeight);
            Bevel.Joint(paint, below.X, below.Y, BulbRadius);
            // Skips the left end of the bridge, and no span starts at the right end, so only the
            // seven points between the banks carry bulbs.
            if (i > -HalfSpans) Fairground.Bulb(paint, left, BulbRadius, isLit: true);
        }
    }

    static void Beam(Painter paint, Vector2 from, Vector2 to, float thickness)
    {
        const float Outline = 3, Radius = 4;
        // The beam is laid out level and then turned about its middle. For an offset of 65 across
        // and 76 down, it is about 100 long and turned by 49 degrees.
        var beam = Areas.Around((from + to) / 2, Vector2.Distance(from, to), thickness);
        using var slope = paint.Around(beam.Center, degrees: MathF.Atan2(to.Y - from.Y, to.X - from.X) * Euler.ToDegrees);
        paint.Box(beam.Widen(Outline), Radius + Outline, Palette.Ink);
        paint.Box(beam, Radius, wood.Lighter(.1f), wood.Darker(.2f));
    }

    static void Bank(Painter paint, StageSet set, int side)
    {
        const float Top = Deck - 34, GrassHeight = 50, Radius = 24, Overhang = 12, LayerHeight = 44, LayerStep = 9;
        // The grass starts at x 508, so a narrower window shows nothing of the bank.
        if (set.Reach < BankX - Overhang) return;
        Pines(paint, set, side, firstX: BankX + 150, spacing: 135, foot: Top + 10, height: 400, Color.Hex(0x3F5378));
        var rock = Palette.Rock.Darker(.5f);
        // Layers are twice as high as their step, so each covers the lower half of the one before,
        // and the last reaches past the bottom. Odd layers are set back and darker.
        for (int layer = 0; Top + (layer + 1) * LayerHeight < set.Bottom; layer++)
            Ledge(set, layer % 2 * LayerStep, Top + (layer + .8f) * LayerHeight, 2 * LayerHeight, rock.Darker(layer % 2 * .2f));
        // Painted between the two rows of pines: it hides the feet of the row behind, while the
        // later row stands on it.
        Ledge(set, -Overhang, Top, GrassHeight, Palette.GrassDark.Darker(.42f));
        Pines(paint, set, side, firstX: BankX + 380, spacing: 210, foot: Top + 22, height: 560, Color.Hex(0x30585F));
        Tent(paint, set.At(side * (BankX + 190), Top + 24), side < 0 ? Palette.Rosy : Palette.Gold.Lighter());

        void Ledge(StageSet set, float inset, float y, float height, Color color)
        {
            // The ledge runs at least 36 units past the reach, which keeps its rounded outer
            // corners out of sight.
            float width = set.Reach - BankX + 2 * Radius;
            var ledge = Areas.Around(set.At(side * (BankX + inset + width / 2), y + height / 2), width, height);
            paint.Box(ledge.Widen(3), Radius, Palette.Ink.Fade(.7f));
            paint.Box(ledge, Radius, color.Lighter(.08f), color.Darker(.15f));
        }
    }

    static void Pines(Painter paint, StageSet set, int side, float firstX, float spacing, float foot, float height, Color color)
    {
        // Goes on to the first tree at or beyond the reach, since its branches may still show. At
        // firstX 670, spacing 135 and reach 700, trees stand at 670 and 805.
        for (int i = 0; firstX + (i - 1) * spacing < set.Reach; i++)
        {
            float size = height * Noise.Between(.78f, 1.1f, i, side, (int)height);
            paint.Icon("pine", set.At(side * (firstX + i * spacing), foot - size / 2), size, color.Darker(i % 2 * .14f));
        }
    }

    /// <summary>A tent of the fair, lit from within.</summary>
    static void Tent(Painter paint, Vector2 foot, Color color)
    {
        const float Height = 230, GlowRadius = 34;
        paint.Icon("tent", foot - new Vector2(0, Height / 2), Height, color.Darker(.2f));
        paint.Disc(foot - new Vector2(0, GlowRadius * .8f), GlowRadius, Fairground.Lamplight.Fade(.85f), blur: GlowRadius);
    }
}
