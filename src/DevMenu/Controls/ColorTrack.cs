using Engine;
using Engine.Interface;

namespace DevMenu.Controls;

enum ColorChannel { Hue, Saturation, Value }

/// <summary>The track of a colour picker's slider: the colours that moving the slider would give.</summary>
sealed class ColorTrack : Graphic
{
    const int Bands = 64;

    [Authored] public ColorPicker picker = null!;
    [Authored] public ColorChannel channel;

    Vector2 hueAndSaturation;

    protected override void OnLateFrame() => Set(ref hueAndSaturation, new(picker.Hue.Value, picker.Saturation.Value));

    protected override void Paint(Painter painter)
    {
        for (int i = 0; i < Bands; i++)
        {
            float share = i / (Bands - 1f);
            var color = channel switch
            {
                ColorChannel.Hue => ColorPicker.FromHsv(share, 1, 1),
                ColorChannel.Saturation => ColorPicker.FromHsv(hueAndSaturation.X, share, 1),
                _ => ColorPicker.FromHsv(hueAndSaturation.X, hueAndSaturation.Y, share),
            };
            // The bands overlap, or their anti-aliased edges would show as seams.
            painter.Box(painter.Area.Part(new((float)i / Bands, 0, 1f / Bands, 1)).Widen(1, 0), 0, color);
        }
    }
}
