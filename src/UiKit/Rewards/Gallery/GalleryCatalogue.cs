/*
 * Turns the pool's lists into the tab and tile data that the gallery screen pads, sorts and shows.
 * PrepareData picks the lists and copies their settings, and TilesOf builds the tiles of each from
 * its entries, the content database and the pool's record of received and selected items.
 */
using Modules.General;

namespace Modules.UiKit;

/// <summary>Reads the gallery's tabs from the rewards pool.</summary>
static class GalleryCatalogue
{
    /// <summary>One tab for each list that is visible in the gallery, in the pool's order.</summary>
    public static List<GalleryTabData> PrepareData(IRewardsPool pool) =>
    [
        .. pool.PoolsList.Where(list => list.Value.IsVisibleInGallery && pool.Rewards.ContainsKey(list.Key))
            .Select(list => new GalleryTabData
            {
                id = list.Key,
                order = list.Value.Order,
                icon = list.Value.Icon,
                unlockPrice = list.Value.UnlockPrice,
                isButtonsVisible = list.Value.IsPurchasableInGallery,
                isItemsSelectable = list.Value.IsItemsSelectable,
                itemsData = TilesOf(pool, list.Key),
            }),
    ];

    static List<GalleryItemData> TilesOf(IRewardsPool pool, string list)
    {
        var database = Services.GetRequiredService<IContentDatabase>();
        string? selectedId = pool.GetSelectedItem(list);
        List<GalleryItemData> tiles = [];
        foreach (var entry in pool.Rewards[list])
        {
            // An entry without a database item, or an inactive one, gets no tile even if the
            // player has received it.
            if (database.Get(entry.Id) is not { } item || !entry.IsActive) continue;
            bool isReceived = pool.IsReceived(entry.Id);
            // Premium items appear only once received, so none is ever a closed tile that coins
            // could open. Skipped entries leave no gap in the order: if the second of three is
            // skipped, the others get 0 and 1.
            if (item.IsPremium && !isReceived) continue;
            tiles.Add(new()
            {
                reward = Reward.CreateFromRewardInfo(entry),
                order = tiles.Count,
                isPremium = item.IsPremium,
                isOpened = isReceived,
                isSelected = entry.Id == selectedId,
            });
        }
        return tiles;
    }
}
