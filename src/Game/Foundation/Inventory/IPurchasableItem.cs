/// <summary>
/// What the player has of one kind of items, by identifier: those owned, the one in use, and those already shown as new.
/// A kind may do without some of these; then their answers are no, none or empty.
/// </summary>
public interface IPurchasableItem
{
    bool IsPurchased(string id);

    /// <summary>In the order in which they came; none if the kind keeps no list.</summary>
    List<string>? GetAllPurchased();

    /// <summary>False if it was owned already.</summary>
    bool TryAddPurchased(ContentItemDescription item);
    bool TryAddPurchased(string id);

    /// <summary>What the player can still get, in the library's order.</summary>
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

    /// <summary>It need not be owned: some are lent.</summary>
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
