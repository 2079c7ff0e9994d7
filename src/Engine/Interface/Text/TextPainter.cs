/*
 * Turns laid-out text into quads for the painter. Write has FindLayers refill the layer list from
 * the style, back to front, then walks layers, lines and items, and Place adds a quad or icon for
 * each. Finishing a layer for the whole text first keeps one letter's outline from covering its
 * neighbour's fill. Layout positions are in em and get multiplied by the style's size here.
 */
namespace Engine.Interface;

/// <summary>Draws text in layers: soft shadow, outline, fill. Each layer is drawn for the whole text before the next.</summary>
sealed class TextPainter(Painter painter)
{
    const float CapHeight = TextStyle.CapHeight;

    readonly record struct Layer(float Growth, float Blur, Vector2 Shift, Color Top, Color Bottom, bool IsFace);

    readonly List<Layer> layers = [];

    public void Write(TextLayout layout, Vector2 at, TextStyle style, Align align)
    {
        FindLayers(style);
        foreach (var layer in layers)
        {
            // The given y is the middle of the first line's capitals, and y points down, so the
            // baseline lies half a cap height below.
            float baseline = at.Y + CapHeight / 2 * style.Size;
            foreach (var line in layout.Lines)
            {
                // An align value of 0 starts the line at the given x, 1 centres it and 2 ends it
                // there: 4 em at size 20 shift left by 0, 40 or 80.
                var start = new Vector2(at.X - line.Width * style.Size * (int)align / 2, baseline) + layer.Shift;
                foreach (var item in line.Items) Place(item, line.Width, start, style, layer);
                baseline += style.Size * style.LineHeight;
            }
        }
    }

    void FindLayers(TextStyle style)
    {
        // Converts the outline width to em, as layers grow in em: 3 at size 30 is .1.
        float edge = style.OutlineWidth / style.Size;
        var shadow = style.OutlineColor.Fade(style.Shadow);
        layers.Clear();
        if (style.Shadow > 0) layers.Add(new(edge, .07f, new(0, style.Size * .09f), shadow, shadow, false));
        if (style.Drop > 0) layers.Add(new(edge, 0, new(0, style.Drop), style.OutlineColor, style.OutlineColor, false));
        if (style.OutlineWidth > 0) layers.Add(new(edge, 0, default, style.OutlineColor, style.OutlineColor, false));
        layers.Add(new(0, 0, default, style.Top, style.Bottom, true));
    }

    void Place(in PlacedGlyph item, float lineWidth, Vector2 start, TextStyle style, in Layer layer)
    {
        float size = style.Size * item.Scale;
        if (item.Icon != null)
        {
            // X already includes the run's scale, so it is multiplied by the style's size alone;
            // only the icon's own extent uses the scaled size.
            var center = start + new Vector2(item.X * style.Size + TextLayout.IconSize / 2 * size, -CapHeight / 2 * style.Size);
            if (layer.IsFace) painter.Icon(item.Icon, center, size * TextLayout.IconSize, Color.White.WithAlpha(style.Top.A));
            return;
        }
        if (item.Glyph is not { Shape.IsBlank: false } glyph) return;

        var region = GlyphAtlas.Find(glyph);
        var area = new Rect(start + new Vector2(item.X * style.Size, 0) + region.Area.Min * size, region.Area.Size * size);
        var (top, bottom) = layer.IsFace ? FaceColors(region.Area, item.Tint, layer) : (layer.Top, layer.Bottom);
        var bend = style.Arch == 0 ? Matrix3x2.Identity : Bend(item.X + (glyph.Left + glyph.Right) / 2, lineWidth, start, style);
        // Growth counts in the glyph's own em, so dividing by the scale keeps the outline equally
        // wide: .1 at scale 2 becomes .05 of an em twice as large.
        var shape = new Vector4(layer.Growth / item.Scale, layer.Blur, layer.IsFace ? 0 : 1, 0);
        painter.Add(QuadKind.Glyph, area, region.Uv, shape, top, bottom, null, bend);
    }

    /// <summary>The gradient runs from the cap height to the baseline, whatever the glyph's own height.</summary>
    static (Color Top, Color Bottom) FaceColors(Rect area, Color? tint, in Layer layer)
    {
        if (tint is { } color) return (color.Fade(layer.Top.A), color.Fade(layer.Top.A));
        return (At(layer, area.Y), At(layer, area.Y + area.Height));

        // A y of -CapHeight gives 0 and the baseline gives 1; a quad can reach past both, since
        // its area includes the field's margin.
        static Color At(in Layer layer, float y) => Color.Lerp(layer.Top, layer.Bottom, (y + CapHeight) / CapHeight);
    }

    /// <summary>The transform that positions and rotates a glyph along an arched line.</summary>
    static Matrix3x2 Bend(float centerX, float lineWidth, Vector2 start, TextStyle style)
    {
        float side = centerX / lineWidth * 2 - 1;
        var foot = start + new Vector2(centerX * style.Size, 0);
        // The angle is the slope of the parabola by which the glyph is then lowered. With an arch
        // of .2 on a 4 em line, the right end has side 1, turns by atan(.2), about 11 degrees, and
        // drops .2 em. Rotation comes first, while the foot is still on the straight baseline.
        return Matrix3x2.CreateRotation(MathF.Atan(4 * style.Arch * side / lineWidth), foot)
            * Matrix3x2.CreateTranslation(0, style.Arch * side * side * style.Size);
    }
}
