using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A speech bubble or tooltip. The text is a separate label.</summary>
public sealed class Bubble : Graphic
{
    [Authored] float tail = .5f;
    [Authored] bool tailIsAbove, isDark;

    /// <summary>The tail's position, as a fraction of the width.</summary>
    public float Tail { get => tail; set => Set(ref tail, value); }

    public bool TailIsAbove { get => tailIsAbove; set => Set(ref tailIsAbove, value); }

    /// <summary>Whether it has the dark tooltip style instead of the speech style.</summary>
    public bool IsDark { get => isDark; set => Set(ref isDark, value); }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        var (radius, top, bottom) = isDark ? (16f, Color.Hex(0x54437C), Palette.Night) : (26f, Color.White, Palette.Cream);
        var tip = new Vector2(area.X + area.Width * tail, tailIsAbove ? area.Y : area.Y + area.Height);
        painter.Box(area.Move(0, 6), radius, Palette.Ink.Fade(.4f), blur: 9);
        using (painter.Around(tip, degrees: 45)) painter.Box(Areas.Around(tip, 34, 34), 7, Palette.Ink);
        painter.Box(area.Widen(4), radius + 4, Palette.Ink);
        using (painter.Around(tip, degrees: 45)) painter.Box(Areas.Around(tip, 26, 26), 4, tailIsAbove ? top : bottom);
        painter.Box(area, radius, top, bottom);
    }
}

/// <summary>A page indicator.</summary>
public sealed class PageDots : Graphic
{
    [Authored] int count, current;

    public int Count { get => count; set => Set(ref count, value); }

    public int Current { get => current; set => Set(ref current, value); }

    protected override void Paint(Painter painter)
    {
        var center = painter.Area.Center;
        for (int i = 0; i < count; i++)
        {
            var area = Areas.Around(center.X + (i - (count - 1) / 2f) * 30, center.Y, i == current ? 30 : 16, 16);
            painter.Box(area.Widen(3), 11, Palette.Ink);
            painter.Box(area, 8, i == current ? Palette.Gold : Color.Hex(0x8B7A86));
        }
    }
}
