/*
 * Builds the gallery screen in code and hands its parts to the fields of WardrobeScreen. Build
 * goes from the title to the tabs, the tiles and the buttons; the tabs must precede the tiles,
 * because AddTiles passes the finished toggles to BlockGalleryTabContentHelper. Tiles, pages and
 * dots are loaded by the paths in GalleryContent, whose factories call back into MakePage and
 * MakeDot here. The Paint methods draw the wooden case, the tabs and the dots, and share the size
 * constants with the layout, so that the painted opening and the scrolling view coincide.
 */
using Art;
using Art.Controls;
using Art.Rewards;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.UiKit;

namespace Metagame;

/// <summary>The template of the gallery: a wardrobe with tabs on top and pages of nine tiles.</summary>
static class GalleryTemplate
{
    /// <summary>
    /// The case leaves (676 - 624) / 2 = 26 on either side of the view, 28 above it and 730 - 28 -
    /// 620 = 82 below it, where the dots go.
    /// </summary>
    const float CaseY = -690, CaseWidth = 676, CaseHeight = 730, ViewWidth = 624, ViewHeight = 620, ViewTop = 28, ViewRadius = 20;
    const float TabWidth = 190, TabHeight = 124, DotSize = 18;

    /// <summary>Width and height are those of a tile; x and y lie between two of them.</summary>
    static readonly Rect threeColumns = new(12, 12, 190, 190), fourColumns = new(10, 10, 141, 141);

    /// <summary>
    /// The tile's template takes its size from here, so that it matches the cells of MakePage.
    /// </summary>
    public static Vector2 TileSize => threeColumns.Size;

    public static void Build(WardrobeScreen screen)
    {
        const float TitleY = -140, SubtitleY = -194, SubtitleWidth = 300;
        var stage = Booth.CreateStage(screen.Transform, Fairground.Gallery);
        Booth.Title(stage, "GALLERY", TitleY);
        // Starts empty, unlike the fixed heading above it; the screen gets the label to fill in.
        screen.titleText = Kit.Text(stage, "", TextStyles.Count.At(FontSizes.Medium).In(Palette.Gold), SubtitleWidth);
        screen.titleText.Put(0, SubtitleY);
        AddTabs(screen, stage);
        AddTiles(screen, stage);
        AddButtons(screen, stage);
        screen.moneyWidget = Booth.Money<CustomMoneyWidget>(screen.Transform);
        screen.closeButton = Booth.CloseButton(screen.Transform);
        UiItemTemplate.AddSound(screen, "WindowOpen", UiSoundTriggerType.OnEnable);
    }

    /// <summary>Makes the root of a page's template a grid.</summary>
    public static GridLayoutGroup MakePage(RectTransform root)
    {
        // Three tiles and two gaps take 3 * 190 + 2 * 12 = 594. With the padding on both sides
        // that makes 594 + 30 = 624 across and 594 + 26 = 620 down, exactly the view. Change the
        // tile, the gap or the padding only together with the view's size.
        const float PaddingX = 15, PaddingY = 13;
        root.SizeDelta = new(ViewWidth, ViewHeight);
        return root.AddComponent<GridLayoutGroup>(grid =>
        {
            grid.CellSize = threeColumns.Size;
            grid.Spacing = threeColumns.Min;
            grid.Columns = 3;
            grid.Padding = new(PaddingX, PaddingY, PaddingX, PaddingY);
        });
    }

    public static void MakeDot(RectTransform root)
    {
        root.SizeDelta = new(DotSize);
        // The outline in PaintDot reaches 3 beyond this area, so a dot looks 24 wide while the row
        // counts 18.
        root.AddComponent<Surface>(dot => dot.PaintCallback = static paint => PaintDot(paint, Tone.Wood.Lip.Darker(), Tone.Wood.Lip));
    }

