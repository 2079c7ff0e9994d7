using Engine;
using StartUp;

/// <summary>Runs the scene of a room. It reports to the current room as soon as it is made.</summary>
public abstract class RoomController : Component
{
    public Room? Room { get; private set; }

    protected override void OnCreated()
    {
        if (Env.Instance == null)
        {
            Log.Info("Project started with this scene. Main scene loading =>");
            World.Current.Scenes.Load(MainScene.Name);
            return;
        }
        Room = Env.Instance.Rooms.CurrentRoom;
        Room?.OnRoomControllerLoaded(this);
    }
}
