using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A red notification badge with a number or an exclamation mark; invisible while empty.</summary>
public sealed class Badge : Graphic
{
    [Authored] string text = "";

    public string Text { get => text; set => Set(ref text, value); }

    protected override void Paint(Painter painter)
    {
        if (text == "") return;
        float width = MathF.Max(38, Painter.Measure(text, TextStyles.Count.At(24)) + 22);
        var area = Areas.Around(painter.Area.Center, width, 38);
        painter.Box(area.Move(0, 3), 19, Palette.Ink.Fade(.4f), blur: 5);
        painter.Box(area, 19, Palette.Ink);
        painter.Box(area.Widen(-3.5f), 16, Color.White);
        painter.Box(area.Widen(-6), 14, Color.Hex(0xF58365), Tone.Danger.Face);
        painter.Write(text, area.Center, TextStyles.Count.At(23) with { OutlineWidth = 2, Drop = 1 });
    }
}

/// <summary>A slanted ribbon for offers: "BEST!", "NEW".</summary>
public sealed class Ribbon : Graphic
{
    [Authored] string text = "";
    [Authored] Tone tone = Tone.Danger;

    public string Text { get => text; set => Set(ref text, value); }

    public Tone Tone { get => tone; set => Set(ref tone, value); }

    protected override void Paint(Painter painter)
    {
        var center = painter.Area.Center;
        using var slant = painter.Around(center, degrees: -8);
        float width = Painter.Measure(text, TextStyles.Count.At(26)) + 34;
        Bevel.Draw(painter, Areas.Around(center, width, 44), 12, tone, lip: 5);
        painter.Write(text, new(center.X, center.Y - 2), TextStyles.Count.At(26));
    }
}
