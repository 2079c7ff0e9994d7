using Engine;
using StartUp;

/// <summary>The base of a room's scene controller. It attaches itself to the current room when it is created.</summary>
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
