/*
 * Answers lookups of content entries from one ContentLibrary, which the constructor loads once and
 * which nothing replaces later. If the path has no "Resources" in it, the field stays null, and
 * the lookups then give empty lists or null instead of failing. The GetItems overloads all lead to
 * the one that takes a type name and a predicate. The typed single-item lookups search the
 * library's own list through ItemsOf, keyed by the class's full name, so an asset class's
 * namespace is part of its key.
 */
using Engine;

/// <inheritdoc cref="IContentManager"/>
public sealed class ContentManager : IContentManager
{
    /// <summary>The extension of settings files such as the library's.</summary>
    public const string SCRIPTABLE_OBJECT_EXTENSION = ".json";

    const string RESOURCES_FOLDER_NAME = "Resources", SCRIPTABLE_OBJECT_LIBRARY_NAME = "ContentItemsLibrary";

    readonly ContentLibrary? library;

    /// <param name="contentLibraryPath">The library's folder, from "Resources" on.</param>
    public ContentManager(string contentLibraryPath)
    {
        string path = $"{contentLibraryPath}/{SCRIPTABLE_OBJECT_LIBRARY_NAME}";
        // Cuts the path down to what follows the last "Resources" and its slash.
        // "Game/Resources/Content" becomes "Game/Resources/Content/ContentItemsLibrary", the match
        // starts at 5, and the slice from 5 + 9 + 1 = 15 is "Content/ContentItemsLibrary".
        int start = path.LastIndexOf(RESOURCES_FOLDER_NAME, StringComparison.Ordinal);
        if (start < 0) Log.Error($"Can not find content library on path: {path}");
        else library = Assets.Load<ContentLibrary>(path[(start + RESOURCES_FOLDER_NAME.Length + 1)..]);
    }

    public List<ContentItemDescription> GetItems<T>(Predicate<ContentItemDescription>? filter = null) where T : ContentAsset =>
        GetItems(typeof(T).FullName!, filter);

    public List<ContentItemDescription> GetItems(string assetType, Predicate<ContentItemDescription>? filter = null)
    {
        var items = library?.GetItems(assetType) ?? [];
        return filter == null ? items : items.FindAll(filter);
    }

    public List<ContentItemDescription> GetItems<T>(bool receivableOnly) where T : ContentAsset =>
        GetItems(typeof(T).FullName!, receivableOnly);

    public List<ContentItemDescription> GetItems(string assetType, bool receivableOnly) =>
        GetItems(assetType, item => !receivableOnly || !item.AssetInfo.CannotBeReceived);

    public ContentItemDescription? GetItem(string assetID) => library?.GetItem(assetID);

    public ContentItemDescription? GetItem<T>(string itemID) where T : ContentAsset =>
        ItemsOf<T>().Find(item => item.AssetInfo.AssetID == itemID);

    public ContentItemDescription? GetItem<T>(int order) where T : ContentAsset => ItemsOf<T>().Find(item => item.Order == order);

    /// <summary>
    /// With 5 items, index 7 gives item 2. The index must not be negative, because % keeps the sign
    /// in C#.
    /// </summary>
    public ContentItemDescription GetEndToEndNumberingItem<T>(int index) where T : ContentAsset => ItemsOf<T>()[index % ItemsOf<T>().Count];

    public int GetItemsCount<T>() where T : ContentAsset => ItemsOf<T>().Count;

    public List<string> GetContentTypes() => library?.GetContentTypes() ?? [];

    /// <summary>The library's own list, not a copy: don't change it.</summary>
    List<ContentItemDescription> ItemsOf<T>() => library?.ItemsByType.GetValueOrDefault(typeof(T).FullName!) ?? [];
}
