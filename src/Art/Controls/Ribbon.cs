/*
 * Draws a tilted label around the centre of its area, with a width that follows the measured text
 * and not the area.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A slanted ribbon for offers: "BEST!", "NEW".</summary>
public sealed class Ribbon : Graphic
{
    static readonly TextStyle style = TextStyles.Count.At(FontSizes.Small);

    [Authored] string text = "";
    [Authored] Tone tone = Tone.Danger;

    public string Text { get => text; set => Set(ref text, value); }

    public Tone Tone { get => tone; set => Set(ref tone, value); }

    protected override void Paint(Painter painter)
    {
        var center = painter.Area.Center;
        // The slant lasts until the method returns, so bevel and text turn together.
        using var slant = painter.Around(center, degrees: -8);
        float width = Painter.Measure(text, style) + 34;
        Bevel.Draw(painter, Areas.Around(center, width, 44), 12, tone, lip: 5);
        painter.Write(text, new(center.X, center.Y - 2), style);
    }
}
