namespace Engine;

/// <summary>
/// Base class of settings that are deserialized from a JSON file under "content": public members, and others marked
/// <see cref="AuthoredAttribute"/>. The file has the simple name of the class, or declares the class in a member "class".
/// </summary>
public abstract class SettingsAsset : EngineObject
{
    /// <summary>Called after deserialization.</summary>
    protected internal virtual void OnLoaded() { }
}
