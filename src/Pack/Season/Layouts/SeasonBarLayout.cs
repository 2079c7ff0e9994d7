using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The wooden strip at the bottom of the season's header, with the points towards the next level and its badge.</summary>
public sealed class SeasonBarLayout
{
    public const float Height = 84;

    /// <summary>The strip is this much wider than the screen, which hides its rounded ends.</summary>
    const float Overhang = 80;

    const float FillWidth = 470, FillHeight = 38, FillY = 4, ShineSize = 64;
    const float LeafSize = 88, LeafX = -FillWidth / 2 - 16, LeafY = 6, HappyHoursX = LeafX - 60, BadgeX = FillWidth / 2 + 22, BadgeY = 2;

    internal SeasonBarLayout(RectTransform header)
    {
        var wood = Kit.Panel(header, Surfaces.Tray, Canvas.Width + Overhang, Height, "Tray");
        wood.Bleeds = true;
        var root = wood.Rect.At(Anchors.Bottom, 0, Height / 2);
        Fill = BarFill.Make(root, FillWidth, FillHeight, Tone.Gold);
        Fill.Groove.At(Anchors.Center, 0, FillY);
        ShineRoot = Kit.Group(Fill.Groove, "Shine").At(Anchors.Left, 0, 0);
        Shine = EventSprites.Add(ShineRoot, "glint");
        Shine.Rect.SizeDelta = new(ShineSize);
        ShineRoot.SceneObject.SetActive(false);
        Points = Kit.Text(Fill.Groove, "", TextStyles.Count);
        Kit.Icon(root, "leaf", LeafSize).Rect.At(Anchors.Center, LeafX, LeafY);
        HappyHours = new(root);
        HappyHours.Root.At(Anchors.Center, HappyHoursX, FillY);

        var next = Kit.Group(root, "Next").At(Anchors.Center, BadgeX, BadgeY);
        Badge = EventSprites.Add(next, SeasonPanels.Badges[0].Picture, "Badge");
        NextLevel = LevelBadgeLayout.AddNumber(next);
        LevelBurst = Sparkles.Burst(next, count: 20, speed: 4).SortedAt(SortingOrders.HeaderModels);
        Trail = AddTrail(header);
        Animator = root.SceneObject.AddEventAnimator("SeasonBar");
    }

    public BarFill Fill { get; }
    public RectTransform ShineRoot { get; }
    public Image Shine { get; }
    public Label Points { get; }
    public HappyHoursLayout HappyHours { get; }
    public Image Badge { get; }
    public Label NextLevel { get; }
    public Particles LevelBurst { get; }

    /// <summary>Inactive. It emits while it is active and moved from the badge to the lock.</summary>
    public Particles Trail { get; }

    /// <summary>Triggers: "FillBar" and "NextLevel".</summary>
    public Animator Animator { get; }

    static Particles AddTrail(Transform parent)
    {
        var trail = Sparkles.Twinkle(parent, width: 0, height: 0, rate: 60).SortedAt(SortingOrders.HeaderModels);
        trail.IsLocal = false;
        trail.IsPrewarmed = false;
        trail.PlaysOnEnable = true;
        trail.Speed = .3f;
        trail.SceneObject.SetActive(false);
        return trail;
    }
}
