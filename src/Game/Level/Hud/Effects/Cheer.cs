using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The announcer of a passed sub-level: three stars above a word of praise.</summary>
public sealed class Cheer : Graphic
{
    public const float Width = 460, Height = 210;

    const float GlowRadius = 110, GlowBlur = 95, TextY = 62;
    const float StarSpacing = 106, StarDegrees = 14, MiddleStarSize = 116, MiddleStarY = -47, SideStarSize = 96, SideStarY = -26;

    [Authored] bool isPerfect;

    public bool IsPerfect { get => isPerfect; set => Set(ref isPerfect, value); }

    protected override void Paint(Painter painter)
    {
        var center = painter.Area.Center;
        painter.Disc(center, GlowRadius, Palette.Gold.Fade(.5f), blur: GlowBlur);
        for (int side = -1; side <= 1; side++)
        {
            bool isMiddle = side == 0;
            var position = center + new Vector2(side * StarSpacing, isMiddle ? MiddleStarY : SideStarY);
            using (painter.Around(position, degrees: side * StarDegrees))
                painter.Icon(isPerfect || side < 1 ? "star" : "star-empty", position, isMiddle ? MiddleStarSize : SideStarSize);
        }
        string text = isPerfect ? "PERFECT!" : "WELL DONE!";
        painter.Write(text, center + new Vector2(0, TextY), TextStyles.Title, maxWidth: painter.Area.Width);
    }
}
