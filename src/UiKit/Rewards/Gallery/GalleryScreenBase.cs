using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;
using Modules.General.Abstraction;

namespace Modules.UiKit;

/// <summary>
/// The collection: one tab for each visible list of the rewards pool, one tile for each item. Owned items can be selected, coins
/// open the next closed tile, and a video gives coins.
/// </summary>
public class GalleryScreenBase : UiScreen
{
    public const string ReceivedItemsKey = "gallery_received_items";

    [Authored] public Button closeButton = null!;
    [Authored] public MoneyWidget moneyWidget = null!;
    [Authored] public Label titleText = null!;

    /// <summary>For settings without a title.</summary>
    [Authored] public string title = "";

    /// <summary>In seconds.</summary>
    [Authored] public float delayBetweenItems = .2f, itemScaleAnimationTime = .3f;

    /// <summary>The closed look of placeholders.</summary>
    [Authored] public Sprite? temporalItemSprite;

    // One entry for each tab.
    [Authored] public List<Toggle> tabsToggles = [];
    [Authored] public List<Image> tabsInactiveIcons = [], tabsActiveIcons = [];
    [Authored] public List<SceneObject> tabsCheckGraphics = [], tabsNewIndicators = [];

    /// <summary>Tile templates: one for each toggle, or else the last one serves all tabs.</summary>
    [Authored] public List<GalleryItem> galleryItems = [];
    [Authored] public SceneObject buttonsContainer = null!;
    [Authored] public RewardedVideoAdvertisingButton rewardedVideoAdvertisingButton = null!;
    [Authored] public Label rewardedVideoPrice = null!;

    /// <summary>Opens the next closed tile for coins.</summary>
    [Authored] public Button randomRewardButton = null!;
    [Authored] public Label randomRewardPrice = null!;
    [Authored] public SceneObject randomRewardButtonInactiveIndicator = null!;
    [Authored] public int gridColumnsCount = 3;
    [Authored] public GalleryScrollDirection gridScrollDirection = GalleryScrollDirection.Vertical;
    [Authored] public ScrollView verticalScroll = null!;
    [Authored] public HorizontalScroll horizontalScroll = null!;

    /// <summary>The grid of the vertical layout.</summary>
    [Authored] public GridLayoutGroup gridLayoutGroup = null!;

    /// <summary>Width and height give the cell size, x and y the spacing.</summary>
    [Authored] public Rect cellSize3Columns, cellSize4Columns;

    /// <summary>The tiles created so far, by tab index.</summary>
    protected readonly Dictionary<int, List<GalleryItem>> itemsPool = [];
    protected List<GalleryTabData> galleryData = [];
    protected IGallerySettings settings = null!;
    protected int currentTabIndex = -1;

    SeenItems seenItems = null!;

    /// <summary>The popup of a bought item is still open.</summary>
    bool isPresentingItem;
    bool isVideoButtonLookStale;

    /// <summary>The tiles created for the current tab; those beyond its items are hidden.</summary>
    public IReadOnlyList<GalleryItem> Tiles => itemsPool[currentTabIndex];

    protected GalleryTabData CurrentTab => galleryData[currentTabIndex];

    bool IsPaged => gridScrollDirection == GalleryScrollDirection.Horizontal;

    int PageSize => gridColumnsCount * gridColumnsCount;

    public override void Initialize(IScreenSettings? screenSettings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(screenSettings, stateEvents);
        settings = (IGallerySettings)screenSettings!;
        seenItems = new();
        isPresentingItem = false;
        titleText.Text = string.IsNullOrEmpty(settings.Title) ? title : settings.Title;

        var tabs = GalleryCatalogue.PrepareData(RewardsPool.Service!);
        settings.OnDataPrepared?.Invoke(tabs);
        galleryData = [.. tabs.OrderBy(static tab => tab.order)];
        SetUpTabs();
        SetUpGrid();
        Fill();
        SetActiveTab(settings.SelectedTab);

        rewardedVideoAdvertisingButton.Initialize(RewardedVideoPlacements.Gallery);
        rewardedVideoPrice.Text = settings.Reward.ToString();
        moneyWidget.Initialize(settings.GetCurrency());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        randomRewardButton.Clicked += OnRandomRewardButtonClick;
        rewardedVideoAdvertisingButton.OnRewardedVideoButtonShow += OnRewardedVideoButtonShow;
        foreach (var (index, toggle) in tabsToggles.Index())
        {
            toggle.Changed += isOn =>
            {
                if (isOn) OnTabChanged(index, false);
            };
        }
    }

    protected override void OnShow()
    {
        base.OnShow();
        closeButton.Clicked += OnCloseButtonClick;
    }

    protected override void OnHide()
    {
        closeButton.Clicked -= OnCloseButtonClick;
        base.OnHide();
    }

