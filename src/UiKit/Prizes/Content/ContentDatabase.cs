using Engine;
using Modules.General.InitializationQueue;

namespace Modules.UiKit;

/// <summary>Finds items by their identifiers.</summary>
public interface IContentDatabase
{
    IContentItem? Get(string id);
}

/// <summary>A list of items as an asset. The start queue makes it the database if it is named there.</summary>
[InitQueueService(690, typeof(IContentDatabase))]
public abstract class ContentDatabase<TItem> : SettingsAsset, IContentDatabase where TItem : class, IContentItem
{
    [Authored] protected List<TItem> items = [];

    public List<TItem> Items => items;

    /// <summary>The first item with that id; null, with a note in the log, for an unknown id.</summary>
    public virtual IContentItem? Get(string id)
    {
        foreach (var item in items) if (item.Id == id) return item;
        CustomDebug.Log($"Missing content with id: {id}");
        return null;
    }
}

/// <summary>For a game that keeps its items in the plain form.</summary>
public sealed class DefaultContentDatabase : ContentDatabase<ContentItem>;
