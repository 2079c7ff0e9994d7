using Engine;
using Modules.General.HelperClasses;

/// <summary>The catalogue of all items that the player can own or play, sorted by their order.</summary>
public sealed class ContentLibrary : SettingsAsset
{
    /// <summary>The asset path of the game's library, for content checks, which run without a content manager.</summary>
    public const string AssetPath = "Items/ContentItemsLibrary";

    [Authored] List<ContentItemDescription> items = [];

    /// <summary>Folders whose assets are all items, under their own names, with the class of those items.</summary>
    [Authored] Dictionary<string, string> folders = [];

    public IReadOnlyList<ContentItemDescription> Items => items;

    /// <summary>The items by full class name.</summary>
    public OrderedDictionary<string, List<ContentItemDescription>> ItemsByType { get; } = [];

    protected override void OnLoaded() =>
        SetElements(items.Concat(folders.SelectMany(folder => Assets.In(folder.Key).Select(name => Describe(name, folder.Value)))));

    static ContentItemDescription Describe(string asset, string type) =>
        new() { Asset = AssetLink.To(asset), AssetType = type, AssetInfo = new() { AssetID = Path.GetFileName(asset) } };

    public void SetElements(IEnumerable<ContentItemDescription> elements)
    {
        items = [.. elements.OrderBy(item => item.Order)];
        SegregateTypes();
        CheckIDs();
    }

    public int GetCount() => items.Count;

    public int GetCount<T>() where T : ContentAsset => ItemsByType.TryGetValue(typeof(T).FullName!, out var found) ? found.Count : 0;

    /// <summary>The first item of any class with that identifier.</summary>
    public ContentItemDescription? GetItem(string assetID) => items.Find(item => item.AssetInfo.AssetID == assetID);

    public List<ContentItemDescription> GetItems<T>() where T : ContentAsset => GetItems(typeof(T));

    public List<ContentItemDescription> GetItems(Type type) => GetItems(type.FullName!);

    /// <summary>A new list; empty for an unknown class.</summary>
    public List<ContentItemDescription> GetItems(string typeName) => ItemsByType.TryGetValue(typeName, out var found) ? [.. found] : [];

    public List<string> GetContentTypes() => [.. ItemsByType.Keys];

    public void SegregateTypes()
    {
        ItemsByType.Clear();
        foreach (var item in items)
        {
            ItemsByType.TryAdd(item.AssetType, []);
            ItemsByType[item.AssetType].Add(item);
        }
    }

    /// <summary>Logs an error for each duplicate id within a class, since only the first would ever be found.</summary>
    public void CheckIDs()
    {
        foreach (var itemsOfType in ItemsByType.Values)
        {
            var seen = new HashSet<string>();
            foreach (var item in itemsOfType)
                if (!seen.Add(item.AssetInfo.AssetID)) Log.Error($"Duplicated item ID found: {item.AssetInfo.AssetID}");
        }
    }
}