    static void AddTabs(WardrobeScreen screen, RectTransform stage)
    {
        // The case's top edge is at -690 + 365 = -325 and the tabs' centre at -283, so their lower
        // edge, at -283 - 62 = -345, reaches 20 into the case.
        const float Gap = 10, Y = CaseY + CaseHeight / 2 + 42;
        var tabs = Kit.Group(stage, "Tabs", CaseWidth, TabHeight).Put(0, Y);
        tabs.AddRowLayout(Gap, Anchors.Center);
        var group = tabs.AddComponent<ToggleGroup>();
        // The order counts: it sets the index of each tab, which must match the pool's order that
        // CustomGallerySettings relies on and the indices that AddTiles uses.
        foreach (string icon in new[] { "hero", "cart-soapbox", "artifact-cup" }) AddTab(screen, tabs, group, icon);
    }

    /// <summary>
    /// Adds one entry to each of the screen's tab lists, so that the same index means the same tab
    /// in all of them. An early exit or a skipped Add would shift the later tabs.
    /// </summary>
    static void AddTab(WardrobeScreen screen, RectTransform row, ToggleGroup group, string icon)
    {
        const float InactiveIconSize = 72, InactiveIconY = 2, ActiveIconSize = 90, ActiveIconY = 10, BadgeX = -16, BadgeY = -22;
        // The plain tab starts 20 lower than the chosen one, which therefore seems to rise when it
        // is selected. The larger icon sits higher for the same reason.
        var tab = Kit.Panel(row, static paint => PaintTab(paint, lower: 20, Tone.Wood.Face, Tone.Wood.Lip), TabWidth, TabHeight, "Tab").Rect;
        var toggle = tab.AddComponent<Toggle>(button => button.Group = group);
        screen.tabsToggles.Add(toggle);
        screen.tabsInactiveIcons.Add(AddIcon(tab, InactiveIconSize, InactiveIconY));
        // Covers the plain tab while it is selected.
        var chosen = Booth.Painted(tab, "Chosen", static paint => PaintTab(paint, lower: 0, Color.White, Color.Hex(0xFAE6C3)),
            TabWidth, TabHeight);
        screen.tabsCheckGraphics.Add(chosen.SceneObject);
        screen.tabsActiveIcons.Add(AddIcon(chosen, ActiveIconSize, ActiveIconY));
        var badge = Kit.Badge(tab, "!");
        badge.Rect.At(Anchors.TopRight, BadgeX, BadgeY);
        screen.tabsNewIndicators.Add(badge.SceneObject);
        // The template starts with no tab chosen and no badge.
        Booth.Deactivate(chosen, badge);
        UiItemTemplate.AddSound(toggle, "Tab");

        Image AddIcon(Transform parent, float size, float y)
        {
            var image = Booth.RewardImage(parent, size);
            image.Icon = icon;
            image.Rect.AnchoredPosition = new(0, y);
            return image;
        }
    }

    static void AddTiles(WardrobeScreen screen, RectTransform stage)
    {
        // Two pages of nine. HorizontalScrollInitializer rounds up to whole pages, so a value of
        // 19 would already give three.
        const int TwoPages = 18;
        var cabinet = Kit.Panel(stage, PaintCase, CaseWidth, CaseHeight, "Wardrobe").Put(0, CaseY);
        var view = Kit.Group(cabinet, "Tiles", ViewWidth, ViewHeight).At(Anchors.Top, 0, -ViewHeight / 2 - ViewTop);
        // The group encloses both the pager and the vertical list, so the helper's single switch
        // works for either.
        var tiles = view.AddComponent<CanvasGroup>();
        screen.delayBetweenItems = .05f;
        screen.temporalItemSprite = Assets.Load<Sprite>("icons/tile-empty")!;
        screen.galleryItems = [Assets.Load<GalleryItem>(GalleryContent.Tile)!];
        // Both layouts are equally wide, 3 * 190 + 2 * 12 = 594 and 4 * 141 + 3 * 10 = 594, so the
        // page's padding suits both.
        screen.cellSize3Columns = threeColumns;
        screen.cellSize4Columns = fourColumns;
        screen.horizontalScroll = AddPager(view);
        screen.horizontalScroll.AddComponent<HorizontalScrollInitializer>(initializer =>
        {
            initializer.minItems = TwoPages;
            initializer.itemPrefab = screen.galleryItems[0];
            initializer.scroll = screen.horizontalScroll;
        });

        // Replaces the pages in a vertical gallery.
        screen.verticalScroll = Kit.List(view, ViewWidth, ViewHeight);
        var content = screen.verticalScroll.Content!;
        screen.gridLayoutGroup = MakePage(Kit.Group(content, "Grid"));
        content.GetComponent<VerticalLayoutGroup>()!.SizesHeight = true;
        Booth.Deactivate(screen.verticalScroll);

        screen.AddComponent<BlockGalleryTabContentHelper>(helper =>
        {
            // These indices follow the order of the icons in AddTabs, and the toggles must exist
            // by now.
            helper.tabSkins = screen.tabsToggles[0];
            helper.tabTransprots = screen.tabsToggles[1];
            helper.tabArtifacts = screen.tabsToggles[2];
            helper.tilesGroup = tiles;
        });
    }

