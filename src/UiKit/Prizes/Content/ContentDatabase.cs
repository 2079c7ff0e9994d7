using Engine;
using Modules.General.InitializationQueue;

namespace Modules.UiKit;

/// <summary>The lookup of content items by id.</summary>
public interface IContentDatabase
{
    IContentItem? Get(string id);
}

/// <summary>A settings asset of content items. The initialization queue registers it if its configuration names it.</summary>
[InitQueueService(690, typeof(IContentDatabase))]
public abstract class ContentDatabase<TItem> : SettingsAsset, IContentDatabase where TItem : class, IContentItem
{
    [Authored] protected List<TItem> items = [];

    public List<TItem> Items => items;

    /// <summary>The first item with that id; null, with a log line, for an unknown id.</summary>
    public virtual IContentItem? Get(string id)
    {
        foreach (var item in items) if (item.Id == id) return item;
        CustomDebug.Log($"Missing content with id: {id}");
        return null;
    }
}

/// <summary>The database of plain <see cref="ContentItem"/> records.</summary>
public sealed class DefaultContentDatabase : ContentDatabase<ContentItem>;
