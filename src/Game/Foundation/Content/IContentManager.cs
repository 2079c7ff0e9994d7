/// <summary>The lookup service of the content library, by asset class or id. It loads no assets, and every list is a new one.</summary>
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

    /// <summary>The item at an index modulo the number of items. The class must have items.</summary>
    ContentItemDescription GetEndToEndNumberingItem<T>(int index) where T : ContentAsset;
    int GetItemsCount<T>() where T : ContentAsset;
    List<string> GetContentTypes();
}
