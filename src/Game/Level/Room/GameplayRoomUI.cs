/// <summary>The display over a level.</summary>
public sealed class GameplayRoomUI : RoomUI;
