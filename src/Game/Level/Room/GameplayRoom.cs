using Gameplay;

/// <summary>The room in which one level is played. All parts of a level find each other through the current one.</summary>
public sealed class GameplayRoom : Room
{
    /// <summary>None anywhere else.</summary>
    public static GameplayRoom? Current => Env.Instance?.Rooms.CurrentRoom as GameplayRoom;

    /// <summary>What is played in this visit.</summary>
    public GameplayRoomContext? Context { get; set; }

    public GameplaySession? Session { get; set; }

    public GameplayRoomConfig? Config => OwnConfig as GameplayRoomConfig;

    public GameplayRoomController? Controller => RoomController as GameplayRoomController;

    public GameplayRoomUI? UI => RoomUI as GameplayRoomUI;

    /// <summary>Told where a key was got.</summary>
    public void OnKeyGathering(Vector3 place) { }
}

public sealed class GameplayRoomConfig : RoomConfig;
