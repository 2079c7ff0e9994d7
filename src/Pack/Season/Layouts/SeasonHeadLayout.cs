/*
 * Builds the whole header once, in the constructor, and exposes through get-only properties the
 * parts that change later. The title, nameplate, points and next-level labels start empty, and the
 * shine and the trail start inactive, so the holder of the layout has to fill and activate them.
 * Creation order matters, because later siblings draw over earlier ones: backdrop and rays first,
 * then the column tabs, then the tray with the bar.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Over the season's track: its name, its main reward, its time, and the bar of points up to the next level.</summary>
public sealed class SeasonHeadLayout
{
    public const float Height = 388;

    /// <summary>
    /// The tray covers the lowest 84 units, so the woods, which end at 54, and the ray window,
    /// which ends at 20, both stop behind it. Keep TrayHeight above both.
    /// </summary>
    const float TrayHeight = 84, BarWidth = 470, WoodsBottom = 54;

    internal SeasonHeadLayout(Transform screen)
    {
        var root = Kit.Group(screen, "Head").Along(Anchors.Top, Height);
        // Outside the mask, so that it spans a wide window. The tray hides the crowns that hang below its edge.
        Kit.Backdrop(root, SeasonPanels.Woods).Rect.Fill(0, 0, 0, WoodsBottom);
        var window = Kit.Group(root, "Window").Fill(0, 0, 0, 20);
        window.AddComponent<RectMask>();
        // Centred 96 above the foot of the preview at -306, about half the height of a 190-unit
        // model, so the rays spread from behind its middle.
        Kit.Rays(window, 520).Rect.At(Anchors.TopLeft, 150, -210);
        // 84 - 388 - 2 = -306 from the top, which is 2 below the tray's upper edge at -304, so the
        // model stands on the tray.
        PreviewRoot = Kit.Group(root, "Main Reward").At(Anchors.TopLeft, 150, TrayHeight - Height - 2);

        Title = Kit.Text(root, "", TextStyles.Title.At(64) with { Arch = .26f }, 500);
        Title.Rect.At(Anchors.Top, 0, -54);
        Info = Kit.Button(root, "?", Tone.Water, 72, 72, 46);
        // Half of the button's 72, which rounds the square into a circle.
        Info.GetComponent<BlockFace>()!.Radius = 36;
        Info.Rect.At(Anchors.TopLeft, 54, Fittings.TopRow);
        Close = Booth.CloseButton(root);
        Nameplate = Kit.Sign(root, "", 420, 68);
        ((RectTransform)Nameplate.Holder().Parent!).At(Anchors.TopRight, -240, -166);
        Timer = new(root, 190);
        Timer.Root.At(Anchors.TopRight, -240, -246);

        // Both tabs come before the tray, which then covers their upper ends.
        AddTab(root, "FREE", Tone.Water, -208);
        AddTab(root, "PASS", Tone.Gold, 208);
        var wood = Kit.Panel(root, Surfaces.Tray, Canvas.Width + 80, TrayHeight, "Tray");
        wood.Bleeds = true;
        var tray = wood.Rect.At(Anchors.Bottom, 0, TrayHeight / 2);
        Fill = BarFill.Make(tray, BarWidth, 38, Tone.Gold);
        Fill.Groove.At(Anchors.Center, 0, 4);
        ShineRoot = Kit.Group(Fill.Groove, "Shine").At(Anchors.Left, 0, 0);
        Shine = EventSprites.Add(ShineRoot, "glint");
        Shine.Rect.SizeDelta = new(64);
        ShineRoot.SceneObject.SetActive(false);
        Points = Kit.Text(Fill.Groove, "", TextStyles.Count.At(32));
        // -470 / 2 - 16 = -251, just past the bar's left end at -235, so the leaf overlaps that
        // end.
        Kit.Icon(tray, "leaf", 88).Rect.At(Anchors.Center, -BarWidth / 2 - 16, 6);
        HappyHours = new(tray);
        HappyHours.Root.At(Anchors.Center, -BarWidth / 2 - 76, 4);

        var next = Kit.Group(tray, "Next").At(Anchors.Center, BarWidth / 2 + 22, 2);
        Badge = EventSprites.Add(next, SeasonPanels.Badges[0].Picture, "Badge");
        NextLevel = Kit.Text(next, "", TextStyles.Button.At(42), 62);
        NextLevel.Rect.At(Anchors.Center, 0, 3);
        LevelBurst = Sparkles.Burst(next, 20, 4).Lifted(Layering.HeaderModels);
        Trail = Sparkles.Twinkle(root, 10, 10, 60).Lifted(Layering.HeaderModels);
        // Particles stay where they were emitted while the emitter moves on, which draws the
        // trail.
        Trail.IsLocal = false;
        Trail.IsPrewarmed = false;
        Trail.PlaysOnEnable = true;
        Trail.Speed = .3f;
        // Shrinks the 10 by 10 area to a point, so the trail starts thin.
        Trail.ShapeSize = default;
        // With PlaysOnEnable set, activating the object is enough to start the emission.
        Trail.SceneObject.SetActive(false);
        BarAnimator = tray.SceneObject.AddEventAnimator("SeasonBar");
    }

    public Label Title { get; }
    public Label Nameplate { get; }
    public Button Info { get; }
    public Button Close { get; }
    public TimerLayout Timer { get; }

    /// <summary>A model stands here on the tray, about 190 high and lifted to <see cref="Layering.HeaderModels"/>.</summary>
    public RectTransform PreviewRoot { get; }

    public BarFill Fill { get; }
    public RectTransform ShineRoot { get; }
    public Image Shine { get; }
    public Label Points { get; }
    public HappyHoursLayout HappyHours { get; }
    public Image Badge { get; }
    public Label NextLevel { get; }
    public Particles LevelBurst { get; }

    /// <summary>Switched on and moved from the badge to the lock.</summary>
    public Particles Trail { get; }

    /// <summary>Knows "FillBar" and "NextLevel".</summary>
    public Animator BarAnimator { get; }

    /// <summary>The name of a column, hanging from the tray.</summary>
    static void AddTab(RectTransform root, string name, Tone tone, float x)
    {
        var tab = Fittings.Plate(root, paint => Bevel.Draw(paint, paint.Area, 18, tone, lip: 6), 140, 64, name).At(Anchors.Bottom, x, -8);
        Kit.Text(tab, name, TextStyles.Button.At(27), 120).Rect.At(Anchors.Center, 0, -10);
    }
}
