using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>Registers the templates of the single chest's screen and model.</summary>
sealed class SingleChestContent : ContentModule
{
    public override void Register()
    {
        UiItemTemplate.RegisterScreen<UiScreenSingleChest>(UiScreenType.SingleChest, SingleChestTemplate.Build);
        Assets.Register(SingleChestTemplate.Model, static () => PrizeChest.Make(null).SceneObject);
    }
}
