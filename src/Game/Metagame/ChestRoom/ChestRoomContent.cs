using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>Registers the templates of the chest room and its chests.</summary>
sealed class ChestRoomContent : ContentModule
{
    public override void Register()
    {
        UiItemTemplate.RegisterScreen<CustomUiScreenChestRoom>(UiScreenType.ChestRoom, ChestRoomTemplate.Build);
        Assets.Register(ChestRoomTemplate.Chest, ChestRoomTemplate.MakeChest);
    }
}
