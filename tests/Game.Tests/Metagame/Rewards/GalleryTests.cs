using Engine;
using Engine.Interface;
using Engine.Rendering;
using Metagame;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Game.Tests.Metagame.Rewards;

public sealed class GalleryTests : BoothTest
{
    static CustomGallerySettings Settings => Env.Instance.SDKFlowStates.Gallery;

    GalleryScreenBase Open(IGallerySettings? settings = null) => Open<GalleryScreenBase>(UiScreenType.Gallery, settings ?? Settings);

    /// <summary>"*" is selected, "!" new, "o" opened, "?" closed and "-" a placeholder.</summary>
    static string Tiles(GalleryScreenBase gallery) => string.Concat(gallery.Tiles.Where(tile => tile.IsActive).Select(tile =>
        tile.IsSelected ? '*' : tile.newItemIndicator.IsActive ? '!' : tile.IsAvailable ? 'o' : tile.Data.isTemporal ? '-' : '?'));

    void Drag(GalleryScreenBase gallery, float distance)
    {
        var middle = Canvas.ScreenSize * Canvas.PixelsPerUnit / 2;
        for (int step = 0; step <= 5; step++)
        {
            Pointers.Report(0, middle + new Vector2(distance * Canvas.PixelsPerUnit * Math.Min(step, 4) / 4, 0), step < 5);
            Play();
        }
        Play(1);
        var row = gallery.horizontalScroll.viewport;
        Assert.Equal(-gallery.horizontalScroll.CurrentIndex * row.Rect.Width, row.Padding.Left);
    }

    [Fact]
    public void EverySkinAndTransportCanBeBoughtOnce()
    {
        Inventory.Coins.Count = 11 * 650 + 7 * 500 + 999;
        var gallery = Open();
        foreach (var tab in gallery.tabsToggles.Take(2))
        {
            tab.IsOn = true;
            while (gallery.randomRewardButton.AcceptsInput)
            {
                var before = (Coins, Items: Won.Length);
                Press(gallery.randomRewardButton);
                Assert.Equal((before.Coins - int.Parse(gallery.randomRewardPrice.Text), before.Items + 1), (Coins, Won.Length));
                Collect();
                Assert.Equal(Tiles(gallery).IndexOf('*') / 9, gallery.horizontalScroll.CurrentIndex);
            }
        }
        Assert.Equal((999, 18), (Coins, Won.Length));
        Assert.True(gallery.randomRewardButtonInactiveIndicator.IsActive);
        Assert.True(((WardrobeScreen)gallery).completeSign.IsActive && !gallery.randomRewardButton.IsActive);
        Assert.False(Settings.HasNewContent());
    }

    [Fact]
    public void AWonItemIsNewOnceAndCanBeChosen()
    {
        Preferences.SetString(GalleryScreenBase.ReceivedItemsKey, "{damaged");
        Inventory.Skin.TryAddPurchased("skin_04");
        Inventory.Transport.TryAddPurchased("transport_04");
        Inventory.SetTemporaryTransport("transport_04");
        Assert.True(Settings.HasNewContent());
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToShop);
        Play(1);
        var gallery = Env.Instance.UIKitScreens.GetActiveScreen<GalleryScreenBase>()!;
        Assert.False(Settings.HasNewContent());
        Assert.Equal("*!??????????------", Tiles(gallery));
        Assert.Equal([false, true, false], gallery.tabsNewIndicators.Select(mark => mark.IsActive));

        gallery.Tiles[2].SendClick();
        gallery.Tiles[1].SendClick();
        Assert.StartsWith("o*?", Tiles(gallery));
        gallery.tabsToggles[1].IsOn = true;
        gallery.Tiles[0].SendClick();
        Assert.Equal(("*!??????-", "transport_00", null), (Tiles(gallery), Inventory.Transport.GetCurrent(), Inventory.TemporaryTranport));

