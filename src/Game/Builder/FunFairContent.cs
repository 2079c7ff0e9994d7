using Engine;
using Modules.UiKit;
using Modules.UiKit.Builder;

namespace Metagame;

/// <summary>Registers the templates of the builder's service, world and screen, and checks that the world fits the data file.</summary>
public sealed class FunFairContent : ContentModule
{
    public const string World = "Builder/World";

    public override void Register()
    {
        Assets.Register("Services/Builder",
            static root => root.AddComponent<CustomBuilderService>(service => service.builderPrefab = World));
        Assets.Register(World, FunFairWorldTemplate.Build);
        UiItemTemplate.RegisterScreen<BuilderScreen>(UiScreenType.Builder, FunFairScreenTemplate.Build);
    }

    public override void Check(ContentReport report)
    {
        if (BuilderData.DoesInstanceExist) BuilderWorldCheck.Run(Assets.Load<BuilderController>(World)!, report);
    }
}
