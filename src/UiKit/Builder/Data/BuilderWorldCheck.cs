using Engine;
using Engine.Physics;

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
        foreach (var location in locations) CheckLocation(location);
        foreach (var item in data.ItemsUnlockOrder) CheckItem(item);
        foreach (string id in groups.Select(group => group.ItemId).Except(data.GetAllItemIds()))
            Report($"The world has a plot for \"{id}\", which is no item.", "itemsUnlockOrder");
        foreach (string type in data.TrophyTypes) CheckTrophy(type);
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
            foreach (var model in plot.variants)
                ExpectTappable(model.gameObject, $"The model \"{model.variantId}\" of \"{item.Id}\"", item.Id);
        }

        void CheckTrophy(string type)
        {
            var places = shelf?.trophyRoots.FindAll(root => root.trophyType == type) ?? [];
            ExpectOne(places.Count, $"the place of the trophy \"{type}\"", type);
            foreach (var place in places) ExpectTappable(place.builderFreeLookTargetGo, $"The place of the trophy \"{type}\"", type);
        }

        void CheckLocation(LocationController location)
        {
            string id = location.LocationId;
            // The fly-in is what the show waits for; without one the camera leaves before the lock's icon has flown.
            if (location.GetLockVisual() != null && location.FindInitialRoots().Length == 0)
                Report($"The location \"{id}\" has a lock, so it needs a group whose name ends with \"_initial\".", id);
            foreach (var decor in location.GetComponentsInChildren<DecorObject>(includeInactive: true))
            {
                string name = $"The decor \"{decor.Name}\" of \"{id}\"";
                if (decor.GetComponentInChildren<DecorItem>(includeInactive: true) == null) Report($"{name} has no items.", id);
                if (decor.Target == null) Report($"{name} has no look target for its preview.", id);
                if (location.decorRoot == null || !decor.Transform.IsDescendantOf(location.decorRoot))
                    Report($"{name} is not below the decor root, so it is never listed.", id);
            }
            // An item's name is its save key within the location.
            var items = location.GetComponentsInChildren<DecorItem>(includeInactive: true);
            foreach (var (name, count) in items.CountBy(item => item.Name, StringComparer.OrdinalIgnoreCase))
                ExpectOne(count, $"the decor item \"{name}\" of \"{id}\"", id);
        }

        void ExpectTappable(SceneObject target, string name, string near)
        {
            if (target.GetComponent<Collider>() == null || target.GetComponent<BuilderFreeLookTarget>() == null)
                Report($"{name} needs a collider and a look target, or it can't be tapped.", near);
        }

        void ExpectOne(int count, string what, string near)
        {
            if (count != 1) Report($"The world must hold {what} once, but holds it {count} times.", near);
        }

        void Report(string problem, string near) => report.Add(nameof(BuilderData), problem, $"\"{near}\"");
    }
}
