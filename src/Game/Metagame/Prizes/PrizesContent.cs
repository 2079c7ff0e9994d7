/*
 * Loads the rewards pool and the content library and compares them, adding a line to the report
 * for each mismatch. It looks for missing lists first, then for rewards that can't be found or
 * presented, and last for skins and transports that the gallery doesn't offer.
 */
using Content;
using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>Checks that the rewards pool has what the screens ask for, and that every skin and transport can be had.</summary>
sealed class PrizesContent : ContentModule
{
    const string PoolAsset = "Items/RewardsPool";

    public override void Check(ContentReport report)
    {
        var pool = Assets.Load<RewardsPool>(PoolAsset)!;
        var library = Assets.Load<ContentLibrary>(ContentLibrary.AssetPath)!;
        foreach (string list in PrizeLists.All.Except(pool.Rewards.Keys))
            report.Add(PoolAsset, $"The list \"{list}\" is missing; it may be empty.");
        // Distinct reports an id once, even if several lists hold it.
        foreach (string id in pool.Rewards.Values.SelectMany(static list => list).Select(static entry => entry.Id).Distinct())
        {
            if (library.GetItem(id) is not { } item) report.Add(PoolAsset, $"The content library has no item \"{id}\".", id);
            else if (item.Load<IPreviewableItem>() == null) report.Add(PoolAsset, $"The popup \"Unlock\" can't present \"{id}\".", id);
        }

        // The order in PoolsList matters: the first visible list is checked against the skins and
        // the second against the transports.
        var tabs = pool.PoolsList.Where(static list => list.Value.IsVisibleInGallery).Select(static list => list.Key).ToList();
        CheckTab(0, library.GetItems<SkinAsset>());
        CheckTab(1, library.GetItems<TransportAsset>());

        void CheckTab(int index, List<ContentItemDescription> items)
        {
            // A tab without an entry in Rewards counts as empty, so each receivable item of its
            // kind is reported.
            var tiles = pool.Rewards.GetValueOrDefault(tabs.ElementAtOrDefault(index) ?? "", []);
            foreach (var info in items.Select(static item => item.AssetInfo).Where(static info => !info.CannotBeReceived))
            {
                // An inactive entry counts as missing.
                if (!tiles.Exists(entry => entry.Id == info.AssetID && entry.IsActive))
                    report.Add(PoolAsset, $"\"{info.AssetID}\" is missing from tab {index + 1} of the gallery, so nobody can choose it.");
            }
        }
    }
}
