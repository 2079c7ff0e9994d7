/*
 * Builds the strip that shows the points towards the next level and wires it to a
 * UiSeasonEventBar. Add makes the wooden tray and, while setting up the component, lets AddFill,
 * AddBadge and AddTrail create their parts and fill in their fields. The fill is the centre of the
 * arrangement, with leaf and happy hours to its left and the next badge to its right.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The wooden strip at the bottom of the season's header, with the points towards the next level and its badge.</summary>
static class SeasonBarTemplate
{
    public const float Height = 84;

    /// <summary>
    /// The parts beside the fill are placed from half this width, 235: the leaf at -251, the happy
    /// hours at -311 and the badge at 257. A new width moves them all.
    /// </summary>
    const float FillWidth = 470, FillY = 4;

    public static UiSeasonEventBar Add(RectTransform header)
    {
        // The strip is wider than the screen, which hides its rounded ends.
        const float Overhang = 80, LeafSize = 88, LeafX = -FillWidth / 2 - 16, LeafY = 6, HappyHoursX = LeafX - 60;
        const float ShineSeconds = .25f, FillSeconds = .45f, TrailSeconds = .32f;
        var wood = Kit.Panel(header, Surfaces.Tray, Canvas.Width + Overhang, Height, "Tray");
        wood.Bleeds = true;
        // Half the height, 42, lifts the centre so that the strip's lower edge meets the header's.
        var root = wood.Rect.At(Anchors.Bottom, 0, Height / 2);
        return root.AddComponent<UiSeasonEventBar>(bar =>
        {
            AddFill(bar, root);
            Kit.Icon(root, "leaf", LeafSize).Rect.At(Anchors.Center, LeafX, LeafY);
            var happyHours = new HappyHoursLayout(root);
            happyHours.Root.At(Anchors.Center, HappyHoursX, FillY).SceneObject.SetActive(true);
            bar.sequenceAnimationData = happyHours.Sequence;
            AddBadge(bar, root);
            // The trail's parent is the header and not the strip, because it travels away from the
            // bar and should not follow the strip's animator.
            bar.trailEffect = AddTrail(header);
            bar.animatorBar = root.SceneObject.AddEventAnimator("SeasonBar");
            // Runs from opaque to transparent white, so the shine fades out.
            bar.shineAlfaAnimation = TweenPresets.Tint(ShineSeconds, Color.White, Color.White.WithAlpha(0));
            bar.fillBarAnimation = TweenPresets.Factor(FillSeconds);
            bar.trailAnimation = TweenPresets.Move(TrailSeconds);
            bar.fullBarSound = new() { soundKey = "BarFull" };
            bar.growBarSound = new() { soundKey = "BarGrow" };
            bar.trailSound = new() { soundKey = "Trail" };
        });
    }

    static void AddFill(UiSeasonEventBar bar, RectTransform root)
    {
        // This Height hides the constant of the class: the fill is 38 high inside a strip of 84.
        const float Height = 38, ShineSize = 64;
        var fill = BarFill.Make(root, FillWidth, Height, Tone.Gold);
        fill.Groove.At(Anchors.Center, 0, FillY);
        bar.barFillImage = fill;
        // Anchored to the groove's left end, so x = 0 is the start of the bar. The root stays off
        // until a shine is wanted.
        bar.shineRoot = Kit.Group(fill.Groove, "Shine").At(Anchors.Left, 0, 0);
        bar.shineImage = EventSprites.Add(bar.shineRoot, "glint");
        bar.shineImage.Rect.SizeDelta = new(ShineSize);
        bar.shineRoot.SceneObject.SetActive(false);
        bar.totalKeysNumberText = Kit.Text(fill.Groove, "", TextStyles.Count);
    }

    /// <summary>The badge of the next level.</summary>
    static void AddBadge(UiSeasonEventBar bar, RectTransform root)
    {
        const float X = FillWidth / 2 + 22, Y = 2;
        var next = Kit.Group(root, "Next").At(Anchors.Center, X, Y);
        bar.levelBackImage = EventSprites.Add(next, SeasonPanels.Badges[0].Picture, "Badge");
        bar.lapsNumberText = LevelBadgeTemplate.AddNumber(next);
        bar.levelUpEffect = Sparkles.Burst(next, count: 20, speed: 4).SortedAt(SortingOrders.HeaderModels);
        // The same styles as on the track, so a level has the same badge in both places.
        bar.uiLevelElementsData = LevelBadgeTemplate.Styles;
    }

    /// <summary>It emits while it is active and moved from the badge to the lock.</summary>
    static Particles AddTrail(Transform parent)
    {
        var trail = Sparkles.Twinkle(parent, width: 0, height: 0, rate: 60).SortedAt(SortingOrders.HeaderModels);
        // Particles stay where they were emitted while the emitter moves on; local ones would
        // travel with it and leave no trail.
        trail.IsLocal = false;
        // Without prewarming the trail starts empty, not with a cloud of particles already around
        // the badge.
        trail.IsPrewarmed = false;
        // Activating the object is enough to start it, which is why it is switched off below.
        trail.PlaysOnEnable = true;
        trail.Speed = .3f;
        trail.SceneObject.SetActive(false);
        return trail;
    }
}
