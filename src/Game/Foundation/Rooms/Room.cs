using Engine;

/// <summary>
/// A scene-level state of the game, such as the lobby or a level. It is entered once its controller and UI have attached.
/// </summary>
public abstract class Room
{
    RoomConfig? ownConfig;
    bool wasEntering, isEntered;

    public RoomController? RoomController { get; set; }

    public RoomUI? RoomUI { get; set; }

    /// <summary>The settings asset named after the room's class plus "Config". Throws if it is missing.</summary>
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

    /// <summary>Loads the room's scenes and instantiates its templates.</summary>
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

    /// <summary>Called once, when the controller and the UI have attached.</summary>
    public virtual void OnEntered() { }

    public virtual void OnLeave() { }

    public virtual void Leave() => OnLeave();
}
