using Engine;

/// <summary>The configuration of a room. Each room has its own subclass and one file.</summary>
public abstract class RoomConfig : SettingsAsset
{
    /// <summary>Names of scenes that are loaded beside the main scene.</summary>
    public List<string> scenes = [];

    /// <summary>Whether a switch to this room reloads it also while it is the current one.</summary>
    public bool ReloadEveryEntering;

    // Whether entering waits for a controller and a UI to attach.
    public bool NeedController = true, NeedUI = true;

    public List<SceneObject> templates = [];

    public DebugConsoleHelper.OptionType debugConsoleOptions;
}
