using Engine;
using Engine.Interface;
using Modules.UiKit;
using static Modules.UiKit.GalleryItem;

namespace Metagame;

/// <summary>The templates of the gallery, its tiles, pages and dots.</summary>
sealed class GalleryContent : ContentModule
{
    const string Tile = Booth.Parts + "GalleryTile", Page = Booth.Parts + "GalleryPage", Dot = Booth.Parts + "GalleryDot";

    /// <summary>Seconds from one tile's appearance to the next one's.</summary>
    const float TileDelay = .05f;
    const int TwoPages = 18;

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<WardrobeScreen>(UiScreenType.Gallery, BuildScreen);
        RegisterElement(Tile, BuildTile);
        RegisterElement(Page, static root => GalleryLayout.MakePage(root));
        RegisterElement(Dot, GalleryLayout.MakeDot);
    }

    static void RegisterElement(string path, Action<RectTransform> build) => Assets.Register(path, () =>
    {
        var root = RectTransform.Make(Path.GetFileName(path));
        build(root);
        return root.SceneObject;
    });

    static void BuildScreen(WardrobeScreen screen)
    {
        var layout = new GalleryLayout(screen.Transform);
        screen.closeButton = layout.Close;
        screen.moneyWidget = layout.Purse;
        screen.titleText = layout.Subtitle;
        screen.delayBetweenItems = TileDelay;
        screen.temporalItemSprite = GalleryLayout.EmptyTile;
        screen.galleryItems = [Assets.Load<GalleryItem>(Tile)!];
        screen.buttonsContainer = layout.Buttons;
        screen.rewardedVideoAdvertisingButton = layout.Video;
        screen.rewardedVideoPrice = layout.VideoCoins;
        screen.randomRewardButton = layout.Unlock;
        screen.randomRewardPrice = layout.UnlockPrice;
        screen.randomRewardButtonInactiveIndicator = layout.CannotUnlock;
        screen.padlock = layout.Padlock;
        screen.completeSign = layout.Complete;
        screen.verticalScroll = layout.List;
        screen.horizontalScroll = AddPager(layout);
        screen.gridLayoutGroup = layout.ListGrid;
        screen.cellSize3Columns = GalleryLayout.ThreeColumns;
        screen.cellSize4Columns = GalleryLayout.FourColumns;
        AddTabs(screen, layout);
        layout.Pager.AddComponent<HorizontalScrollInitializer>(initializer =>
        {
            initializer.minItems = TwoPages;
            initializer.itemPrefab = screen.galleryItems[0];
            initializer.scroll = screen.horizontalScroll;
        });
        UiItemTemplate.AddSound(layout.Unlock, "Buy");
        UiItemTemplate.AddSound(screen, "WindowOpen", UiSoundTriggerType.OnEnable);
    }

    static void AddTabs(WardrobeScreen screen, GalleryLayout layout)
    {
        foreach (var tab in layout.Tabs)
        {
            screen.tabsToggles.Add(tab.Toggle);
            screen.tabsInactiveIcons.Add(tab.InactiveIcon);
            screen.tabsActiveIcons.Add(tab.ActiveIcon);
            screen.tabsCheckGraphics.Add(tab.Chosen);
            screen.tabsNewIndicators.Add(tab.New);
            UiItemTemplate.AddSound(tab.Toggle, "Tab");
        }
        screen.AddComponent<BlockGalleryTabContentHelper>(helper =>
        {
            helper.tabSkins = layout.Tabs[0].Toggle;
            helper.tabTransprots = layout.Tabs[1].Toggle;
            helper.tabArtifacts = layout.Tabs[2].Toggle;
            helper.tilesGroup = layout.Tiles;
        });
    }

    static HorizontalScroll AddPager(GalleryLayout layout) => layout.Pager.AddComponent<HorizontalScroll>(pager =>
    {
        pager.viewport = layout.PageRow;
        pager.pagePrefab = Assets.Load<RectTransform>(Page)!;
        pager.paginationDots = layout.Dots.AddComponent<PaginationDots>(dots =>
        {
            dots.dotPrefab = Assets.Load<RectTransform>(Dot)!;
            dots.activeDot = layout.ActiveDot;
        });
    });

    static void BuildTile(RectTransform root)
    {
        var layout = new GalleryLayout.Tile(root);
        root.AddComponent<GalleryItem>(tile =>
        {
            tile.icon = layout.Icon;
            tile.newItemIndicator = layout.New;
            tile.confettiFX = layout.Confetti;
            tile.unlockSoundPlayer = AddSound("Confetti");
            tile.selectedSoundPlayer = AddSound("ToggleOn");
            tile.itemState.groups =
            [
                Group(GroupTypes.Default, (ElementTypes.Closed, layout.Closed.SceneObject),
                    (ElementTypes.Opened, layout.Opened), (ElementTypes.Selected, layout.Selected)),
                Group(GroupTypes.Premium, (ElementTypes.Opened, layout.PremiumOpened), (ElementTypes.Selected, layout.PremiumSelected)),
            ];
        });

        UiSoundPlayer AddSound(string key) => root.AddComponent<UiSoundPlayer>(player =>
        {
            player.customSoundKey = key;
            player.trigger = UiSoundTriggerType.None;
        });
    }

    static VisualElementGroup Group(GroupTypes type, params (ElementTypes Type, SceneObject Part)[] elements) => new()
    {
        groupTypes = type,
        groupVisualElements =
            [.. elements.Select(static element => new VisualElement { elementType = element.Type, visualElement = element.Part })],
    };
}
