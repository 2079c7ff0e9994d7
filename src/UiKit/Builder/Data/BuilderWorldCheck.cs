using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The content check that a world's template and the data file agree. The service relies on that without looking.</summary>
public static class BuilderWorldCheck
{
    public static void Run(BuilderController world, ContentReport report)
    {
        var data = BuilderData.Instance;
        var locations = world.GetComponentsInChildren<LocationController>(includeInactive: true);
        var groups = world.GetComponentsInChildren<ItemGroup>(includeInactive: true);
        var shelf = world.GetComponentInChildren<TrophyRoots>(includeInactive: true);

        foreach (string id in data.LocationIds) ExpectOne(locations.Count(one => one.LocationId == id), $"the location \"{id}\"", id);
        foreach (var location in locations) CheckDecor(location);
        foreach (var item in data.ItemsUnlockOrder) CheckItem(item);
        foreach (string id in groups.Select(group => group.ItemId).Except(data.GetAllItemIds()))
            Report($"The world has a plot for \"{id}\", which is no item.", "itemsUnlockOrder");
        foreach (string type in data.TrophyTypes)
            ExpectOne(shelf?.trophyRoots.Count(root => root.trophyType == type) ?? 0, $"the place of the trophy \"{type}\"", type);
        foreach (var anchor in world.GetComponentsInChildren<ItemGroupVfx>(includeInactive: true).SelectMany(vfx => vfx.anchors))
            if (!anchor.AllFxList().Contains(anchor.Shape))
                report.Add(nameof(BuilderVfxData), $"There are no effects for the shape \"{anchor.Shape}\".", "\"vfx\"");

        void CheckItem(ItemData item)
        {
            var own = groups.FindAll(group => group.ItemId == item.Id);
            ExpectOne(own.Count, $"the plot of \"{item.Id}\"", item.Id);
            if (own is not [var plot]) return;
            foreach (var variant in item.Variants)
            {
                int models = plot.variants.Count(model => model.variantId == variant.VariantId);
                ExpectOne(models, $"the model \"{variant.VariantId}\" of \"{item.Id}\"", item.Id);
            }
        }

        void CheckDecor(LocationController location)
        {
            string id = location.LocationId;
            foreach (var decor in location.GetComponentsInChildren<DecorObject>(includeInactive: true))
                if (decor.GetComponentInChildren<DecorItem>(includeInactive: true) == null)
                    Report($"The decor \"{decor.Name}\" of \"{id}\" has no items.", id);
            // An item's name is its save key within the location.
            var items = location.GetComponentsInChildren<DecorItem>(includeInactive: true);
            foreach (var (name, count) in items.CountBy(item => item.Name, StringComparer.OrdinalIgnoreCase))
                ExpectOne(count, $"the decor item \"{name}\" of \"{id}\"", id);
        }

        void ExpectOne(int count, string what, string near)
        {
            if (count != 1) Report($"The world must hold {what} once, but holds it {count} times.", near);
        }

        void Report(string problem, string near) => report.Add(nameof(BuilderData), problem, $"\"{near}\"");
    }
}