    /// <summary>The drag area. It holds the row of pages, which scrolls by its left padding, and their dots.</summary>
    static HorizontalScroll AddPager(RectTransform view)
    {
        const float DotsWidth = 300, DotsHeight = 60, DotsY = -38, DotGap = 18, ActiveDotSize = 26;
        var area = Kit.Filling(view, "Pager");
        area.AddHitArea();
        // The mask's corners have the radius of the opening in PaintCase. It clips the pages only;
        // the dots are its siblings, as they lie below the view and would be cut off inside it.
        var window = Kit.Filling(area, "Window").AddComponent<RectMask>(mask => mask.Radius = ViewRadius);
        var pages = Kit.Filling(window.Transform, "Pages").AddComponent<HorizontalLayoutGroup>(row => row.Alignment = Anchors.Left);

        // Centred 38 below the view and 60 high, the strip runs from 8 to 68 below it, within the
        // 82 that the case has there.
        var dots = Kit.Group(area, "Dots", DotsWidth, DotsHeight).At(Anchors.Bottom, 0, DotsY);
        dots.AddHitArea();
        dots.AddRowLayout(DotGap, Anchors.Center);
        var activeDot = Booth.Painted(dots, "Active", static paint => PaintDot(paint, Tone.Gold.Light, Palette.GoldDark),
            ActiveDotSize, ActiveDotSize);
        // Keeps the marker out of the row's layout; otherwise it would take up a place of its own
        // among the dots.
        activeDot.AddComponent<LayoutElement>(element => element.IsIgnored = true);
        return area.AddComponent<HorizontalScroll>(pager =>
        {
            pager.viewport = pages;
            pager.pagePrefab = Assets.Load<RectTransform>(GalleryContent.Page)!;
            pager.paginationDots = dots.AddComponent<PaginationDots>(row =>
            {
                row.dotPrefab = Assets.Load<RectTransform>(GalleryContent.Dot)!;
                row.activeDot = activeDot;
            });
        });
    }