    protected override void OnFrame()
    {
        if (!isVideoButtonLookStale) return;
        isVideoButtonLookStale = false;
        PlayRewardedButtonDisabled();
    }

    protected virtual void SetActiveTab(int index)
    {
        // First, or the toggle would lay the tab out too, and the second layout would lose its "new" marks.
        currentTabIndex = index;
        tabsToggles[index].IsOn = true;
        OnTabChanged(index, true);
    }

    /// <summary>Pads each tab with placeholders as its fill mode says.</summary>
    protected virtual void Fill()
    {
        int page = gridScrollDirection == GalleryScrollDirection.Vertical ? gridColumnsCount : PageSize;
        foreach (var tab in galleryData)
        {
            int count = tab.itemsData.Count;
            int missing = tab.fillMode switch
            {
                GalleryFillMode.AddCount => tab.fillCount,
                GalleryFillMode.MatchCount => tab.fillCount - count,
                GalleryFillMode.Fit => (page - count % page) % page,
                _ => 0,
            };
            for (int i = 0; i < missing; i++) tab.itemsData.Add(new() { isTemporal = true });
        }
    }

    /// <summary>Shows tile <paramref name="index"/> of the current tab; it pops in after those before it.</summary>
    protected virtual GalleryItem GetOrCreateItem(int index, Transform parent, GalleryItemData data)
    {
        var tiles = itemsPool[currentTabIndex];
        var template = galleryItems.Count == tabsToggles.Count ? galleryItems[currentTabIndex] : galleryItems[^1];
        if (tiles.Count <= index) tiles.Add(Instantiate(template, parent));
        var tile = tiles[index];
        data.isSelectable &= CurrentTab.isItemsSelectable;
        tile.Transform.SetParent(parent, keepWorldPose: false);
        // Tiles are placed in order, and those of other tabs are hidden.
        tile.Transform.SiblingIndex = parent.Children.Count - 1;
        tile.Initialize(data, _ => OnItemSelected(index), data.isTemporal ? temporalItemSprite : null);
        tile.SceneObject.SetActive(true);
        tile.ScaleIn(itemScaleAnimationTime).Delayed(delayBetweenItems * index);
        return tile;
    }

    protected virtual bool HasClosedItem(int tabIndex) => galleryData[tabIndex].itemsData.Exists(IsForSale);

    protected virtual void CheckButtons()
    {
        bool canOpen = HasClosedItem(currentTabIndex) && settings.GetCurrency() >= CurrentTab.unlockPrice;
        randomRewardButton.Interactable = canOpen;
        randomRewardButtonInactiveIndicator.SetActive(!canOpen);
        isVideoButtonLookStale = true;
    }

    /// <summary>Animates the video button only while the player can't buy a tile. It stays clickable either way.</summary>
    protected virtual void PlayRewardedButtonDisabled()
    {
        if (rewardedVideoAdvertisingButton.rewardButton is not { } button) return;
        bool isQuiet = randomRewardButton.Interactable;
        button.GetComponent<ButtonFeedback>()?.IgnoresPresses = isQuiet;
        button.GetComponent<Pulse>()?.Enabled = !isQuiet;
    }

    protected virtual void OnItemSelected(int index)
    {
        var items = CurrentTab.itemsData;
        for (int i = 0; i < items.Count; i++)
        {
            items[i].isSelected = i == index;
            Tiles[i].IsSelected = i == index;
        }
        var reward = items[index].reward!;
        RewardsPool.Service?.SetSelectedItem(CurrentTab.id, reward.Id);
        settings.OnItemSelected?.Invoke(CurrentTab.id, reward);
    }

    protected virtual void OnRandomRewardButtonClick()
    {
        var tab = CurrentTab;
        if (isPresentingItem || settings.GetCurrency() < tab.unlockPrice) return;
        int index = tab.itemsData.FindIndex(IsForSale);
        if (index >= 0)
        {
            var item = tab.itemsData[index];
            isPresentingItem = true;
            item.isOpened = true;
            settings.AddCurrency(-tab.unlockPrice);
            item.reward!.Grant(reward => settings.OnItemOpened?.Invoke(tab.id, reward));
            CreatePopupUnlock(new() { Reward = item.reward, OnScreenHide = () => OnRewardShown(index) });
        }
        CheckButtons();
    }

    protected virtual void CreatePopupUnlock(PopupUnlockSettings popupSettings) => UiManager?.Show(UiPopupType.Unlock, popupSettings, null);

