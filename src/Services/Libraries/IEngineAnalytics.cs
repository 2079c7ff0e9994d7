namespace Modules.Libraries;

/// <summary>The analytics and crash reports that come with an engine.</summary>
public interface IEngineAnalytics
{
    /// <summary>False until the consent question is settled.</summary>
    bool IsCollectionEnabled { get; set; }

    void SendCustomEvent(string name);
    void SetCrashMetadata(string key, string value);
}

/// <summary>Engine analytics that only record.</summary>
public class RecordingEngineAnalytics : IEngineAnalytics
{
    public Recording<string> Events { get; } = [];
    public Dictionary<string, string> CrashMetadata { get; } = [];
    public bool IsCollectionEnabled { get; set; }

    public virtual void SendCustomEvent(string name) => Events.Add(name);
    public void SetCrashMetadata(string key, string value) => CrashMetadata[key] = value;
}
