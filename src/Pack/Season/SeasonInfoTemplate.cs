/*
 * Fills a given window with three rows of icon and text and a button, and hands the popup the
 * controls it works with. The window must have been made with a close button.
 */
using Art.Controls;
using Art.Events;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The template of the window that explains a season in three steps.</summary>
static class SeasonInfoTemplate
{
    public static void Build(InfoPopup popup, Window window)
    {
        const float RibbonX = -70, RibbonY = -4, ButtonWidth = 380, ButtonHeight = 104, ButtonY = 104;
        AddStep(window, 0, "leaf", "Cross bridges to gather leaves");
        AddStep(window, 1, "chest", "Climb, and claim both rewards of each level");
        popup.rewardImage = AddStep(window, 2, "pet-beaver", "Reach the top for the grand prize");
        // The ribbon hangs on the parent of the icon's frame, not on the icon, and is kept as an
        // object of its own so that it can be switched apart from the picture.
        popup.newPetTitle =
            Kit.Ribbon(popup.rewardImage.Frame().Parent!, "NEW PET!").Rect.At(Anchors.TopRight, RibbonX, RibbonY).SceneObject;
        popup.retryButton = Kit.MainButton(window.Rect, "GOT IT", ButtonWidth, ButtonHeight);
        popup.retryButton.Rect.At(Anchors.Bottom, 0, ButtonY);
        popup.closeButton = window.CloseButton!;
    }

    static Image AddStep(Window window, int index, string sprite, string text)
    {
        const float RowWidth = 520, RowHeight = 146, FirstRowY = -56, RowStep = 166, IconSize = 118, IconX = 82;
        const float TextLeft = 164, TextRight = 20, TextMargin = 12;
        var row = Booth.Painted(window.Sheet, $"Step {index + 1}", Surfaces.Well, RowWidth, RowHeight);
        // Rows go down by 166, their height of 146 and a gap of 20: -56, -222, -388.
        row.At(Anchors.Top, 0, FirstRowY - index * RowStep);
        var icon = EventSprites.Slot(row, IconSize, sprite);
        icon.Frame().At(Anchors.Left, IconX, 0);
        var label = Kit.Text(row, text, TextStyles.Label.At(FontSizes.Large));
        label.Rect.Fill(TextLeft, TextMargin, TextRight, TextMargin);
        label.Wraps = true;
        label.Align = Align.Left;
        return icon;
    }
}
