using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A speech bubble or tooltip. The text is a separate label.</summary>
public sealed class Bubble : Graphic
{
    [Authored] float tail = .5f;
    [Authored] bool isDark;

    /// <summary>The tail's position, as a fraction of the width.</summary>
    public float Tail { get => tail; set => Set(ref tail, value); }

    /// <summary>Whether it has the dark tooltip style instead of the speech style.</summary>
    public bool IsDark { get => isDark; set => Set(ref isDark, value); }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        var (radius, top, bottom) = isDark ? (16f, Color.Hex(0x54437C), Palette.Night) : (26f, Color.White, Palette.Cream);
        var tip = new Vector2(area.X + area.Width * tail, area.Y + area.Height);
        painter.Box(area.Move(0, 6), radius, Palette.Ink.Fade(.4f), blur: 9);
        using (painter.Around(tip, degrees: 45)) painter.Box(Areas.Around(tip, 34, 34), 7, Palette.Ink);
        painter.Box(area.Widen(4), radius + 4, Palette.Ink);
        using (painter.Around(tip, degrees: 45)) painter.Box(Areas.Around(tip, 26, 26), 4, bottom);
        painter.Box(area, radius, top, bottom);
    }
}
