using Engine;
using Engine.Interface;

/// <summary>Rooms that have no scene of their own yet consist of these.</summary>
sealed class RoomContent : ContentModule
{
    public override void Register()
    {
        Assets.Register("Rooms/Lobby", Build<MetagameRoomController, MetagameRoomUI>);
        Assets.Register("Rooms/Gameplay", Build<GameplayRoomController, GameplayRoomUI>);
    }

    static void Build<TController, TUI>(SceneObject root) where TController : RoomController, new() where TUI : RoomUI, new()
    {
        root.AddComponent<TController>();
        Canvas.Make("Interface", parent: root.Transform).SceneObject.AddComponent<TUI>();
    }
}
