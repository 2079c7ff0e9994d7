/*
 * Keeps which items of one kind of content asset are owned, known and current, and loads them on
 * request. Preferences hold just IDs: each lookup goes through Find to the content manager,
 * restricted to T, and yields null if the ID is null. The constructor decides which parts a kind
 * has. A null list or current item switches the related methods off, so they return null, false or
 * an empty list instead of throwing. The record of the last item obtained comes from the caller
 * and is shared between kinds.
 */
using Engine;

/// <inheritdoc cref="IPurchasableItem"/>
public sealed class PurchasableItem<T> : IPurchasableItem where T : ContentAsset
{
    const string PREFS_PREFIX = "PurchasableItem_";

    readonly StorableStringList? purchasedList, knownItems;
    readonly StorableString? currentItem;
    readonly StorableString lastPurchasedItemLink;
    readonly IContentManager content;

    /// <param name="kind">Part of the preference keys.</param>
    /// <param name="lastPurchasedItemLink">The record of the last item obtained, shared by all kinds.</param>
    /// <param name="currentItemID">The default; null for a kind without a current item.</param>
    /// <param name="DefaultPurchasedItemIDs">Null for a kind without lists of owned and known items.</param>
    public PurchasableItem(IContentManager content, string kind, StorableString lastPurchasedItemLink, string? currentItemID,
        string[]? DefaultPurchasedItemIDs)
    {
        // Must be set before LoadCurrent runs, because that checks the saved ID through Find,
        // which reads this field.
        this.content = content;
        this.lastPurchasedItemLink = lastPurchasedItemLink;
        if (currentItemID != null) currentItem = LoadCurrent($"{PREFS_PREFIX}current_{kind}", currentItemID);
        if (DefaultPurchasedItemIDs == null) return;
        purchasedList = new($"{PREFS_PREFIX}purchased_{kind}", DefaultPurchasedItemIDs);
        // Starts from the same defaults as the owned items, so these don't count as unknown.
        // Afterwards the two lists change independently: buying an item doesn't make it known.
        knownItems = new($"{PREFS_PREFIX}known_{kind}", DefaultPurchasedItemIDs);
    }

    public bool IsPurchased(string id) => purchasedList?.Contains(id) == true;

    /// <summary>
    /// A copy, so callers can change it without touching the stored list. Null means that the kind
    /// has no lists, while an empty list means that nothing is owned.
    /// </summary>
    public List<string>? GetAllPurchased() => purchasedList == null ? null : [.. purchasedList.Value];

    public bool TryAddPurchased(ContentItemDescription item) => TryAddPurchased(item.AssetInfo.AssetID);

    public bool TryAddPurchased(string id)
    {
        // A duplicate leaves the record of the last item untouched.
        if (purchasedList == null || IsPurchased(id)) return false;
        purchasedList.Add(id);
        lastPurchasedItemLink.Value = id;
        return true;
    }

    public void RemovePurchased(string id)
    {
        if (purchasedList == null || !IsPurchased(id)) return;
        purchasedList.Remove(id);
        // The record may belong to another kind, so it changes only if it names the removed item.
        // With a and b owned and b recorded, removing b records a.
        if (lastPurchasedItemLink.Value == id) lastPurchasedItemLink.Value = purchasedList.LastOrDefault();
    }

    /// <summary>
    /// Built anew on each call, so an index into it shifts once an item is bought. For a kind
    /// without lists nothing counts as owned, and all receivable items are returned.
    /// </summary>
    public List<ContentItemDescription> GetAllUnpurchased() =>
        content.GetItems<T>(item => !item.AssetInfo.CannotBeReceived && !IsPurchased(item.AssetInfo.AssetID));

    public ContentItemDescription? GetUnpurchasedAt(int index) => GetAllUnpurchased().ElementAtOrDefault(index);

    /// <summary>
    /// With three items left, index 1 gives the second, index 5 the third, and -1 null. If index 0
    /// finds nothing, the list is empty and there is no last item to fall back on.
    /// </summary>
    public ContentItemDescription? GetUnpurchasedAtOrLast(int index) =>
        GetUnpurchasedAt(index) ?? (index > 0 ? GetAllUnpurchased().LastObject() : null);

