using BaseUtils;
using Engine;

/// <summary>
/// The room switcher: it leaves the old room, reloads the main scene and creates the new room. Requests during a switch are queued.
/// </summary>
public sealed class RoomManager
{
    readonly Queue<(string Room, bool ReloadScene, Action? OnFinish)> waiting = new();

    public Room? currentRoom;

    Action? onSwitchingFinished;
    string? switchingTargetRoomType;

    public Room? CurrentRoom => currentRoom;

    /// <summary>True from the request until the next room is entered.</summary>
    public bool IsSwitching => switchingTargetRoomType != null;

    public void SwitchToRoom<T>(Action? onFinish = null) where T : Room => SwitchToRoom(typeof(T).FullName!, true, onFinish);

    /// <param name="roomName">Full name of the room's class.</param>
    /// <param name="reloadScene">Without it the scenes of the old room stay.</param>
    /// <param name="onFinish">Called before the room's <see cref="Room.OnEntered"/>; at once if no switch is needed.</param>
    public void SwitchToRoom(string roomName, bool reloadScene, Action? onFinish)
    {
        if (IsSwitching || waiting.Count > 0) waiting.Enqueue((roomName, reloadScene, onFinish));
        else Begin(roomName, reloadScene, onFinish);
    }

    /// <summary>Called when the main scene has been reloaded.</summary>
    public void OnMainSceneLoaded() => FinishSwitching();

    /// <summary>Goes on with a switch that was made without a reload.</summary>
    public void ContinueSwitching() => FinishSwitching();

    /// <summary>The room calls this when it is complete.</summary>
    public void OnRoomEntered(Room room)
    {
        switchingTargetRoomType = null;
        Env.Instance.Debugger.Register(room, room.OwnConfig.debugConsoleOptions);
        ActionUtils.ResetAndCall(ref onSwitchingFinished);
        if (waiting.Count > 0) MainThread.Post(BeginNext);
    }

    public bool GetCurrentRoom<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? room) where T : Room
    {
        room = currentRoom as T;
        return room != null;
    }

    public void GetCurrentRoom<T>(Action<T> ifCurrent) where T : Room
    {
        if (currentRoom is T room) ifCurrent(room);
    }

    void Begin(string roomName, bool reloadScene, Action? onFinish)
    {
        if (currentRoom != null && currentRoom.GetType().FullName == roomName && !currentRoom.OwnConfig.ReloadEveryEntering)
        {
            onFinish?.Invoke();
            return;
        }
        onSwitchingFinished = onFinish;
        switchingTargetRoomType = roomName;
        if (currentRoom != null)
        {
            Env.Instance.Debugger.Unregister(currentRoom);
            try
            {
                currentRoom.Leave();
            }
            catch (Exception error)
            {
                // Its scene goes anyway, and the switch must not stay pending for ever.
                Log.Exception(error);
            }
        }
        if (reloadScene) World.Current.Scenes.Load(Env.Instance.Config.MainSceneName);
        else FinishSwitching();
    }

    void FinishSwitching()
    {
        if (switchingTargetRoomType is not { } type) return;
        try
        {
            currentRoom = TypeRegistry.Create<Room>(type) ?? throw new InvalidOperationException($"There is no room \"{type}\".");
            currentRoom.OnEntering();
        }
        catch
        {
            // A room that fails to load must not block later switches.
            switchingTargetRoomType = null;
            BeginNext();
            throw;
        }
    }

    void BeginNext()
    {
        while (!IsSwitching && waiting.TryDequeue(out var next)) Begin(next.Room, next.ReloadScene, next.OnFinish);
    }
}
