using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The bevelled body shared by all solid controls: a toy block with a dark outline, a lip and a lit top.</summary>
public static class Bevel
{
    public const float Edge = 4.5f;

    /// <summary>Width of the light rim around a highlighted block.</summary>
    const float Halo = 3.5f;

    /// <summary>How far the face of a pressed block sinks, as a fraction of its lip.</summary>
    public const float Sink = .75f;

    /// <param name="paint">The painter.</param>
    /// <param name="area">The rectangle, excluding the outline.</param>
    /// <param name="radius">The corner radius.</param>
    /// <param name="tone">The colours.</param>
    /// <param name="press">0 released to 1 held down.</param>
    /// <param name="lip">Thickness below the face.</param>
    /// <param name="highlight">0 plain to 1 lit up under the mouse.</param>
    /// <returns>The face, on which the control puts its text or icon.</returns>
    public static Rect Draw(Painter paint, Rect area, float radius, Tone tone, float press = 0, float lip = 9, float highlight = 0)
    {
        float sunk = press * lip * Sink;
        paint.Box(area.Move(0, 8), radius + 3, Palette.Ink.Fade(.42f * (1 - .5f * press)), blur: 11);
        if (highlight > 0)
            paint.Box(area.Widen(Edge + Halo).Cut(top: sunk), radius + Edge + Halo, Palette.Cream.Fade(.85f * highlight));
        paint.Box(area.Widen(Edge).Cut(top: sunk), radius + Edge, Palette.Ink);
        paint.Box(area.Cut(top: sunk), radius, tone.Lip);

        var face = area.Cut(bottom: lip).Move(0, sunk);
        paint.Box(face, radius, tone.Light.Lighter(.55f), tone.Face);                                    // lit rim
        paint.Box(face.Cut(2.5f, 3.5f, 2.5f, 1), radius - 2.5f, tone.Light, tone.Face);
        if (highlight > 0) paint.Box(face, radius, Color.White.Fade(.2f * highlight));
        float gloss = MathF.Min(face.Height * .42f, 34);
        paint.Box(new(face.X + 7, face.Y + 6, face.Width - 14, gloss), radius - 7, Color.White.Fade(.3f), Color.White.Fade(.06f));
        return face;
    }

    /// <summary>A steel joint, the same as on the bridges; it holds signs and frames.</summary>
    public static void Joint(Painter paint, float x, float y, float radius = 9)
    {
        paint.Disc(new(x, y + 1), radius + .5f, Palette.Ink);
        paint.Disc(new(x, y), radius - 2.5f, Color.Hex(0x7C84A4), Color.Hex(0x4A5068));
        paint.Disc(new(x, y - .5f), radius * .4f, Color.White, Color.Hex(0xE9DFD0));
    }

    /// <summary>The ribbed knob of switches and sliders.</summary>
    public static void Knob(Painter paint, float x, float y, float size)
    {
        Draw(paint, Areas.Around(x, y, size, size), size / 2, Tone.Cream, lip: 6);
        for (int i = -1; i <= 1; i++) paint.Box(Areas.Around(x + i * 7, y - 3, 3, size * .26f), 1.5f, Color.Hex(0xC99B73));
    }
}
