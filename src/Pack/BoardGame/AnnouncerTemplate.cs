using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The two templates of a <see cref="MonopolyCurrencyAnnouncer"/>. Both start transparent.</summary>
static class AnnouncerTemplate
{
    /// <summary>How far an announcer rises, in canvas units.</summary>
    public const float Rise = 70;

    /// <summary>A sentence takes longer to read than a number.</summary>
    const float AmountSeconds = .9f, TooltipSeconds = 2 * AmountSeconds;

    /// <summary>Opaque almost at once, and fading out towards the end.</summary>
    static Curve AlphaCurve => new(new CurveKey(0, 0), new CurveKey(.12f, 1), new CurveKey(.7f, 1), new CurveKey(1, 0));

    /// <summary>A currency's icon with an amount.</summary>
    public static MonopolyCurrencyAnnouncer AddAmount(Transform parent)
    {
        const float Width = 150, Height = 60, IconSize = 54, IconX = -30, TextWidth = 84, TextX = 42;
        var root = Kit.Group(parent, "Announcer", Width, Height);
        var icon = EventSprites.Slot(root, IconSize);
        icon.Frame().At(Anchors.Center, IconX, 0);
        var text = Kit.Text(root, "", TextStyles.Heading.At(FontSizes.XLarge), TextWidth);
        text.Align = Align.Left;
        text.Rect.At(Anchors.Center, TextX, 0);
        return AddAnnouncer(root, icon, text, AmountSeconds);
    }

    /// <summary>A tooltip with a fixed text and no icon.</summary>
    public static MonopolyCurrencyAnnouncer AddTooltip(Transform parent, string text)
    {
        const float Width = 236, Height = 76;
        var tooltip = Kit.Tooltip(parent, text, Width, Height);
        tooltip.IsHitTestable = false;
        var icon = EventSprites.Slot(tooltip.Rect, size: 1);
        icon.Frame().SceneObject.SetActive(false);
        return AddAnnouncer(tooltip.Rect, icon, tooltip.GetComponentInChildren<Label>(includeInactive: true)!, TooltipSeconds);
    }

    static MonopolyCurrencyAnnouncer AddAnnouncer(RectTransform root, Image icon, Label text, float seconds)
    {
        const float PopSeconds = AmountSeconds / 4, StartScale = .6f;
        var canvasGroup = root.AddComponent<CanvasGroup>(group =>
        {
            group.Alpha = 0;
            group.BlocksTouches = false;
        });
        return root.AddComponent<MonopolyCurrencyAnnouncer>(announcer =>
        {
            announcer.iconImage = icon;
            announcer.text = text;
            announcer.canvasGroup = canvasGroup;
            announcer.moveAnimation = TweenPresets.Move(seconds, to: new(0, Rise), curve: TweenPresets.EaseOut);
            announcer.scaleAnimation = TweenPresets.Scale(PopSeconds, StartScale, 1, TweenPresets.Overshoot);
            announcer.alphaAnimation = TweenPresets.Factor(seconds, curve: AlphaCurve);
        });
    }
}
