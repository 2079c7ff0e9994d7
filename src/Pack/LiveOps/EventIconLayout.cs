/*
 * Builds the button of a timed event in its constructor and exposes the parts, without any
 * behaviour of its own. Two looks, Active and Reload, fill the same button face and are meant to
 * be shown one at a time; Active is visible at first. The alert and the happy hours badge hang on
 * the button itself, so switching the looks leaves them alone.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The button of a timed event. When its time is up it is not interactable, which greys it out.</summary>
public sealed class EventIconLayout
{
    public const float Width = 132;

    const float Height = 142, ButtonSize = 104, ButtonMargin = 6, IconSize = 88, ReloadAlpha = .45f;
    const float TimerWidth = 124, TimerHeight = 34, TimerY = -14, SoonWidth = 90;
    const float AlertX = -10, AlertY = -12, HappyHoursX = -2, HappyHoursY = -16;

    public EventIconLayout(Transform parent, string sprite)
    {
        Root = Kit.Group(parent, sprite, Width, Height);
        Open = Kit.Button(Root, "", Tone.Cream, ButtonSize, ButtonSize);
        Open.GetComponent<BlockFace>()!.Radius = ButtonSize / 2;
        // The centre lies 104 / 2 + 6 = 58 units beneath the top of the root, which keeps a margin
        // of 6 above the button.
        Open.Rect.At(Anchors.Top, 0, -ButtonSize / 2 - ButtonMargin).Name = "Open";

        // Parented to the face's moving top, so that the icon and the timer sink with the button.
        Active = Kit.Filling(Open.Face(), "Active").SceneObject;
        ActiveIcon = EventSprites.Slot(Active.Transform, IconSize, sprite);
        Timer = new(Active.Transform, TimerWidth, TimerHeight);
        Timer.Root.At(Anchors.Bottom, 0, TimerY);

        Reload = Kit.Filling(Open.Face(), "Reload").SceneObject;
        ReloadIcon = EventSprites.Slot(Reload.Transform, IconSize, sprite);
        ReloadIcon.Alpha = ReloadAlpha;
        var soon = Booth.Painted(Reload.Transform, "Soon", Surfaces.CounterBack, ButtonSize, TimerHeight).At(Anchors.Bottom, 0, TimerY);
        Kit.Text(soon, "SOON", TextStyles.Count.At(FontSizes.Tiny), SoonWidth);
        Reload.SetActive(false);

        Alert = Kit.Badge(Open.Transform, "!");
        Alert.Rect.At(Anchors.TopRight, AlertX, AlertY);
        HappyHours = new(Open.Transform);
        HappyHours.Root.At(Anchors.TopLeft, HappyHoursX, HappyHoursY);
        // Dimmer + 2 is 14. SortedAt adds that to the order of each renderer, which leaves 13 free
        // for a button raised over the dimmer at 12.
        ForceOpenBurst = Sparkles.Burst(Open.Transform, count: 18, speed: 4).SortedAt(SortingOrders.Dimmer + 2);
        Open.SceneObject.AddEventAnimator("EventIcon");
    }

    public RectTransform Root { get; }

    /// <summary>It has an <see cref="Animator"/> with the triggers "Pressed", "Highlighted" and "Normal".</summary>
    public Button Open { get; }

    public SceneObject Active { get; }
    public Image ActiveIcon { get; }
    public TimerLayout Timer { get; }

    public SceneObject Reload { get; }
    public Image ReloadIcon { get; }

    public Badge Alert { get; }
    public HappyHoursLayout HappyHours { get; }

    /// <summary>Drawn over the dimmer and the raised button.</summary>
    public Particles ForceOpenBurst { get; }
}