    static void AddButtons(WardrobeScreen screen, RectTransform stage)
    {
        // The buttons span -334 to 6 and 30 to 334, which leaves a gap of 24 and equal margins.
        const float Y = -1160, Height = 124, UnlockWidth = 340, UnlockX = -164, VideoWidth = 304, VideoX = 182;
        const float PadlockSize = 56, PadlockX = -16, PadlockY = -8, VideoIconX = 56, VideoTextX = 38, CompleteHeight = 84;
        var buttons = Kit.Filling(stage, "Buttons");
        screen.buttonsContainer = buttons.SceneObject;
        screen.randomRewardButton = Kit.MainButton(buttons, "", UnlockWidth, Height);
        screen.randomRewardButton.Put(UnlockX, Y);
        screen.randomRewardPrice = AddCoins(screen.randomRewardButton, "UNLOCK", 0);
        UiItemTemplate.AddSound(screen.randomRewardButton, "Buy");

        // On a button that can't be used: a padlock for too few coins, a sign for a full tab.
        var indicator = Kit.Group(buttons, "Cannot Unlock", UnlockWidth, Height).Put(UnlockX, Y);
        var padlock = Kit.Icon(indicator, "lock", PadlockSize);
        padlock.Rect.At(Anchors.TopRight, PadlockX, PadlockY);
        var complete = Kit.Sign(indicator, "Complete!", UnlockWidth, CompleteHeight).SignRoot();
        screen.randomRewardButtonInactiveIndicator = indicator.SceneObject;
        screen.padlock = padlock.SceneObject;
        screen.completeSign = complete.SceneObject;
        // The padlock stays active inside the hidden indicator. WardrobeScreen.CheckButtons later
        // picks either the padlock or the sign.
        Booth.Deactivate(indicator, complete);

        var video = Widgets.VideoButton<RewardedVideoAdvertisingButton>(buttons, "", Tone.Water, VideoWidth, Height);
        screen.rewardedVideoAdvertisingButton = video;
        video.Put(VideoX, Y);
        // The video mark moves with its parent onto the button's face. Passing false drops its old
        // world position, and the line after next places it at the left; the texts shift by
        // VideoTextX to make room.
        var mark = video.videoImageComponent.Transform.Parent!;
        mark.SetParent(video.rewardButton!.Face(), false);
        ((RectTransform)mark).At(Anchors.Left, VideoIconX, 0);
        video.rewardButton!.AddComponent<Pulse>();
        screen.rewardedVideoPrice = AddCoins(video.rewardButton!, "GET", VideoTextX);
    }

    /// <summary>
    /// Returns the empty amount label for the screen to fill. The coin and the amount together run
    /// from x - 80 to x + 85, nearly centred under the word.
    /// </summary>
    static Label AddCoins(Button button, string word, float x)
    {
        const float WordWidth = 170, WordY = 28, CoinSize = 52, CoinX = -54, AmountWidth = 110, AmountX = 30, AmountY = -20;
        var face = button.Face();
        Kit.Text(face, word, TextStyles.Button.At(FontSizes.Medium), WordWidth).Rect.At(Anchors.Center, x, WordY);
        Kit.Icon(face, "coin", CoinSize).Rect.At(Anchors.Center, x + CoinX, AmountY);
        var amount = Kit.Text(face, "", TextStyles.Button.At(FontSizes.XXLarge), AmountWidth);
        amount.Rect.At(Anchors.Center, x + AmountX, AmountY);
        return amount;
    }

    static void PaintCase(Painter paint)
    {
        var area = paint.Area;
        // The feet come first, so that the wood painted next covers their upper part and they seem
        // to stand under the case.
        for (int side = -1; side <= 1; side += 2)
            Bevel.Draw(paint, Areas.Around(area.Center.X + side * 250, area.Max.Y + 4, 84, 52), 18, Tone.Wood);
        Surfaces.Wood(paint, area, 36, joints: false);
        var inside = new Rect(area.Center.X - ViewWidth / 2, area.Y + ViewTop, ViewWidth, ViewHeight);
        // Widening by 4 and adding 4 to the radius keeps the outline equally thick around the
        // corners.
        paint.Box(inside.Widen(4), ViewRadius + 4, Palette.Ink);
        paint.Box(inside, ViewRadius, Color.Hex(0x4E3238), Color.Hex(0x74493F));
        for (int side = -1; side <= 1; side += 2) Bevel.Joint(paint, area.Center.X + side * 292, area.Max.Y - 44, 11);
    }

    static void PaintDot(Painter paint, Color top, Color bottom)
    {
        paint.Disc(paint.Area.Center, paint.Area.Width / 2 + 3, Palette.Ink);
        paint.Disc(paint.Area.Center, paint.Area.Width / 2, top, bottom);
    }

    static void PaintTab(Painter paint, float lower, Color top, Color bottom)
    {
        // The negative last cut stretches the tab 20 past its area, to tuck its rounded lower
        // corners behind the case.
        var tab = paint.Area.Cut(4, lower, 4, -20);
        paint.Box(tab.Widen(4.5f), 30, Palette.Ink);
        paint.Box(tab, 26, top, bottom);
    }
}
