using Engine;
using Engine.Interface;

/// <summary>What the lobby and the end of a level consist of.</summary>
sealed class LobbyContent : ContentModule
{
    public override void Register()
    {
        LevelChainTemplate.Register();
        ResultTemplate.Register();
        Assets.Register("Rooms/Lobby", root =>
        {
            LobbyScene.Build(new SceneObject("Scene", root.Transform));
            LobbyInterface.Build(Canvas.Make("Interface", parent: root.Transform));
        });
    }
}
