using Engine;
using Engine.Interface;

namespace Metagame;

/// <summary>The templates of the lobby and its chain of levels.</summary>
sealed class LobbyContent : ContentModule
{
    public override void Register()
    {
        LevelChainTemplate.Register();
        Assets.Register("Rooms/Lobby", root =>
        {
            LobbyScene.Build(new SceneObject("Scene", root.Transform));
            LobbyInterface.Build(Canvas.Make("Interface", parent: root.Transform));
        });
    }
}
