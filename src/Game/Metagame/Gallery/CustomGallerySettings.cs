/*
 * Gives the gallery its layout options, its coin balance and the callbacks that tie it to the
 * player's inventory. OnDataPreparedHandler copies ownership and the current choice from the
 * inventory into the tiles, while ItemOpenedHandler and OnItemSelectedHandler carry changes the
 * other way, finding the right collection through CollectionOf. The object holds no state of its
 * own: Env.Instance is read again on each access.
 */
using Modules.UiKit;

/// <summary>The game's gallery: pages of nine, with the first two tabs bound to the inventory's skins and transports.</summary>
public sealed class CustomGallerySettings : IGallerySettings
{
    public string? BeforeScreenAdPlacement => "GalleryOpen";
    public string? AfterScreenAdPlacement => "GalleryClose";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;
    public int RowsCount => 3;
    public GalleryScrollDirection ScrollDirection => GalleryScrollDirection.Horizontal;
    public string? Title => " 收藏品 ";
    public int SelectedTab => 0;
    public Action<string, Reward>? OnItemOpened => ItemOpenedHandler;
    public Action<string, Reward>? OnItemSelected => OnItemSelectedHandler;
    public Action<List<GalleryTabData>>? OnDataPrepared => OnDataPreparedHandler;
    public int Reward => Env.Instance.ABTestData.gallerySkinRewardedVideoReward;
    public Action<string, int>? AdvertisingRewardCallback => static (_, _) => { };
    public Action<int> AddCurrency => AddCurrencyHandler;
    public Func<int> GetCurrency => static () => Inventory.Coins.Count;

    static Inventory Inventory => Env.Instance.Inventory;

    /// <summary>Whether the player owns a skin or transport that he has not seen in the gallery yet.</summary>
    public bool HasNewContent() =>
        Inventory.Skin.HasUnknownItems(OwnedIds(Inventory.Skin)) || Inventory.Transport.HasUnknownItems(OwnedIds(Inventory.Transport));

    /// <summary>
    /// Covers artifacts and pets too, although HasNewContent asks about skins and transports alone.
    /// </summary>
    public void SetAllNewContentsAsKnowed()
    {
        Inventory.Skin.AddKnown(OwnedIds(Inventory.Skin));
        Inventory.Transport.AddKnown(OwnedIds(Inventory.Transport));
        Inventory.Artifact.AddKnown(OwnedIds(Inventory.Artifact));
        Inventory.Pet.AddKnown(OwnedIds(Inventory.Pet));
    }

    /// <summary>The pool must list skins first and transports second.</summary>
    public void OnDataPreparedHandler(List<GalleryTabData> tabs)
    {
        // Tabs are told apart by position alone, so a reordered pool would bind skins to the wrong
        // collection. Tabs after the second stay as they came.
        PrepareSkins(tabs[0]);
        PrepareTransports(tabs[1]);
    }

    public void ItemOpenedHandler(string tabId, Reward reward)
    {
        // An unknown id, or a kind without a collection, changes nothing.
        if (CollectionOf(reward) is not { } collection) return;
        collection.TryAddPurchased(reward.Id);
        collection.TrySetCurrent(reward.Id);
        // Marked as known at once, so that an item just revealed here doesn't count as new content
        // afterwards.
        collection.AddKnown([reward.Id]);
    }

    public void OnItemSelectedHandler(string tabId, Reward reward)
    {
        var collection = CollectionOf(reward);
        // The temporary transport gives way only when a transport was really made current; picking
        // a skin, or a choice that the collection turns down, leaves it in place.
        if (collection?.TrySetCurrent(reward.Id) == true && collection == Inventory.Transport) Inventory.SetTemporaryTransport(null);
    }

    public void AddCurrencyHandler(int amount) => Inventory.Coins.TryAdd(amount);

    static void PrepareSkins(GalleryTabData tab) => Bind(tab, Inventory.Skin);

    static void PrepareTransports(GalleryTabData tab) => Bind(tab, Inventory.Transport);

    static void Bind(GalleryTabData tab, IPurchasableItem collection)
    {
        tab.fillMode = GalleryFillMode.Fit;
        foreach (var tile in tab.itemsData)
        {
            tile.isOpened = collection.IsPurchased(tile.reward!.Id);
            tile.isSelected = collection.IsCurrent(tile.reward.Id);
            // Set on closed tiles as well; ownership shows in isOpened alone.
            tile.isSelectable = true;
        }
    }

    /// <summary>Null for an item of a kind that the inventory doesn't keep.</summary>
    static IPurchasableItem? CollectionOf(Reward reward) =>
        Env.Instance.Content.GetItem(reward.Id) is { } item ? Inventory.Items.GetValueOrDefault(item.AssetType) : null;

    /// <summary>
    /// Starts from the receivable assets and keeps the purchased ones, so an owned item that is not
    /// receivable is left out and can't raise the sign for new content.
    /// </summary>
    static List<string> OwnedIds<T>(PurchasableItem<T> collection) where T : ContentAsset =>
        Env.Instance.Content.GetItems<T>(receivableOnly: true).ConvertAll(static item => item.AssetInfo.AssetID)
            .FindAll(collection.IsPurchased);
}
