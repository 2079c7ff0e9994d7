/// <summary>The lobby, where the player is between levels.</summary>
public sealed class MetagameRoom : Room
{
    public MetagameRoomController? Controller => RoomController as MetagameRoomController;

    public MetagameRoomUI? UI => RoomUI as MetagameRoomUI;
}

public sealed class MetagameRoomConfig : RoomConfig;
