/// <summary>The room in which a level is played.</summary>
public sealed class GameplayRoom : Room
{
    /// <summary>None anywhere else.</summary>
    public static GameplayRoom? Current => Env.Instance?.Rooms.CurrentRoom as GameplayRoom;

    public GameplayRoomController? Controller => RoomController as GameplayRoomController;

    public Gameplay.GameplaySession? Session { get; set; }

    /// <summary>Told where a key was got.</summary>
    public void OnKeyGathering(Vector3 place) { }
}

public sealed class GameplayRoomConfig : RoomConfig;
