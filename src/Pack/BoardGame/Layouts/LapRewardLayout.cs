/*
 * Builds one lap reward and anchors it at a point along the bar. The icon, amount, tag, check and
 * twinkle descend from the back sprite, so they move with it. The constructor sets only the look
 * and leaves both texts empty; the properties hand the pieces on to be filled.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A reward above the laps bar, with a tag that shows the laps it needs.</summary>
public sealed class LapRewardLayout
{
    public const string BackSprite = "lap-back", TagSprite = "lap-tag";

    const float Y = 60, IconSize = 66, IconY = 8, AmountWidth = 80, AmountY = -20;
    const float TagY = -13, LapsWidth = 42, LapsY = 2, CheckSize = 52, CheckInset = 14, TwinkleSize = 80;

    /// <param name="bar">The parent transform.</param>
    /// <param name="share">Its position on the bar, from 0 to 1.</param>
    public LapRewardLayout(Transform bar, float share)
    {
        Back = EventSprites.Add(bar, BackSprite, "Reward");
        // Only the anchor's X is replaced, so the place scales with the parent: on a bar 500 wide,
        // a share of 0.25 lies 125 from the left end, and Y lifts it 60 above the middle.
        Back.Rect.At(Anchors.Center with { X = share }, 0, Y);
        Icon = EventSprites.Slot(Back.Transform, IconSize);
        Icon.Frame().At(Anchors.Center, 0, IconY);
        Amount = Kit.Text(Back.Transform, "", TextStyles.Count.At(FontSizes.Small), AmountWidth);
        Amount.Rect.At(Anchors.Center, 0, AmountY);
        Tag = EventSprites.Add(Back.Transform, TagSprite, "Tag");
        Tag.Rect.At(Anchors.Bottom, 0, TagY);
        Laps = Kit.Text(Tag.Transform, "", TextStyles.Count.At(FontSizes.Small), LapsWidth);
        Laps.Rect.At(Anchors.Center, 0, LapsY);
        Check = Kit.Icon(Back.Transform, "check", CheckSize);
        Check.Color = Tone.Go.Light;
        // The negative offsets pull the check inwards from the corner. It stays unseen until its
        // scene object is activated.
        Check.Rect.At(Anchors.TopRight, -CheckInset, -CheckInset).SceneObject.SetActive(false);
        Twinkle = Sparkles.Twinkle(Back.Transform, TwinkleSize, TwinkleSize, rate: 1.2f).AboveControls();
    }

    public Image Back { get; }
    public Image Icon { get; }
    public Label Amount { get; }
    public Image Tag { get; }
    public Label Laps { get; }
    public Image Check { get; }
    public Particles Twinkle { get; }
}
