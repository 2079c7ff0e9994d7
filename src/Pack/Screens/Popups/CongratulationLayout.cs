/*
 * Builds the look of the popup in its constructor and exposes the parts that a caller fills or
 * listens to; it attaches no click handler itself. Entries made with CreateEntry belong under
 * Earned, whose row layout places them. The main parts hang from the top of the window, with
 * offsets that grow more negative downwards: title, prize, earned panel, button.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The congratulation popup: a main reward in front of turning rays, and below it up to four earned currencies.</summary>
public sealed class CongratulationLayout
{
    const float TitleWidth = 616, TitleY = -190, PrizeSize = 300, PrizeY = -450;
    const float ButtonWidth = 460, ButtonHeight = 128, ButtonY = -1070;

    public CongratulationLayout(Transform popup)
    {
        Dim = Kit.Dim(popup);
        Window = Kit.Filling(Kit.DesignFrame(popup), "Window");
        // The rays are created before the prize, so that they are drawn behind it.
        Kit.Rays(Window).Rect.At(Anchors.Top, 0, PrizeY);
        Kit.Text(Window, "WELL DONE!", TextStyles.ArchedTitle.At(FontSizes.DisplayXLarge), TitleWidth).Rect.At(Anchors.Top, 0, TitleY);
        var prize = Kit.Group(Window, "Prize").At(Anchors.Top, 0, PrizeY);
        MainReward = EventSprites.Slot(prize, PrizeSize, "gem-heap");
        Sparkles.Twinkle(prize, width: 380, height: 340, rate: 5).AboveControls().PlaysOnEnable = true;
        Earned = AddEarnedPanel(Window);
        Claim = Kit.MainButton(Window, "CLAIM", ButtonWidth, ButtonHeight);
        Claim.Rect.At(Anchors.Top, 0, ButtonY).AddComponent<Pulse>();
    }

    public Graphic Dim { get; }

    /// <summary>The part that scales in when the popup shows.</summary>
    public RectTransform Window { get; }

    /// <summary>It needs a sprite of about 300 units; icons are too small.</summary>
    public Image MainReward { get; }
    public RectTransform Earned { get; }
    public Button Claim { get; }

    /// <summary>Creates the template of one currency in <see cref="Earned"/>.</summary>
    public static EarnedCurrency CreateEntry()
    {
        // The amount may be 118 wide in a box of 132, which leaves 7 on each side. The entry has
        // no parent yet, and its text stays empty until EarnedCurrency.Initialize sets it.
        const float Width = 132, Height = 150, IconSize = 86, IconY = 22, AmountWidth = 118, AmountY = -44;
        var root = Booth.Painted(null, "Entry", Surfaces.Well, Width, Height);
        return root.AddComponent<EarnedCurrency>(entry =>
        {
            entry.icon = EventSprites.Slot(root, IconSize);
            entry.icon.Frame().At(Anchors.Center, 0, IconY);
            entry.counter = Kit.Text(root, "", TextStyles.Heading.At(FontSizes.XLarge), AmountWidth);
            entry.counter.Rect.At(Anchors.Center, 0, AmountY);
        });
    }

    static RectTransform AddEarnedPanel(RectTransform parent)
    {
        // The padding leaves the row 640 - 2 * 36 = 568 by 270 - 58 - 44 = 168. Four entries of
        // 132 with three gaps of 10 take 558; a fifth would need 700.
        const float Width = 640, Height = 270, Y = -810, Side = 36, Top = 58, Bottom = 44, Gap = 10;
        var panel = Kit.Window(parent, "YOU EARNED", Width, Height, hasClose: false);
        panel.Rect.At(Anchors.Top, 0, Y);
        var row = Kit.Group(panel.Rect, "Earned").Fill(Side, Top, Side, Bottom);
        row.AddRowLayout(Gap, Anchors.Center);
        return row;
    }
}
