/*
 * Builds the part of the season's screen that stays in place while the track scrolls, and hands
 * its controls to the fields of the screen. SeasonTemplate calls AddTo once the track exists;
 * AddTo lays down the backdrop first and the bar of points last. The title and the nameplate get
 * empty texts here. BuildPet and MakeGems make a pet and a heap of gems, the first under a given
 * root, the second as a tree of its own.
 */
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The fixed header over the season's track: title, main reward, countdown, and the bar of points.</summary>
static class SeasonHeaderTemplate
{
    /// <summary>In canvas units. The track and the rays end <see cref="BarOverlap"/> short of it, hidden behind the bar.</summary>
    public const float Height = 388, BarOverlap = 20;

    public static void AddTo(UiSeasonEventScreen screen)
    {
        const float TitleWidth = 500, NameplateWidth = 420, NameplateHeight = 68, NameplateX = -240, NameplateY = -166;
        const float TimerWidth = 190, TimerY = -246;
        // A canvas of its own gives the head its own sorting order over the track.
        var root = Kit.Group(SortingOrders.AddCanvas(screen.Transform, "Head", SortingOrders.Header), "Head")
            .StretchAlong(Anchors.Top, Height);
        screen.mainRewardPreviewRoot = AddBackground(root);
        screen.title = Kit.Text(root, "", TextStyles.Title.At(FontSizes.DisplayMedium) with { Arch = .26f }, TitleWidth);
        screen.title.Rect.At(Anchors.Top, 0, TopBar.Y);
        screen.infoButton = Kit.Button(root, "?", Tone.Water, TopBar.ButtonSize, TopBar.ButtonSize, FontSizes.XXLarge);
        // Half the side as radius turns the square button into a circle.
        screen.infoButton.GetComponent<BlockFace>()!.Radius = TopBar.ButtonSize / 2;
        screen.infoButton.Rect.At(Anchors.TopLeft, TopBar.ButtonInset, TopBar.Y);
        screen.closeButton = Booth.CloseButton(root);
        screen.nameplate = Kit.Sign(root, "", NameplateWidth, NameplateHeight);
        screen.nameplate.SignRoot().At(Anchors.TopRight, NameplateX, NameplateY);

        var clock = new TimerLayout(root, TimerWidth);
        clock.Root.At(Anchors.TopRight, NameplateX, TimerY);
        screen.eventTimer = clock.Root.AddComponent<UiSeasonEventTimer>(timer =>
        {
            timer.eventTimeLeftText = clock.Time;
            timer.timerAnimationCommon = clock.Common;
            timer.timerAnimationHappyHours = clock.Happy;
        });
        // The tabs take the offsets of the track's columns, 208 to each side, so a change of
        // ColumnX moves tabs and cells together.
        AddColumnTab(root, "FREE", Tone.Water, -SeasonTemplate.ColumnX);
        AddColumnTab(root, "PASS", Tone.Gold, SeasonTemplate.ColumnX);
        screen.uiSeasonEventBar = SeasonBarTemplate.Add(root);
    }

    public static void BuildPet(SceneObject root)
    {
        const float Size = 156;
        Beaver.Make(root.Transform, Size).SortedAt(SortingOrders.HeaderModels);
    }

    /// <summary>
    /// The root has no parent, so the caller has to place it. The heap is raised by 100 to bring
    /// the root's origin near its foot.
    /// </summary>
    public static SceneObject MakeGems()
    {
        const float Size = 230, Rise = 100;
        var root = Kit.Group(null, "Gems");
        EventSprites.Add(root, "gem-heap").Rect.At(Anchors.Center, 0, Rise, Size, Size);
        return root.SceneObject;
    }

    /// <returns>The parent of a model that stands on the bar.</returns>
    static RectTransform AddBackground(RectTransform root)
    {
        // PreviewY counts from the header's top, which puts the model's root at the bar's height
        // less 2 above the lower edge, whatever the two heights are.
        const float WoodsBottom = 54, PreviewX = 150, PreviewY = SeasonBarTemplate.Height - Height - 2, RaysSize = 520, RaysY = -210;
        // The bar hides the treetops that hang below this backdrop's edge.
        Kit.Backdrop(root, SeasonPanels.Woods).Rect.Fill(0, 0, 0, WoodsBottom);
        // The window is 388 - 20 = 368 high and crops the larger rays. The model's root is a child
        // of the header instead, so this mask does not cut it.
        var mask = Kit.Group(root, "Window").Fill(0, 0, 0, BarOverlap);
        mask.AddComponent<RectMask>(created => created.Bleeds = true);
        Kit.Rays(mask, RaysSize).Rect.At(Anchors.TopLeft, PreviewX, RaysY);
        return Kit.Group(root, "Main Reward").At(Anchors.TopLeft, PreviewX, PreviewY);
    }

    /// <summary>The name of a column, which hangs below the bar.</summary>
    static void AddColumnTab(RectTransform root, string name, Tone tone, float x)
    {
        const float Width = 140, TabHeight = 64, Radius = 18, Y = -8, TextWidth = 120, TextY = -10;
        var tab = Booth.Painted(root, name, paint => Bevel.Draw(paint, paint.Area, Radius, tone, lip: 6), Width, TabHeight);
        tab.At(Anchors.Bottom, x, Y);
        Kit.Text(tab, name, TextStyles.Button.At(FontSizes.Medium), TextWidth).Rect.At(Anchors.Center, 0, TextY);
    }
}
