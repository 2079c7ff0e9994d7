/*
 * Builds the button of a timed event and wires its parts into the fields of a LiveOpsSmallIcon,
 * which then runs the countdown, the switch of looks and the force-open sequence. Add creates the
 * root and the component; the helpers fill in the button, the two looks and the badges. The button
 * has to come first, since the other helpers attach their parts to icon.openButton. The dimmer
 * comes from the caller and is only referenced here.
 */
using Art.Controls;
using Art.Events;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.LiveOps;

/// <summary>The template of a timed event's button. When its time is up it is not interactable, which greys it out.</summary>
static class EventIconTemplate
{
    public const float Width = 132;

    const float ButtonSize = 104, IconSize = 88, TimerHeight = 34, TimerY = -14, FadeSeconds = .25f;

    /// <param name="column">The parent transform.</param>
    /// <param name="sprite">The event's icon.</param>
    /// <param name="dimmer">Darkens the screen behind the icon of an event that opens by itself.</param>
    public static LiveOpsSmallIcon Add(RectTransform column, string sprite, Image dimmer)
    {
        const float Height = 142;
        var root = Kit.Group(column, sprite, Width, Height);
        // Inactive until ShowIcon activates it. OnForceOpenClick starts nothing while the icon is
        // inactive.
        root.SceneObject.SetActive(false);
        return root.AddComponent<LiveOpsSmallIcon>(icon =>
        {
            // Sets icon.openButton, which the three calls below and the burst dereference without
            // a check.
            AddButton(icon, root);
            AddActive(icon, sprite);
            AddReload(icon, sprite);
            AddBadges(icon);
            icon.fadeImage = dimmer;
            icon.fadeAnimation = TweenPresets.Factor(FadeSeconds, to: LayoutParts.DimmerAlpha);
            // 12 + 1 = 13, the order to which ForceOpen raises the button while the screen is
            // dark. The burst at 14 stays above it.
            icon.sortingOrderOverFade = SortingOrders.Dimmer + 1;
            icon.forceOpenParticle = Sparkles.Burst(icon.openButton!.Transform, count: 18, speed: 4).SortedAt(SortingOrders.Dimmer + 2);
            // The press comes .3 + .6 = .9 seconds after the button is raised. The release follows
            // .2 later, and after another .35 the fade ends and OnForceOpenedClick is invoked,
            // 1.45 seconds in all.
            icon.buttonData = new() { beginInteractibleDelay = .3f, tapDelay = .6f, tapDuration = .2f, afterTapDelay = .35f };
            icon.openButton.SceneObject.AddEventAnimator("EventIcon");
        });
    }

    static void AddButton(LiveOpsSmallIcon icon, RectTransform root)
    {
        const float Margin = 6;
        icon.openButton = Kit.Button(root, "", Tone.Cream, ButtonSize, ButtonSize);
        icon.openButton.GetComponent<BlockFace>()!.Radius = ButtonSize / 2;
        icon.openButton.Rect.At(Anchors.Top, 0, -ButtonSize / 2 - Margin).Name = "Open";
    }

    static void AddActive(LiveOpsSmallIcon icon, string sprite)
    {
        const float TimerWidth = 124;
        var root = Kit.Filling(icon.openButton!.Face(), "Active");
        icon.activeRoot = root.SceneObject;
        icon.activeModeImage = EventSprites.Slot(root, IconSize, sprite);
        var timer = new TimerLayout(root, TimerWidth, TimerHeight);
        timer.Root.At(Anchors.Bottom, 0, TimerY);
        icon.timerText = timer.Time;
        icon.timerSkeletonGraphic = timer.Skeleton;
        // InitializeHappyHours puts one of these two skins on the timer's skeleton, depending on
        // settings.ShouldHappyHours.
        icon.activeHappyHoursTimerSkin = TimerLayout.HappySkin;
        icon.disabledHappyHoursTimerSkin = TimerLayout.CommonSkin;
    }

    static void AddReload(LiveOpsSmallIcon icon, string sprite)
    {
        const float Alpha = .45f, TextWidth = 90;
        var root = Kit.Filling(icon.openButton!.Face(), "Reload");
        icon.reloadRoot = root.SceneObject;
        // Matches the active look that is left on; SetRootActive later flips both together.
        icon.reloadRoot.SetActive(false);
        icon.reloadModeImage = EventSprites.Slot(root, IconSize, sprite);
        icon.reloadModeImage.Alpha = Alpha;
        var soon = Booth.Painted(root, "Soon", Surfaces.CounterBack, ButtonSize, TimerHeight).At(Anchors.Bottom, 0, TimerY);
        Kit.Text(soon, "SOON", TextStyles.Count.At(FontSizes.Tiny), TextWidth);
    }

    static void AddBadges(LiveOpsSmallIcon icon)
    {
        const float AlertX = -10, AlertY = -12, HappyHoursX = -2, HappyHoursY = -16;
        var button = icon.openButton!.Transform;
        icon.alertImage = Kit.Badge(button, "!").Rect.At(Anchors.TopRight, AlertX, AlertY).SceneObject;
        var happyHours = new HappyHoursLayout(button);
        happyHours.Root.At(Anchors.TopLeft, HappyHoursX, HappyHoursY);
        // The component sits on the icon and not on the badge, so hiding the badge's root doesn't
        // deactivate the object that carries it.
        icon.happyHoursEvents = [icon.AddComponent<HappyHoursEvent>(badge =>
        {
            badge.root = happyHours.Root.SceneObject;
            badge.sequenceAnimationData = happyHours.Sequence;
            badge.multiplierText = happyHours.Multiplier;
            // Shares its constant with the dimmer's fade, so a change of FadeSeconds moves both.
            badge.forceAnimationDelay = FadeSeconds;
        })];
    }
}
