using Engine;

/// <summary>
/// A state of the whole game, with scenes of its own: the lobby, or a level. It is entered once its controller and its
/// interface have come, wherever its configuration brings them from.
/// </summary>
public abstract class Room
{
    RoomConfig? ownConfig;
    bool wasEntering, isEntered;

    public RoomController? RoomController { get; set; }

    public RoomUI? RoomUI { get; set; }

    /// <summary>The settings that bear the name of the room's class, followed by "Config".</summary>
    public RoomConfig OwnConfig
    {
        get
        {
            if (ownConfig != null) return ownConfig;
            string name = Env.Instance.Config.RoomConfigName(this);
            return ownConfig = Assets.Load<RoomConfig>(name)
                ?? throw new FileNotFoundException($"There is no room configuration \"{name}\".");
        }
    }

    /// <summary>Begins to load what the room consists of.</summary>
    public void OnEntering()
    {
        foreach (string scene in OwnConfig.scenes) World.Current.Scenes.Load(scene, additive: true);
        RoomController = null;
        RoomUI = null;
        foreach (var template in OwnConfig.templates) EngineObject.Instantiate(template);
        wasEntering = true;
        TryCallOnLoaded();
    }

    public void OnRoomControllerLoaded(RoomController controller)
    {
        RoomController = controller;
        TryCallOnLoaded();
    }

    public void OnRoomUILoaded(RoomUI ui)
    {
        RoomUI = ui;
        TryCallOnLoaded();
    }

    public void TryCallOnLoaded()
    {
        if (!wasEntering || isEntered) return;
        if (OwnConfig.NeedController && RoomController == null || OwnConfig.NeedUI && RoomUI == null) return;
        isEntered = true;
        Env.Instance.Rooms.OnRoomEntered(this);
        OnEntered();
    }

    /// <summary>The room is complete, and the player is in it.</summary>
    public virtual void OnEntered() { }

    public virtual void OnLeave() { }

    public virtual void Leave() => OnLeave();
}
