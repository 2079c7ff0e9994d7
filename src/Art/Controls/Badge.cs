using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A red notification badge with a number or an exclamation mark; invisible while empty.</summary>
public sealed class Badge : Graphic
{
    static readonly TextStyle style = TextStyles.Count.At(FontSizes.Tiny) with { OutlineWidth = 2, Drop = 1 };

    [Authored] string text = "";

    public string Text { get => text; set => Set(ref text, value); }

    protected override void Paint(Painter painter)
    {
        if (text == "") return;
        float width = MathF.Max(38, Painter.Measure(text, style) + 24);
        var area = Areas.Around(painter.Area.Center, width, 38);
        painter.Box(area.Move(0, 3), 19, Palette.Ink.Fade(.4f), blur: 5);
        painter.Box(area, 19, Palette.Ink);
        painter.Box(area.Widen(-3.5f), 16, Color.White);
        painter.Box(area.Widen(-6), 14, Color.Hex(0xF58365), Tone.Danger.Face);
        painter.Write(text, area.Center, style);
    }
}
