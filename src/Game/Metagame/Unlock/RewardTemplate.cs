using Art.Controls;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the game's reward popup: the kit's sheet, with room for an item's own header.</summary>
static class RewardTemplate
{
    const float HeaderSize = 110, HeaderTop = 110;

    public static void Build(RewardScreen popup)
    {
        var layout = new RewardSheet(popup);
        popup.headerSprite = Kit.Picture(layout.Sheet, "Header", HeaderSize, HeaderSize);
        popup.headerSprite.Rect.At(Anchors.Top, 0, -HeaderTop);
        popup.rewardRoot = layout.ObjectRoot;
        popup.rewardSprite = layout.Picture;
        popup.rewardAmountText = layout.Amount;
        popup.buttonExit = layout.Continue;
        popup.particles = [layout.Confetti];
        popup.openScreenSoundSettings = new() { soundKey = "ResultScreenOpen" };
        popup.rewardCoinsSoundSettings = new() { soundKey = "CoinsAppearance" };
    }
}
