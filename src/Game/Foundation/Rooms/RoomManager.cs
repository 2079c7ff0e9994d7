/// <summary>Knows the room that the player is in.</summary>
public sealed class RoomManager
{
    public Room? currentRoom;

    public Room? CurrentRoom => currentRoom;

    public bool GetCurrentRoom<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? room) where T : Room
    {
        room = currentRoom as T;
        return room != null;
    }
}
