/*
 * Paints stage scenery, such as sky, tent wall, meadow, floor and curtains, in coordinates of the
 * design frame whatever the window's size. The constructor measures the window, puts a scale about
 * its centre on the painter and keeps the window's extents in design units. The paint methods then
 * place shapes through At and Band and repeat them over Across items to either side, so wider
 * windows show more. Later shapes cover earlier ones, so callers paint from back to front. The
 * scale stays on the painter until Dispose, so hold an instance in a using statement.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>A painter of backgrounds in the design frame's coordinates: x from its centre, y down from its top edge.</summary>
readonly ref struct StageSet
{
    const float FoldWidth = 84;

    readonly Painter paint;
    readonly Painter.TransformScope fitted;
    readonly Vector2 origin;
    /// <summary>
    /// In design units, so already divided by the scale. In a window half as high as the design
    /// frame the scale is .5, and top still lies near 0; in a taller window it is negative.
    /// </summary>
    readonly float reach, top, bottom;

    public StageSet(Painter painter)
    {
        var area = painter.Area.Widen(2);
        // Capped at 1: a tall window shows more scenery instead of larger shapes, while a low one
        // shrinks everything to fit the design height.
        float scale = MathF.Min(1, painter.Area.Height / DesignFrame.Height), half = area.Height / 2 / scale;
        paint = painter;
        origin = area.Center - new Vector2(0, DesignFrame.Height / 2);
        reach = area.Width / 2 / scale;
        top = DesignFrame.Height / 2 - half;
        bottom = DesignFrame.Height / 2 + half;
        fitted = painter.Around(area.Center, scale);
    }

    public void Dispose() => fitted.Dispose();

    /// <summary>The distance from the centre to the window's left and right edges.</summary>
    public float Reach => reach;

    /// <summary>The y of the window's lower edge.</summary>
    public float Bottom => bottom;

    public Vector2 At(float x, float y) => origin + new Vector2(x, y);

    public Rect Band(float from, float to) => new(At(-reach, from), new(2 * reach, to - from));

    /// <summary>The number of items of a width that cover each side.</summary>
    public int Across(float width) => (int)(reach / width) + 1;

    public void Sky(Color high, Color middle, Color low, float horizon)
    {
        // The colours meet at 55% of the horizon, 330 for a horizon of 600. The extra unit lets
        // the bands overlap and hides the seam.
        paint.Box(Band(top, horizon * .55f + 1), 0, high, middle);
        paint.Box(Band(horizon * .55f, horizon + 1), 0, middle, low);
    }

    /// <summary>The wall of a tent.</summary>
    public void Stripes(Color dark, Color light)
    {
        paint.Box(Band(top, 1050), 0, dark, light);
        // Across counts one side: a reach of 960 gives 960 / 160 + 1 = 7, so 15 stripes, the
        // middle one centred on x 0.
        for (int i = -Across(160); i <= Across(160); i++)
            paint.Box(new(At(i * 160 - 40, top), new(80, 1050 - top)), 0, Palette.Cream.Fade(.035f), Palette.Cream.Fade(.11f));
    }

    public void Glow(float x, float y, float radius, float strength) =>
        paint.Disc(At(x, y), radius * .8f, Fairground.Lamplight.Fade(strength), blur: radius * .5f);

    public void Stars(float lowest)
    {
        const float Spacing = 21;
        for (int i = -Across(Spacing); i <= Across(Spacing); i++)
        {
            var position = At(i * Spacing, Noise.Between(-140, lowest, i, 2));
            // The remainder is 0 for negative multiples too, so every fifth star sparkles on both
            // sides.
            if (i % 5 == 0) paint.Icon("sparkle", position, Noise.Between(16, 28, i, 3), Fairground.Lamplight.Fade(.8f));
            else paint.Disc(position, Noise.Between(1.2f, 2.6f, i, 3), Palette.Cream.Fade(.6f));
        }
    }

    /// <summary>The rest of the fair, far away.</summary>
    public void Tents(float ground, Color color, Color haze)
    {
        for (int row = 0; row < 2; row++)
            for (int i = -Across(230); i <= Across(230); i++)
            {
                // Row 0 is the far one: painted first, 50 taller and mixed with haze. The near row
                // is shifted by half the spacing of 250, into the gaps.
                float height = Noise.Between(150, 200, i, row) + (1 - row) * 50;
                paint.Icon("tent", At(i * 250 + row * 125 + 10, ground - height / 2), height,
                    row == 0 ? Palette.Mix(color, haze, .42f) : color);
            }
    }

    /// <summary>Strings of flags and lights from the middle to both edges of the window.</summary>
    public void Garland(float middle, float sides, float sag)
    {
        ReadOnlySpan<Color> flags = [Palette.Coat, Palette.Gold, Palette.Water, Palette.Cream];
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < Across(34); i++)
            {
                // Multiplying by side makes the vector point right on both halves, so the angle
                // stays within 90 degrees and no pennant hangs upside down.
                Vector2 from = At(side * i * 34, Height(i)), to = At(side * (i + 1) * 34, Height(i + 1)), delta = (to - from) * side;
                var center = (from + to) / 2;
                // Ends with each pass of the loop, so the slopes don't add up.
                using var slope = paint.Around(center, degrees: MathF.Atan2(delta.Y, delta.X) * Euler.ToDegrees);
                paint.Box(Areas.Around(center, delta.Length() + 3, 4), 2, Palette.Ink);
                if (i % 2 == 0) paint.Icon("pennant", center + new Vector2(0, 21), 48, flags[i / 2 % flags.Length]);
                else Fairground.Bulb(paint, center + new Vector2(0, 9), 6, isLit: true);
            }

        // Reaches the height at the sides after 16 pieces and keeps it; the sag is 0 at multiples
        // of 16 and largest halfway. With 100, 60 and 40, piece 8 hangs at 80 + 40 = 120.
        float Height(int i) => float.Lerp(middle, sides, MathF.Min(i / 16f, 1)) + sag * MathF.Abs(MathF.Sin(i * MathF.PI / 16));
    }

    /// <summary>A meadow with a path across it.</summary>
    public void Grass(float from, float to)
    {
        const float FarHeight = 52, NearHeight = 22, Spacing = 44, TuftWidth = 62, TuftHeight = 34;
        var far = Palette.Mix(Palette.GrassLight, Palette.Grass, .25f);
        paint.Box(Band(from, from + FarHeight), 0, Palette.Mix(Palette.GrassLight, Palette.Horizon, .2f), far);
        paint.Box(Band(from + FarHeight - 1, to), 0, Palette.Sand, Palette.Mix(Palette.Sand, Palette.RockLight, .5f));
        paint.Box(Band(to - NearHeight, to), 0, Palette.Grass);
        for (int i = -Across(Spacing); i <= Across(Spacing); i++)
        {
            var tuft = Areas.Around(At(i * Spacing + 8 * Noise.At(i), from + FarHeight - 3 * Noise.At(i, 1)), TuftWidth, TuftHeight);
            paint.Box(tuft, TuftHeight / 2, far);
            paint.Box(tuft.Move(Spacing / 2, to - from - FarHeight - NearHeight), TuftHeight / 2, Palette.Grass);
        }
    }

    /// <summary>Presents with balloons on the floor, left and right of the booth, where a window is wide enough to show them.</summary>
    public void Wings(float floor)
    {
        const float NearestX = 660, FarthestX = 860, Share = .66f, Inset = 70, MinRoom = 180;
        float x = Math.Clamp(reach * Share, NearestX, FarthestX);
        // Below a reach of 840, the least x of 660 plus 180, nothing is painted.
        if (reach < x + MinRoom) return;
        PartyPile.Paint(paint, At(-x, floor + Inset), side: -1);
        PartyPile.Paint(paint, At(x, floor + Inset), side: 1);
    }

    /// <summary>A floor that comes towards the player, and into the dark.</summary>
    public void Boards(float from)
    {
        paint.Box(Band(from - 26, from), 0, Palette.Ink.Fade(0), Palette.Ink.Fade(.3f));
        float y = from, height = 30;
        // y moves on by the row just painted before the height grows: 30, 37.2, 46.1 and so on,
        // which gives the perspective.
        for (int row = 0; y < bottom; row++, y += height, height *= 1.24f)
        {
            var wood = Palette.Mix(Palette.Wood, Palette.Night, MathF.Min(.14f + (y - from) / 620, .68f));
            paint.Box(Band(y, y + height + 1), 0, wood.Lighter(.07f), wood);
            paint.Box(Band(y - 1.5f, y + 2), 0, Palette.Ink.Fade(row == 0 ? 1 : .4f));
            float length = 260 + row * 46;
            for (int i = -Across(length); i <= Across(length); i++)
                paint.Box(new(At((i + row % 2 * .5f + .2f) * length, y), new(3, height)), 0, Palette.Ink.Fade(.3f));
        }
    }

    public void Curtains(float hem)
    {
        // inner is half the opening: 210 from a reach of 480 up, and no less than 150 in narrow
        // windows.
        float height = hem - top, inner = MathF.Max(150, MathF.Min(reach, 480) - 270);
        paint.Icon("curtain", new(At(-inner - 300, hem - height), new(300, height)), new(0, 0, 1, 1), Color.White);
        // The negative width mirrors the texture.
        paint.Icon("curtain", new(At(inner, hem - height), new(300, height)), new(1, 0, -1, 1), Color.White);
        // In front, so that the curtains' cords run behind them.
        for (float x = inner + 280; x < reach; x += FoldWidth)
        {
            Fold(-x - FoldWidth / 2, hem, height);
            Fold(x + FoldWidth / 2, hem, height);
        }
    }

    /// <summary>One fold of the straight cloth that hangs beside the curtains in a wide window.</summary>
    void Fold(float x, float hem, float height)
    {
        const float HemRadius = 30, Outline = 3;
        // Its lower edge ends 15 above the hem and its upper one 45 above the window's top, which
        // hides the rounded upper corners.
        var cloth = Areas.Around(At(x, hem - height / 2 - HemRadius), FoldWidth, height + HemRadius);
        paint.Box(cloth.Widen(Outline), HemRadius, Color.Hex(0x4F1F2E), Palette.Ink);
        paint.Box(cloth, HemRadius, Color.Hex(0x7A2A33), Color.Hex(0x932F34));
        paint.Box(cloth.Cut(FoldWidth * .34f, 0, FoldWidth * .34f, HemRadius), HemRadius, Color.Hex(0xC4453B).Fade(.6f),
            blur: FoldWidth * .2f);
    }

    /// <summary>The scalloped edge of a tent's roof, behind the currency counter.</summary>
    public void Valance(Color color)
    {
        const float width = 80;
        float from = top - width, hem = 86 + top / 2;
        paint.Box(Band(top, hem + 6), 0, Palette.Ink.Fade(.4f), blur: 18);
        // All outlines come first; in one loop an outline would cover the edge of the neighbour
        // painted before.
        for (int i = -Across(width); i <= Across(width); i++)
            paint.Box(new Rect(At((i - .5f) * width, from), new(width, hem - from)).Widen(4.5f), 44, Palette.Ink);
        for (int i = -Across(width); i <= Across(width); i++)
        {
            var cloth = i % 2 == 0 ? Palette.Cream : color;
            paint.Box(new(At((i - .5f) * width, from), new(width, hem - from)), 40, Palette.Mix(cloth, Palette.WoodDark, .5f), cloth);
        }
    }
}
