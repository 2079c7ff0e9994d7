/*
 * Builds the popup's objects and stores in its fields what CongratulationPopup works with later:
 * the reward image, the container, the row template and the claim button. MakeEarnedRow makes the
 * row that the popup copies into the container for each currency. PackPopupsContent registers both
 * methods, and the popup itself handles the click on the button.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// The template of the congratulation popup: a main reward in front of turning rays, and below it up to four earned currencies.
/// </summary>
static class CongratulationTemplate
{
    /// <summary>
    /// Build loads the row by this key and doesn't check for null, so the row must be registered
    /// before a popup is built.
    /// </summary>
    public const string EarnedRow = "Pack/EarnedCurrency";

    public static void Build(CongratulationPopup popup)
    {
        const float TitleWidth = 616, TitleY = -190, PrizeY = -450, ButtonWidth = 460, ButtonHeight = 128, ButtonY = -1070;
        var dim = Kit.Dim(popup.Transform);
        var window = Kit.Filling(Kit.DesignFrame(popup.Transform), "Window");
        UiItemTemplate.AddPop(popup, window, dim);
        UiItemTemplate.AddSound(popup, "BoothOpen", UiSoundTriggerType.OnEnable);
        Kit.Rays(window).Rect.At(Anchors.Top, 0, PrizeY);
        Kit.Text(window, "WELL DONE!", TextStyles.ArchedTitle.At(FontSizes.DisplayXLarge), TitleWidth).Rect.At(Anchors.Top, 0, TitleY);
        popup.mainReward = AddPrize(Kit.Group(window, "Prize").At(Anchors.Top, 0, PrizeY));
        popup.earnedCurrenciesContainer = AddEarnedPanel(window);
        popup.earnedCurrencyPrefab = Assets.Load<EarnedCurrency>(EarnedRow)!;
        popup.claimButton = Kit.MainButton(window, "CLAIM", ButtonWidth, ButtonHeight);
        popup.claimButton.Rect.At(Anchors.Top, 0, ButtonY).AddComponent<Pulse>();
        // The earned panel is made without a close button, so escape is tied to the claim button.
        popup.claimButton.AddComponent<EscapeButton>();
        UiItemTemplate.AddSound(popup.claimButton, "Buy");
    }

    /// <summary>One of the currencies.</summary>
    public static SceneObject MakeEarnedRow()
    {
        // The row is a template without a parent: CongratulationPopup instantiates it under its
        // container, and Initialize then replaces the text, but the icon only if the data has one.
        const float Width = 132, Height = 150, IconSize = 86, IconY = 22, AmountWidth = 118, AmountY = -44;
        var root = Booth.Painted(null, "Entry", Surfaces.Well, Width, Height);
        return root.AddComponent<EarnedCurrency>(entry =>
        {
            entry.icon = EventSprites.Slot(root, IconSize);
            entry.icon.Frame().At(Anchors.Center, 0, IconY);
            entry.counter = Kit.Text(root, "", TextStyles.Heading.At(FontSizes.XLarge), AmountWidth);
            entry.counter.Rect.At(Anchors.Center, 0, AmountY);
        }).SceneObject;
    }

    /// <returns>The image of the main reward. It needs a sprite of about 300 units; icons are too small.</returns>
    static Image AddPrize(RectTransform root)
    {
        const float Size = 300;
        // This sprite is also the fallback: CongratulationPopup remembers it on its first
        // Initialize and shows it whenever the settings give no icon.
        var image = EventSprites.Slot(root, Size, "gem-heap");
        // The popup is pooled, so the sparkles have to start each time it is enabled.
        Sparkles.Twinkle(root, width: 380, height: 340, rate: 5).AboveControls().PlaysOnEnable = true;
        return image;
    }

    static RectTransform AddEarnedPanel(RectTransform parent)
    {
        // Four rows need 4 * 132 + 3 * 10 = 558 of the 568 between the side paddings.
        const float Width = 640, Height = 270, Y = -810, Side = 36, Top = 58, Bottom = 44, Gap = 10;
        var panel = Kit.Window(parent, "YOU EARNED", Width, Height, hasClose: false);
        panel.Rect.At(Anchors.Top, 0, Y);
        var row = Kit.Group(panel.Rect, "Earned").Fill(Side, Top, Side, Bottom);
        row.AddRowLayout(Gap, Anchors.Center);
        return row;
    }
}
