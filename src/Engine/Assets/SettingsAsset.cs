namespace Engine;

/// <summary>
/// Base of the classes that a JSON file under "content" fills: its public members, and others marked
/// <see cref="AuthoredAttribute"/>. The file bears the simple name of the class, or names it in a member "class".
/// </summary>
public abstract class SettingsAsset : EngineObject
{
    /// <summary>Runs after the file was read.</summary>
    protected internal virtual void OnLoaded() { }
}
