using System.Collections.Concurrent;

namespace Modules.Libraries;

public enum DependencyStatus { Available, Disabled, Missing, Outdated }

/// <summary>An event for an <see cref="ITelemetryLibrary"/>. Each value is a string, a long or a double.</summary>
public sealed record TelemetryEvent(string Name, IReadOnlyDictionary<string, object>? Parameters = null);

/// <summary>The client library of an analytics and crash-reporting service.</summary>
public interface ITelemetryLibrary
{
    bool IsCollectionEnabled { get; set; }
    bool IsDebugLogEnabled { get; set; }

    /// <summary>The library's handle of this application; there is one after a successful check.</summary>
    object DefaultApp { get; }

    Task<DependencyStatus> CheckAndFixDependenciesAsync();

    /// <summary>Called on a pool thread.</summary>
    void LogEvent(TelemetryEvent telemetryEvent);

    void SetUserProperty(string name, string value);
    void SetCurrentScreen(string name, string screenClass);
    void SetUserId(string userId);
    void SetCrashKey(string key, string value);
    void SetCrashUserId(string userId);
    void LogException(Exception exception);
}

/// <summary>A telemetry library that is always available, and only records.</summary>
public class RecordingTelemetryLibrary : ITelemetryLibrary
{
    public Recording<TelemetryEvent> Events { get; } = [];
    public Recording<Exception> Exceptions { get; } = [];
    public ConcurrentDictionary<string, string> UserProperties { get; } = [];
    public ConcurrentDictionary<string, string> CrashKeys { get; } = [];
    public (string Name, string Class)? Screen { get; private set; }
    public string? UserId { get; private set; }
    public string? CrashUserId { get; private set; }
    public bool IsCollectionEnabled { get; set; }
    public bool IsDebugLogEnabled { get; set; }
    public object DefaultApp => this;

    public virtual Task<DependencyStatus> CheckAndFixDependenciesAsync() => Task.FromResult(DependencyStatus.Available);
    public void LogEvent(TelemetryEvent telemetryEvent) => Events.Add(telemetryEvent);
    public void SetUserProperty(string name, string value) => UserProperties[name] = value;
    public void SetCurrentScreen(string name, string screenClass) => Screen = (name, screenClass);
    public void SetUserId(string userId) => UserId = userId;
    public void SetCrashKey(string key, string value) => CrashKeys[key] = value;
    public void SetCrashUserId(string userId) => CrashUserId = userId;
    public void LogException(Exception exception) => Exceptions.Add(exception);
}
