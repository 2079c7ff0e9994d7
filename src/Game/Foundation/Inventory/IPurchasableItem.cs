/// <summary>
/// The owned, current and known item ids of one kind. A kind may keep only some of these; the others answer false, null or empty.
/// </summary>
public interface IPurchasableItem
{
    bool IsPurchased(string id);

    /// <summary>The owned ids in the order obtained; null if the kind keeps no list.</summary>
    List<string>? GetAllPurchased();

    /// <summary>False if it was owned already.</summary>
    bool TryAddPurchased(ContentItemDescription item);
    bool TryAddPurchased(string id);

    /// <summary>The receivable items that aren't owned, in the library's order.</summary>
    List<ContentItemDescription> GetAllUnpurchased();
    ContentItemDescription? GetUnpurchasedAt(int index);
    ContentItemDescription? GetUnpurchasedAtOrLast(int index);

    string? GetRandomPurchased();
    ContentItemDescription? GetRandomPurchasedDescriptor();
    ContentAsset? LoadRandomPurchased();
    ContentAsset? LoadAndInstantiateRandomPurchased();
    TT? LoadRandomPurchased<TT>() where TT : ContentAsset;
    TT? LoadAndInstantiateRandomPurchased<TT>() where TT : ContentAsset;

    bool IsCurrent(string id);

    /// <summary>Doesn't check ownership, since an item may be lent. False if the kind has no current item.</summary>
    bool TrySetCurrent(ContentItemDescription item);
    bool TrySetCurrent(string id);
    string? GetCurrent();
    ContentItemDescription? GetCurrentItemDescriptor();
    ContentAsset? LoadCurrentItem();
    ContentAsset? LoadAndInstantiateCurrentItem();
    TT? LoadCurrentItem<TT>() where TT : ContentAsset;
    TT? LoadAndInstantiateCurrentItem<TT>() where TT : ContentAsset;

    /// <summary>Whether any of them was never shown as new.</summary>
    bool HasUnknownItems(IReadOnlyList<string> ids);
    bool AddKnown(IReadOnlyList<string> ids);
}
