/// <summary>A room without anything, for developers.</summary>
public sealed class EmptyRoom : Room;

public sealed class EmptyRoomConfig : RoomConfig;
