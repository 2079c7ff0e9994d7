using Engine;

namespace Modules.UiKit.Builder;

/// <summary>Whether the builder's data makes sense.</summary>
sealed class BuilderContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        if (!BuilderData.DoesInstanceExist) return;
        var data = BuilderData.Instance;
        CheckNames("item", data.GetAllItemIds());
        CheckNames("location", data.LocationIds);
        if (data.LocationIdsUnlockedByDefault.Count == 0) Report("No location is open from the start.");
        foreach (string id in data.LocationIdsUnlockedByDefault.Except(data.LocationIds)) Report($"There is no location \"{id}\".");
        foreach (var item in data.ItemsUnlockOrder)
        {
            if (item.Variants.Count == 0) Report($"The item \"{item.Id}\" has no variants.");
            CheckNames($"variant of \"{item.Id}\"", item.Variants.Select(variant => variant.VariantId));
        }

        void CheckNames(string kind, IEnumerable<string> names)
        {
            foreach (var twice in names.GroupBy(name => name).Where(same => same.Count() > 1))
                Report($"There are two of the {kind} \"{twice.Key}\".");
        }

        void Report(string problem) => report.Add(nameof(BuilderData), problem);
    }
}
