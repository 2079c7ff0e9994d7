using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>The items that the gallery has shown as opened before, and that are therefore no longer marked as new.</summary>
sealed class SeenItems
{
    readonly List<string> receivedItems = CustomPlayerPrefs.GetObjectValue<List<string>>(GalleryScreenBase.ReceivedItemsKey, null) ?? [];

    /// <summary>True for an item that wasn't seen yet, unless the player has had it from the start.</summary>
    /// <param name="id">The content id.</param>
    /// <param name="save">Record it as seen.</param>
    public bool IsNewItem(string id, bool save)
    {
        if (receivedItems.Contains(id)) return false;
        if (save)
        {
            receivedItems.Add(id);
            CustomPlayerPrefs.SetObjectValue(GalleryScreenBase.ReceivedItemsKey, receivedItems);
        }
        return RewardsPool.Service?.InitiallyOpenedRewardsIds.Contains(id) != true;
    }
}