        Press(gallery.closeButton);
        Play(1);
        var lobby = ((MetagameRoom)Env.Instance.Rooms.CurrentRoom!).Controller!;
        Assert.Equal("skin_04", lobby.characterPivot.GetComponentInChildren<SkinAsset>()!.Info.AssetID);
        Assert.Equal("o*??????????------", Tiles(Open()));
    }

    [Fact]
    public void AVideoMakesUpWhatIsMissing()
    {
        Inventory.Coins.Count = 500;
        var gallery = Open();
        FailVideos(gallery.rewardedVideoAdvertisingButton);
        Assert.False(gallery.randomRewardButton.AcceptsInput);
        gallery.rewardedVideoAdvertisingButton.rewardButton!.Click();
        Assert.Equal((650, true), (Coins, gallery.randomRewardButton.AcceptsInput));
        Play(2);
        PlayWithoutAllocating();
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1900, 720)]
    public void ThePagesFollowThePointerInEveryWindow(int width, int height)
    {
        Screen.Resize(width, height);
        var pager = Open().horizontalScroll;
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        Pointers.Report(0, middle, true);
        Play();
        float before = PageXAfterDragging(30);
        Assert.Equal(before - 100, PageXAfterDragging(130), 2f);

        float PageXAfterDragging(float pixels)
        {
            Pointers.Report(0, middle - new Vector2(pixels, 0), true);
            Play();
            return Canvas.Of(pager.Transform)!.Camera.WorldToScreen(pager.Childs[0].Position).X;
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(300, 1000)]
    public void ARewardCoversTheCloseButtonInTheCornerOfTheWindow(int width, int height)
    {
        Screen.Resize(width, height);
        var gallery = Open();
        var corner = gallery.Canvas.Camera.WorldToScreen(gallery.closeButton.Rect.WorldCenter).AsVector2();
        Assert.True(Picking.Find(corner)!.IsDescendantOf(gallery.Transform));
        Press(gallery.randomRewardButton);
        Play(1);
        Assert.True(Picking.Find(corner)!.IsDescendantOf(Popup!.Transform));
    }

    [Fact]
    public void OnlyALongDragTurnsThePage()
    {
        var gallery = Open();
        foreach (var (distance, page) in new[] { (-40f, 0), (40f, 0), (200f, 0), (-200f, 1), (40f, 1), (-200f, 1), (200f, 0) })
        {
            Drag(gallery, distance);
            Assert.Equal(page, gallery.horizontalScroll.CurrentIndex);
        }
    }

    [Fact]
    public void TheMouseWheelTurnsOnePageAndWaitsForTheGlide()
    {
        var pager = Open().horizontalScroll;
        Pointers.Report(0, Canvas.ScreenSize * Canvas.PixelsPerUnit / 2, false);
        foreach (var (notches, pause, page) in new[] { (-3, 0f, 1), (1, 1f, 1), (1, 0f, 0) })
        {
            Pointers.ReportScroll(0, new(0, notches));
            Play();
            Assert.Equal(page, pager.CurrentIndex);
            Play(pause);
        }
    }

    [Fact]
    public void AClickOnADotTurnsToItsPage()
    {
        var pager = Open().horizontalScroll;
        var dots = (RectTransform)pager.paginationDots.Transform;
        var middle = dots.ScreenCenter();
        foreach (var (offset, page) in new[] { (20f, 1), (-20f, 0) })
        {
            foreach (bool isDown in new[] { true, false })
            {
                Pointers.Report(0, new(middle.X + offset * Canvas.PixelsPerUnit, middle.Y), isDown);
                Play();
            }
            Assert.Equal(page, pager.CurrentIndex);
        }
    }

    [Theory]
    [InlineData(GalleryFillMode.None, 0, 8)]
    [InlineData(GalleryFillMode.AddCount, 3, 11)]
    [InlineData(GalleryFillMode.MatchCount, 10, 10)]
    [InlineData(GalleryFillMode.MatchCount, 5, 8)]
    [InlineData(GalleryFillMode.Fit, 0, 8)]
    public void AVerticalGalleryIsPaddedAsItsTabsSay(GalleryFillMode mode, int count, int tiles)
    {
        var gallery = Open(new GallerySettings
        {
            RowsCount = 4,
            ScrollDirection = GalleryScrollDirection.Vertical,
            SelectedTab = 1,
            GetCurrency = Settings.GetCurrency,
            OnDataPrepared = tabs =>
            {
                tabs[1].fillMode = mode;
                tabs[1].fillCount = count;
            },
        });
        Assert.Equal(tiles, gallery.gridLayoutGroup.GetComponentsInChildren<GalleryItem>().Count);
    }

    [Fact]
    public void FillerTilesLastUntilThePagerIsHidden()
    {
        var gallery = Open();
        int TileCount() => gallery.GetComponentsInChildren<GalleryItem>(includeInactive: true).Count;
        int own = TileCount();
        gallery.GetComponentInChildren<HorizontalScrollInitializer>()!.Init(4);
        Assert.Equal(own + 5 + 9, TileCount());
        Press(gallery.closeButton);
        Play();
        Assert.Equal(own, TileCount());
    }
}
