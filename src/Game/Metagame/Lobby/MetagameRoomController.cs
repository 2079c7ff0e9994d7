/// <summary>Runs the lobby's scene.</summary>
public sealed class MetagameRoomController : RoomController
{
    public void RefreshCharacter() { }

    public void SetSceneHidden(bool state) { }
}
