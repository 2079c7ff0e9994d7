/*
 * Builds a small notice that rises and fades, either as an icon beside a short text or as a
 * tooltip with words. Both constructors fill the same properties and leave the group at alpha 0,
 * so AddAnnouncer can wire either form to its component in the same way. The constructor also
 * decides how long the move and the fade last.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A picture and a few letters that rise from a place and fade. It begins unseen.</summary>
public sealed class AnnouncerLayout
{
    public const float Rise = 70, Seconds = .9f;

    /// <summary>
    /// The constructor for words overwrites this value, so an amount lasts 0.9 seconds and a tip
    /// 1.8.
    /// </summary>
    readonly float seconds = Seconds;

    public AnnouncerLayout(Transform parent)
    {
        Root = Kit.Group(parent, "Announcer", 150, 60);
        Group = Root.AddComponent<CanvasGroup>(group => (group.Alpha, group.BlocksTouches) = (0, false));
        Icon = EventSprites.Slot(Root, 54);
        Icon.Frame().At(Anchors.Center, -30, 0);
        Text = Kit.Text(Root, "", TextStyles.Heading.At(40), 84);
        Text.Align = Align.Left;
        Text.Rect.At(Anchors.Center, 42, 0);
    }

    /// <summary>A dark tip with words instead.</summary>
    public AnnouncerLayout(Transform parent, string words)
    {
        // Words take longer to read than a number.
        seconds = 2 * Seconds;
        var tip = Kit.Tooltip(parent, words, 236, 76);
        Root = tip.Rect;
        Text = tip.GetComponentInChildren<Label>(includeInactive: true)!;
        tip.IsHitTestable = false;
        Group = Root.AddComponent<CanvasGroup>(group => (group.Alpha, group.BlocksTouches) = (0, false));
        // A tip shows no picture, but AddAnnouncer still hands on an Icon, so a tiny slot is made
        // and its frame switched off.
        Icon = EventSprites.Slot(Root, 1);
        Icon.Frame().SceneObject.SetActive(false);
    }

    /// <summary>There at once, and gone towards the end.</summary>
    static Curve Fade => new(new CurveKey(0, 0), new CurveKey(.12f, 1), new CurveKey(.7f, 1), new CurveKey(1, 0));

    public RectTransform Root { get; }
    public CanvasGroup Group { get; }
    public Image Icon { get; }
    public Label Text { get; }

    /// <summary>Makes it live.</summary>
    public MonopolyCurrencyAnnouncer AddAnnouncer() => Root.AddComponent<MonopolyCurrencyAnnouncer>(announcer =>
    {
        announcer.iconImage = Icon;
        announcer.text = Text;
        announcer.canvasGroup = Group;
        announcer.moveAnimation = TweenPresets.Move(seconds, to: new(0, Rise), curve: TweenPresets.EaseOut);
        // This uses the constant and not the field: the pop takes 0.9 / 4 = 0.225 seconds in both
        // forms, however long the tip stays.
        announcer.scaleAnimation = TweenPresets.Scale(Seconds / 4, .6f, 1, TweenPresets.Overshoot);
        announcer.alphaAnimation = TweenPresets.Factor(seconds, curve: Fade);
    });
}
