using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>Praise for a passed sub-level, under its stars.</summary>
public sealed class Cheer : Graphic
{
    [Authored] bool isPerfect;

    public bool IsPerfect { get => isPerfect; set => Set(ref isPerfect, value); }

    protected override void Paint(Painter painter)
    {
        var center = painter.Area.Center;
        painter.Disc(center, 130, Palette.Gold.Fade(.5f), blur: 110);
        for (int i = -1; i <= 1; i++)
        {
            bool isMiddle = i == 0;
            var place = center + new Vector2(i * 118, isMiddle ? -92 : -66);
            using (painter.Around(place, degrees: i * 14))
                painter.Icon(isPerfect || i < 1 ? "star" : "star-empty", place, isMiddle ? 132 : 108);
        }
        string words = isPerfect ? "PERFECT!" : "WELL DONE!";
        painter.Write(words, center + new Vector2(0, 66), TextStyles.Title.At(88), maxWidth: painter.Area.Width);
    }
}
