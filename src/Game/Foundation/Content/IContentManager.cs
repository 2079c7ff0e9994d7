/// <summary>
/// Finds the items of the content library: by their class, or the full name of it, and by identifier. Nothing is loaded
/// for that. Lists are the caller's own.
/// </summary>
public interface IContentManager
{
    List<ContentItemDescription> GetItems<T>(Predicate<ContentItemDescription>? filter = null) where T : ContentAsset;
    List<ContentItemDescription> GetItems(string assetType, Predicate<ContentItemDescription>? filter = null);

    /// <param name="receivableOnly">Leave out what can't be won or bought.</param>
    List<ContentItemDescription> GetItems<T>(bool receivableOnly) where T : ContentAsset;
    List<ContentItemDescription> GetItems(string assetType, bool receivableOnly);

    /// <summary>The first item of any class with that identifier.</summary>
    ContentItemDescription? GetItem(string assetID);
    ContentItemDescription? GetItem<T>(string itemID) where T : ContentAsset;
    ContentItemDescription? GetItem<T>(int order) where T : ContentAsset;

    /// <summary>Counts on from the first item after the last one.</summary>
    ContentItemDescription GetEndToEndNumberingItem<T>(int index) where T : ContentAsset;
    int GetItemsCount<T>() where T : ContentAsset;
    List<string> GetContentTypes();
}
