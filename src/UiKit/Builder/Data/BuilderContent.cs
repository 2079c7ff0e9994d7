using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The content check of the builder's data file. <see cref="BuilderWorldCheck"/> compares it with a world.</summary>
public sealed class BuilderContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        if (!BuilderData.DoesInstanceExist) return;
        var data = BuilderData.Instance;
        if (!BuilderData.CheckItemsOrderDuplicates(data.ItemsUnlockOrder)) ReportDuplicates("item", data.GetAllItemIds());
        if (!BuilderData.CheckForDuplicates(data.LocationIds)) ReportDuplicates("location", data.LocationIds);
        foreach (string id in data.LocationIds) CheckId(id, id);
        if (data.LocationIdsUnlockedByDefault.Count == 0) Report("No location is open from the start.", "locationIdsUnlockedByDefault");
        foreach (string id in data.LocationIdsUnlockedByDefault.Except(data.LocationIds)) Report($"There is no location \"{id}\".", id);
        foreach (var item in data.ItemsUnlockOrder) CheckItem(item);
        foreach (string type in data.TrophyTypes) CheckTrophy(type);
        if (data.TrophyTypes.Length > 0 && !data.LocationIdsUnlockedByDefault.Contains(data.TrophiesLocationId))
            Report($"The location of the trophies, \"{data.TrophiesLocationId}\", must be open from the start.", "trophiesLocationId");
        if (data.ScrollData is not { WidthSensitivity: > 0, Inertia: >= 0 and < 1 })
            Report("Dragging needs a sensitivity above 0, and an inertia from 0 to below 1.", "scrollData");

        void CheckItem(ItemData item)
        {
            CheckId(item.Id, item.Id);
            if (item.Price <= 0) Report($"The item \"{item.Id}\" needs a price above 0.", item.Id);
            if (!ItemData.ValidateVariants(item.Variants))
            {
                Report($"The item \"{item.Id}\" needs at least one variant, and each with an id of its own.", item.Id);
                return;
            }
            foreach (var variant in item.Variants)
            {
                CheckId(variant.VariantId, item.Id);
                string name = $"The variant \"{variant.VariantId}\" of \"{item.Id}\"";
                if (variant.UnlockType == ItemUnlockType.None) Report($"{name} has no unlock type.", item.Id);
                if (variant.Sprite == null) Report($"{name} has no sprite.", item.Id);
            }
            // The unlock panel has no way out but to build.
            if (item.Variants.All(variant => variant.UnlockType != ItemUnlockType.Hammers))
                Report($"The item \"{item.Id}\" needs a \"Hammers\" variant, or a player without videos is trapped.", item.Id);
        }

        void CheckTrophy(string type)
        {
            var levels = data.GetTrophyData(type)!.Levels;
            if (levels.Count == 0) Report($"The trophy \"{type}\" has no levels.", type);
            foreach (var (i, level) in levels.Index())
            {
                if (level.GetAsset() is not SceneObject template) Report($"The trophy \"{type}\" has no template for level {i + 1}.", type);
                else if (!TrophyAnimator.CanDrive(template))
                    Report($"Level {i + 1} of the trophy \"{type}\" has no appearance animation, so its show would never end.", type);
            }
        }

        // Save keys join ids with an underscore, so "a_b" + "c" would be the key of "a" + "b_c".
        void CheckId(string id, string near)
        {
            if (id == "" || id.Contains('_')) Report($"The id \"{id}\" must not be empty or contain \"_\".", near);
        }

        void ReportDuplicates(string kind, IEnumerable<string> ids)
        {
            foreach (var (id, count) in ids.CountBy(id => id)) if (count > 1) Report($"There are {count} of the {kind} \"{id}\".", id);
        }

        void Report(string problem, string near) => report.Add(nameof(BuilderData), problem, $"\"{near}\"");
    }
}
