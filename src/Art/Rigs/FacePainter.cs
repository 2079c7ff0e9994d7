/*
 * Turns an expression into ovals and thick curves inside one square cell of a shared canvas.
 * DrawEyes and DrawMouth pick the shapes, and the helpers scale face units to pixels through At
 * and Length. Shapes are painted over one another, so the order of calls decides what stays
 * visible. Nothing clips to the cell: a shape that reached beyond 100 units would spill into the
 * neighbouring face.
 */
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>Draws one face into its atlas cell. Coordinates run from -100 to 100, y down.</summary>
readonly struct FacePainter(SKCanvas canvas, float left, float top, float cell)
{
    public void DrawEyes(Eyes eyes)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            // Offsets multiplied by side are mirrored, so x - side * n lies towards the nose and x
            // + side * n towards the temple. Plain offsets shift both eyes the same way.
            float x = side * 45;
            // Must come before the eye: Glaze erases what it covers, and the whites of Worried and
            // Scared and the tear of Sad overlap this spot.
            if (eyes != Eyes.Sly) Glaze(side * 74, 44, 17, 11, Palette.Coat.WithAlpha(.38f));
            switch (eyes)
            {
                case Eyes.Calm:
                    Pupil(x, 0, 19, 27);
                    Stroke(7, (x - side * 14, -46), (x + side * 2, -54), (x + side * 17, -47));
                    break;
                case Eyes.Joy:
                    Stroke(12, (x - 24, 10), (x, -34), (x + 24, 10));
                    break;
                case Eyes.Worried:
                    White(x, 8, 29, 33);
                    // The shift of 5 is not mirrored, so both pupils look to the same side.
                    Pupil(x + 5, 14, 14, 17);
                    Stroke(11, (x - side * 22, -50), (x + side * 2, -46), (x + side * 27, -28));
                    break;
                case Eyes.Scared:
                    White(x, 6, 33, 39);
                    Oval(x, 8, 9, 11, Palette.Ink);
                    Stroke(11, (x - side * 20, -58), (x, -56), (x + side * 26, -40));
                    break;
                case Eyes.Firm:
                    Pupil(x, 4, 19, 25);
                    Stroke(12, (x - side * 24, -24), (x, -34), (x + side * 26, -46));
                    break;
                case Eyes.Sly:
                    White(x, 0, 30, 30);
                    Pupil(x + 8, 4, 13, 17);
                    // The lid replaces the upper part of white and pupil, so it must follow them;
                    // the stroke then draws its edge.
                    Glaze(x, -17, 36, 19, Palette.Ink.WithAlpha(.45f));
                    Stroke(11, (x - 32, -6), (x, -8), (x + 32, -6));
                    break;
                case Eyes.Sad:
                    Pupil(x, 4, 19, 25);
                    Stroke(10, (x - side * 22, -52), (x, -46), (x + side * 24, -32));
                    // Only the eye on the image's right gets a tear.
                    if (side > 0) Oval(x + 10, 46, 9, 13, Palette.Lighter(Palette.Sky, .3f));
                    break;
                case Eyes.Shut:
                    Stroke(10, (x - 24, 0), (x, 18), (x + 24, 0));
                    break;
            }
        }
    }

    public void DrawMouth(Mouth mouth)
    {
        switch (mouth)
        {
            case Mouth.Smile:
                Stroke(15, (-42, -14), (0, 34), (42, -14));
                break;
            case Mouth.Laugh:
                Bowl(0, -26, 60, 66);
                break;
            case Mouth.Wavy:
                // The two halves meet at (0, 2) with pull points opposite each other around it, so
                // the wave has no kink.
                Stroke(17, (-58, 14), (-30, -34), (0, 2));
                Stroke(17, (0, 2), (30, 38), (58, -10));
                break;
            case Mouth.Scream:
                Oval(0, 4, 44, 58, Palette.Ink);
                Oval(0, 30, 28, 22, Palette.Coat);
                break;
            case Mouth.Line:
                Stroke(15, (-36, 4), (0, -4), (36, 4));
                break;
            case Mouth.Smirk:
                Stroke(15, (-50, 2), (6, 30), (54, -26));
                // Drawn after the lip, or the ink would cover its top.
                Tooth(16, 8);
                break;
            case Mouth.Frown:
                Stroke(15, (-40, 22), (0, -26), (40, 22));
                break;
            case Mouth.Small:
                Oval(0, 4, 20, 22, Palette.Ink);
                break;
        }
    }

    /// <summary>
    /// The origin is the cell's centre: with a cell of 256, x = 45 lands 128 + 57.6 pixels from its
    /// left edge.
    /// </summary>
    SKPoint At(float x, float y) => new(left + cell / 2 + x * cell / 200, top + cell / 2 + y * cell / 200);

    float Length(float units) => units * cell / 200;

    static SKPaint Filled(Color color)
    {
        // ToBytes holds red in the lowest byte and alpha in the highest. The caller disposes the
        // paint.
        uint bytes = color.ToBytes();
        return new() { Color = new((byte)bytes, (byte)(bytes >> 8), (byte)(bytes >> 16), (byte)(bytes >> 24)), IsAntialias = true };
    }

    void Oval(float x, float y, float rx, float ry, Color color)
    {
        using var paint = Filled(color);
        canvas.DrawOval(At(x, y), new(Length(rx), Length(ry)), paint);
    }

    /// <summary>A dark eye with two highlights.</summary>
    void Pupil(float x, float y, float rx, float ry)
    {
        Oval(x, y, rx, ry, Palette.Ink);
        // The highlights scale with the pupil but are not mirrored, so both eyes seem lit from the
        // same side.
        Oval(x - rx * .30f, y - ry * .38f, rx * .36f, ry * .30f, Color.White);
        Oval(x + rx * .32f, y + ry * .42f, rx * .18f, ry * .14f, Palette.Cream);
    }

    /// <summary>A translucent tint that replaces the pixels, so that any skin colour shows through.</summary>
    void Glaze(float x, float y, float rx, float ry, Color color)
    {
        using var paint = Filled(color);
        paint.BlendMode = SKBlendMode.Src;
        canvas.DrawOval(At(x, y), new(Length(rx), Length(ry)), paint);
    }

    void White(float x, float y, float rx, float ry)
    {
        // The larger ink oval leaves a rim 5 units wide around the white.
        Oval(x, y, rx + 5, ry + 5, Palette.Ink);
        Oval(x, y, rx, ry, Color.White);
    }

    /// <summary>A quadratic Bezier stroke with round caps.</summary>
    void Stroke(float width, (float X, float Y) a, (float X, float Y) pull, (float X, float Y) b)
    {
        using var paint = Filled(Palette.Ink);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Length(width);
        paint.StrokeCap = SKStrokeCap.Round;
        using var way = new SKPathBuilder();
        way.MoveTo(At(a.X, a.Y));
        // The curve gets only halfway to the pull point: Smile has its ends at -14 and its pull at
        // 34, so its middle lies at 10.
        way.QuadTo(At(pull.X, pull.Y), At(b.X, b.Y));
        using var path = way.Detach();
        canvas.DrawPath(path, paint);
    }

    /// <summary>An open mouth: flat above, round below, with teeth and tongue.</summary>
    void Bowl(float x, float y, float rx, float height)
    {
        using var ink = Filled(Palette.Ink);
        var middle = At(x, y);
        // The arc is a half circle, so its depth comes from rx; height only places and sizes the
        // tongue. The extra 2 units match the lip, whose ends stop 4 short but have caps of radius
        // 6.
        float radius = Length(rx + 2);
        // Angles run clockwise from the right, so 0 to 180 is the lower half.
        canvas.DrawArc(new(middle.X - radius, middle.Y - radius, middle.X + radius, middle.Y + radius), 0, 180, true, ink);
        Stroke(12, (x - rx + 4, y), (x, y - 6), (x + rx - 4, y));
        Oval(x, y + height * .60f, rx * .50f, height * .22f, Palette.Coat);
        using var white = Filled(Color.White);
        // Starting .66 rx to the left with a width of 1.32 rx centres the teeth.
        var corner = At(x - rx * .66f, y + 2);
        canvas.DrawRoundRect(corner.X, corner.Y, Length(rx * 1.32f), Length(13), Length(4), Length(4), white);
    }

    void Tooth(float x, float y)
    {
        using var white = Filled(Color.White);
        using var way = new SKPathBuilder();
        // The top edge rises to the right, as the smirk does; the tip points down.
        way.MoveTo(At(x - 11, y + 4));
        way.LineTo(At(x + 2, y + 26));
        way.LineTo(At(x + 13, y));
        way.Close();
        using var path = way.Detach();
        canvas.DrawPath(path, white);
    }
}
