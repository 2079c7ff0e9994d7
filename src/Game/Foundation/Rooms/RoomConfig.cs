using Engine;

/// <summary>What a room consists of. Each room has a class of its own for this, and one file.</summary>
public abstract class RoomConfig : SettingsAsset
{
    /// <summary>Names of scenes that are loaded beside the main scene.</summary>
    public List<string> scenes = [];

    /// <summary>Leave and build the room anew also when it is asked for while the player is in it.</summary>
    public bool ReloadEveryEntering;

    // Without these the room is entered at once.
    public bool NeedController = true, NeedUI = true;

    public List<SceneObject> templates = [];

    public DebugConsoleHelper.OptionType debugConsoleOptions;
}