    /// <summary>A new list: the owned items in the order obtained, then the others as given.</summary>
    public List<ContentItemDescription> SortByPurchasingOrder(List<ContentItemDescription> items)
    {
        if (purchasedList == null) return [];
        // Walks the owned IDs, not the items, to get the order. IDs that are missing from the
        // given items become null and are dropped by OfType. Owned b, a and items a, b, c give b,
        // a, c.
        var owned = purchasedList.Value.Select(id => items.Find(item => item.AssetInfo.AssetID == id)).OfType<ContentItemDescription>();
        return [.. owned, .. items.Where(item => !IsPurchased(item.AssetInfo.AssetID))];
    }

    public string? GetRandomPurchased() => purchasedList?.GetRandom();
    public ContentItemDescription? GetRandomPurchasedDescriptor() => Find(GetRandomPurchased());
    public T? LoadRandomPurchased() => GetRandomPurchasedDescriptor()?.Load<T>();
    public T? LoadAndInstantiateRandomPurchased() => GetRandomPurchasedDescriptor()?.LoadAndInstantiate<T>();
    /// <summary>
    /// Loads the item as T first; the result is null if the asset isn't a TT.
    /// </summary>
    public TT? LoadRandomPurchased<TT>() where TT : ContentAsset => LoadRandomPurchased() as TT;
    public TT? LoadAndInstantiateRandomPurchased<TT>() where TT : ContentAsset => LoadAndInstantiateRandomPurchased() as TT;
    ContentAsset? IPurchasableItem.LoadRandomPurchased() => LoadRandomPurchased();
    ContentAsset? IPurchasableItem.LoadAndInstantiateRandomPurchased() => LoadAndInstantiateRandomPurchased();

    public bool IsCurrent(string id) => currentItem != null && currentItem.Value == id;

    public bool TrySetCurrent(ContentItemDescription item) => TrySetCurrent(item.AssetInfo.AssetID);

    public bool TrySetCurrent(string id)
    {
        if (currentItem == null) return false;
        currentItem.Value = id;
        return true;
    }

    public string? GetCurrent() => currentItem?.Value;
    public ContentItemDescription? GetCurrentItemDescriptor() => Find(GetCurrent());
    public T? LoadCurrentItem() => GetCurrentItemDescriptor()?.Load<T>();
    public T? LoadAndInstantiateCurrentItem() => GetCurrentItemDescriptor()?.LoadAndInstantiate<T>();
    public TT? LoadCurrentItem<TT>() where TT : ContentAsset => LoadCurrentItem() as TT;
    public TT? LoadAndInstantiateCurrentItem<TT>() where TT : ContentAsset => LoadAndInstantiateCurrentItem() as TT;
    ContentAsset? IPurchasableItem.LoadCurrentItem() => LoadCurrentItem();
    ContentAsset? IPurchasableItem.LoadAndInstantiateCurrentItem() => LoadAndInstantiateCurrentItem();

    public bool HasUnknownItems(IReadOnlyList<string> ids) => knownItems != null && ids.Any(id => !knownItems.Contains(id));

    public bool AddKnown(IReadOnlyList<string> ids)
    {
        // Has to be asked before the loop, which makes all these IDs known.
        bool hasUnknown = HasUnknownItems(ids);
        foreach (string id in ids) knownItems?.Add(id);
        return hasUnknown;
    }

    public void RemoveKnown(IReadOnlyList<string> ids)
    {
        foreach (string id in ids) knownItems?.Remove(id);
    }

    StorableString LoadCurrent(string key, string defaultId)
    {
        // A saved ID without an item is dropped before StorableString reads the key, so the
        // default takes its place. The default itself isn't looked up.
        if (Preferences.GetString(key, null) is { } id && Find(id) == null) Preferences.Drop(key, $"There is no item \"{id}\".");
        return new(key, defaultId);
    }

    ContentItemDescription? Find(string? id) => id == null ? null : content.GetItem<T>(id);
}
