using Engine;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>Registers the templates of the builder's service, world and screen, and checks that the world fits the data file.</summary>
public sealed class FunFairContent : ContentModule
{
    public const string World = "Builder/World";

    /// <summary>In stars: what three levels pay, the longest that a player should have to save.</summary>
    const int HighestPrice = 9;

    public override void Register()
    {
        Assets.Register("Services/Builder",
            static root => root.AddComponent<CustomBuilderService>(service => service.builderPrefab = World));
        Assets.Register(World, FunFairWorldTemplate.Build);
        UiItemTemplate.RegisterScreen<BuilderScreen>(UiScreenType.Builder, FunFairScreenTemplate.Build);
    }

    public override void Check(ContentReport report)
    {
        if (!BuilderData.DoesInstanceExist) return;
        BuilderWorldCheck.Run(Assets.Load<BuilderController>(World)!, report);
        foreach (var item in BuilderData.Instance.ItemsUnlockOrder.Where(static item => item.Price > HighestPrice))
            report.Add(nameof(BuilderData), $"The item \"{item.Id}\" costs {item.Price} stars, more than three levels pay.", $"\"{item.Id}\"");
        // A level awards the trophy whose type is the content id of its artifact.
        var library = Assets.Load<ContentLibrary>(ContentLibrary.AssetPath)!;
        var artifacts = library.GetItems<ArtifactAsset>().ConvertAll(item => item.AssetInfo.AssetID);
        var types = BuilderData.Instance.TrophyTypes;
        foreach (string type in types.Except(artifacts))
            report.Add(nameof(BuilderData), $"The trophy \"{type}\" can't be earned: no artifact has that id.", $"\"{type}\"");
        foreach (string id in artifacts.Except(types))
            report.Add(nameof(BuilderData), $"The artifact \"{id}\" has no trophy.", "\"trophiesTypes\"");
    }
}
