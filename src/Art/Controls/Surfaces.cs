using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The background styles. Each fills the painter's area.</summary>
public static class Surfaces
{
    static readonly Color sheetLow = Color.Hex(0xFAE6C3), sheetLip = Color.Hex(0xD9B98C);

    /// <summary>A calm cream sheet.</summary>
    public static void Sheet(Painter paint) => Sheet(paint, paint.Area, 26);

    public static void Sheet(Painter paint, Rect area, float radius)
    {
        paint.Box(area.Move(0, 6), radius + 3, Palette.Ink.Fade(.35f), blur: 10);
        paint.Box(area.Widen(4), radius + 4, Palette.Ink);
        paint.Box(area, radius, sheetLip);
        paint.Box(area.Cut(bottom: 7), radius, Palette.Cream, sheetLow);
    }

    /// <summary>A groove pressed into a sheet, for rows and offers.</summary>
    public static void Well(Painter paint)
    {
        var area = paint.Area;
        float radius = MathF.Min(24, area.Height * .24f);
        paint.Box(area.Move(0, 2.5f), radius, Color.White.Fade(.8f));
        paint.Box(area, radius, Color.Hex(0xD3B185));
        paint.Box(area.Cut(top: 3), radius, Color.Hex(0xEFD5AA), Color.Hex(0xF4DFB9));
    }

    /// <summary>Planks with grain, held by joints.</summary>
    public static void Wood(Painter paint) => Wood(paint, paint.Area, 34, joints: true);

    /// <summary>The same without joints, for trays that leave the screen.</summary>
    public static void Tray(Painter paint) => Wood(paint, paint.Area, 34, joints: false);

    public static void Wood(Painter paint, Rect area, float radius, bool joints)
    {
        paint.Box(area.Move(0, 12), radius + 4, Palette.Ink.Fade(.45f), blur: 18);
        paint.Box(area.Widen(5), radius + 5, Palette.Ink);
        paint.Box(area, radius, Tone.Wood.Lip);
        var face = area.Cut(bottom: 9);
        paint.Box(face, radius, Tone.Wood.Light.Lighter(.4f), Tone.Wood.Face);
        paint.Box(face.Cut(2.5f, 3.5f, 2.5f, 1), radius - 2.5f, Tone.Wood.Light, Tone.Wood.Face);

        // Grain: long thin streaks, placed by the row's number so that they never flicker.
        int rows = (int)(face.Height / 17);
        for (int row = 1; row < rows; row++)
        {
            float start = row * .37f % .5f, length = .25f + row * .53f % .3f, y = face.Y + row * 17;
            float inset = MathF.Max(14, radius - MathF.Min(y - face.Y, face.Y + face.Height - y));
            float span = face.Width - 2 * inset;
            paint.Box(new(face.X + inset + span * start, y, span * length, 3), 1.5f, Palette.WoodDark.Fade(.4f));
        }
        if (!joints) return;
        for (int i = 0; i < 4; i++)
            Bevel.Joint(paint, i % 2 == 0 ? area.X + 21 : area.X + area.Width - 21, i < 2 ? face.Y + 21 : face.Y + face.Height - 21);
    }

    /// <summary>A wooden frame around a cream sheet.</summary>
    public static void Window(Painter paint)
    {
        Wood(paint, paint.Area, 44, joints: true);
        var sheet = paint.Area.Cut(24, 42, 24, 34);
        paint.Box(sheet.Widen(4), 30, Palette.Ink);
        paint.Box(sheet, 26, sheetLip, Palette.Cream);
        paint.Box(sheet.Cut(top: 6), 26, Palette.Cream, sheetLow);
    }

    /// <summary>A dark trough for bars, sliders and switches.</summary>
    public static void Groove(Painter paint) => Groove(paint, paint.Area);

    public static void Groove(Painter paint, Rect area)
    {
        float radius = area.Height / 2;
        paint.Box(area.Widen(3.5f).Move(0, 2), radius + 3.5f, Color.White.Fade(.3f));
        paint.Box(area.Widen(3.5f), radius + 3.5f, Palette.Ink);
        paint.Box(area, radius, Color.Hex(0x4A3A4E), Color.Hex(0x65536A));
    }

    /// <summary>The dark background of a currency counter.</summary>
    public static void CounterBack(Painter paint)
    {
        var area = paint.Area;
        paint.Box(area.Move(0, 4), 22, Palette.Ink.Fade(.35f), blur: 7);
        paint.Box(area.Widen(3), 25, Palette.Ink);
        paint.Box(area, 22, Color.Hex(0x4A3A5C), Color.Hex(0x65527C));
    }

    /// <summary>A light field to type or choose in.</summary>
    public static void Field(Painter paint)
    {
        paint.Box(paint.Area.Widen(3.5f), 15, Palette.Ink);
        paint.Box(paint.Area, 12, Color.Hex(0xF3DDB6), Palette.Cream);
    }

    /// <summary>Dims and cools the game so that a window stands out.</summary>
    public static void Dim(Painter paint) => paint.Box(paint.Area.Widen(2), 0, Palette.Night.Fade(.62f), Palette.Ink.Fade(.62f));

    /// <summary>Darkens the sky behind a top bar.</summary>
    public static void TopShade(Painter paint) => paint.Box(paint.Area.Widen(2), 0, Palette.Night.Fade(.4f), Palette.Night.Fade(0));
}
