/*
 * Registers under "Rooms/Lobby" a builder that puts the lobby's controller on the root and its UI
 * on a child canvas.
 */
using Engine;
using Engine.Interface;

/// <summary>What the lobby consists of.</summary>
sealed class RoomContent : ContentModule
{
    public override void Register() => Assets.Register("Rooms/Lobby", root =>
    {
        root.AddComponent<MetagameRoomController>();
        Canvas.Make("Interface", parent: root.Transform).SceneObject.AddComponent<MetagameRoomUI>();
    });
}
