using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A bar with a knob at the slider's value.</summary>
public sealed class SliderFace : Graphic
{
    float shown = -1;

    [Authored] public Slider? Slider { get; set; }

    protected override void OnFrame()
    {
        if (Slider == null || Slider.NormalizedValue == shown) return;
        shown = Slider.NormalizedValue;
        Repaint();
    }

    /// <summary>Paints the bar thinner than its hit area.</summary>
    protected override void Paint(Painter painter)
    {
        var bar = Areas.Around(painter.Area.Center, painter.Area.Width, 24);
        float fraction = Slider?.NormalizedValue ?? 0;
        BarGraphic.Draw(painter, bar, fraction, Tone.Water);
        Bevel.Knob(painter, bar.X + bar.Width * fraction, bar.Center.Y, 46);
    }
}