    /// <summary>The popup of a bought item has closed: its tile opens and moves among the opened ones.</summary>
    protected virtual void OnRewardShown(int itemIndex)
    {
        if (!isPresentingItem) return;
        isPresentingItem = false;
        var item = CurrentTab.itemsData[itemIndex];
        Tiles[itemIndex].Open();
        moneyWidget.SetValueWithBounce(settings.GetCurrency());
        OnTabChanged(currentTabIndex, true);

        // The new layout has reset all tiles, so the celebration goes on at the item's new place.
        int sortedIndex = CurrentTab.itemsData.IndexOf(item);
        Tiles[sortedIndex].ScaleIn(itemScaleAnimationTime).Eased(Ease.OutBounce);
        Tiles[sortedIndex].confettiFX.Play();
        if (IsPaged) horizontalScroll.SetActiveIndex(sortedIndex / PageSize);
    }

    protected virtual void OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result != AdActionResultType.Success) return;
        settings.AddCurrency(settings.Reward);
        moneyWidget.SetValueWithBounce(settings.GetCurrency());
        moneyWidget.CreateVisualMoney(rewardedVideoAdvertisingButton.Transform);
        CheckButtons();
        settings.AdvertisingRewardCallback?.Invoke(RewardedVideoPlacements.Gallery, settings.Reward);
    }

    protected virtual void OnTabChanged(int index, bool forceRefresh)
    {
        if (index == currentTabIndex && !forceRefresh) return;
        currentTabIndex = index;
        tabsNewIndicators[index].SetActive(false);
        CurrentTab.itemsData.Sort(CompareItemData);
        for (int i = 0; i < tabsCheckGraphics.Count; i++) tabsCheckGraphics[i].SetActive(i == index);
        foreach (var tile in itemsPool.Values.SelectMany(static tiles => tiles))
        {
            tile.StopAnimations();
            tile.SceneObject.SetActive(false);
        }
        buttonsContainer.SetActive(CurrentTab.isButtonsVisible);
        PlaceTiles();
        randomRewardPrice.Text = CurrentTab.unlockPrice.ToString();
        CheckButtons();
    }

    /// <summary>A hook for subclasses that show the interstitial before the gallery themselves.</summary>
    protected virtual void GalleryOpenAd_OnShow(AdActionResultType result) { }

    /// <summary>The same for the interstitial after it.</summary>
    protected virtual void GalleryHideAd_OnShow(AdActionResultType result) { }

    protected virtual void OnCloseButtonClick() => CloseItself();

    /// <summary>Opened tiles first, then in the order of the list.</summary>
    protected virtual int CompareItemData(GalleryItemData x, GalleryItemData y) =>
        x.isOpened != y.isOpened ? y.isOpened.CompareTo(x.isOpened) : x.order.CompareTo(y.order);

    static bool IsForSale(GalleryItemData item) => !item.isOpened && !item.isTemporal;

    bool IsNew(GalleryItemData item, bool save) => item is { isOpened: true, reward: { } reward } && seenItems.IsNewItem(reward.Id, save);

    void SetUpTabs()
    {
        for (int i = 0; i < tabsToggles.Count; i++)
        {
            var tab = galleryData.ElementAtOrDefault(i);
            tabsToggles[i].SceneObject.SetActive(tab != null);
            if (tab == null) continue;
            if (tab.icon != null)
            {
                tabsActiveIcons[i].Sprite = tab.icon;
                tabsInactiveIcons[i].Sprite = tab.icon;
            }
            tabsNewIndicators[i].SetActive(tab.itemsData.Exists(item => IsNew(item, save: false)));
            itemsPool.TryAdd(i, []);
        }
    }

    void SetUpGrid()
    {
        if (settings.RowsCount > 0) gridColumnsCount = settings.RowsCount;
        if (settings.ScrollDirection != GalleryScrollDirection.Default) gridScrollDirection = settings.ScrollDirection;
        ApplyCellSize(gridLayoutGroup);
        verticalScroll.SceneObject.SetActive(gridScrollDirection == GalleryScrollDirection.Vertical);
        horizontalScroll.SceneObject.SetActive(IsPaged);
    }

    void ApplyCellSize(GridLayoutGroup grid)
    {
        grid.Columns = gridColumnsCount;
        if (gridColumnsCount is not (3 or 4)) return;
        var cell = gridColumnsCount == 3 ? cellSize3Columns : cellSize4Columns;
        grid.CellSize = cell.Size;
        grid.Spacing = cell.Min;
    }

    void PlaceTiles()
    {
        var items = CurrentTab.itemsData;
        if (IsPaged)
        {
            horizontalScroll.Initialize((items.Count + PageSize - 1) / PageSize);
            foreach (var page in horizontalScroll.Childs) ApplyCellSize(page.GetComponent<GridLayoutGroup>()!);
        }
        else verticalScroll.NormalizedPosition = Vector2.UnitY;
        for (int i = 0; i < items.Count; i++)
        {
            var tile = GetOrCreateItem(i, IsPaged ? horizontalScroll.Childs[i / PageSize] : gridLayoutGroup.Transform, items[i]);
            if (IsNew(items[i], save: true)) tile.newItemIndicator.SetActive(true);
        }
    }
}
