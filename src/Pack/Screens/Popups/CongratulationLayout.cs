using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The end of an event: its main reward before turning rays, and below it up to four currencies that were earned.</summary>
public sealed class CongratulationLayout
{
    public CongratulationLayout(Transform popup)
    {
        Dim = Kit.Dim(popup);
        Window = Kit.Filling(Kit.Stage(popup), "Window");
        Kit.Rays(Window).Rect.At(Anchors.Top, 0, -450);
        Kit.Text(Window, "WELL DONE!", TextStyles.Title.At(92) with { Arch = .32f }, 616).Rect.At(Anchors.Top, 0, -190);
        var prize = Kit.Group(Window, "Prize").At(Anchors.Top, 0, -450);
        MainReward = EventSprites.Slot(prize, 300, "gem-heap");
        Sparkles.Twinkle(prize, 380, 340, 5).Lifted().PlaysOnEnable = true;

        var frame = Kit.Window(Window, "YOU EARNED", 640, 270, hasClose: false);
        frame.Rect.At(Anchors.Top, 0, -810);
        Earned = Kit.Group(frame.Rect, "Earned").Fill(36, 58, 36, 44);
        Earned.AddComponent<HorizontalLayoutGroup>(row => (row.Spacing, row.Alignment) = (10, Anchors.Center));
        Claim = Kit.MainButton(Window, "CLAIM", 460, 128);
        Claim.Rect.At(Anchors.Top, 0, -1070).AddComponent<Pulse>();
    }

    public Graphic Dim { get; }

    /// <summary>What pops up.</summary>
    public RectTransform Window { get; }

    /// <summary>Wants a picture of about 300; icons are too small.</summary>
    public Image MainReward { get; }
    public RectTransform Earned { get; }
    public Button Claim { get; }

    /// <summary>One of the currencies in <see cref="Earned"/>.</summary>
    public static (RectTransform Root, Image Icon, Label Amount) Entry()
    {
        var well = Fittings.Plate(null, Surfaces.Well, 132, 150, "Entry");
        var icon = EventSprites.Slot(well, 86);
        icon.Frame().At(Anchors.Center, 0, 22);
        var amount = Kit.Text(well, "", TextStyles.Heading.At(36), 118);
        amount.Rect.At(Anchors.Center, 0, -44);
        return (well, icon, amount);
    }
}
