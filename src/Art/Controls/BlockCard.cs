using System.Numerics;
using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A building part in the level's palette, with the number that is left.</summary>
public sealed class BlockCard : Graphic
{
    [Authored] string icon = "";
    [Authored] int left;
    [Authored] bool isChosen;

    public string Icon { get => icon; set => Set(ref icon, value); }

    public int Left { get => left; set => Set(ref left, value); }

    public bool IsChosen { get => isChosen; set => Set(ref isChosen, value); }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        var center = area.Center;
        bool some = left > 0;
        if (isChosen) painter.Box(area.Widen(10), 32, Palette.Gold.Fade(.9f), blur: 9);
        painter.Box(area.Widen(4), 26, Palette.Ink);
        painter.Box(area, 22, isChosen ? Palette.Gold : Color.Hex(0xC99B73), isChosen ? Palette.GoldDark : Color.Hex(0xB98A5F));
        var (top, bottom) = some ? (Color.White, Color.Hex(0xF8E2BC)) : (Color.Hex(0xD9CBBB), Color.Hex(0xC7B6A3));
        painter.Box(area.Widen(-5).Cut(bottom: 3), 17, top, bottom);
        if (icon != "") painter.Icon(icon, center - new Vector2(0, 20), 72, Color.White.Fade(some ? 1 : .4f));
        var style = Lettering.Count.At(34);
        painter.Write($"×{left}", center + new Vector2(0, 44), some ? style : style.In(Color.Hex(0xD8CCC0)));
    }
}
