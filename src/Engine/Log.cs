namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine's log. Hosts and tests listen to it; it may be called from any thread.</summary>
public static class Log
{
    /// <summary>Level, message and, where known, the object that it is about.</summary>
    public static event Action<LogLevel, string, EngineObject?>? Written;

    public static void Info(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Info, message, about);

    public static void Warning(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Warning, message, about);

    public static void Error(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Error, message, about);

    public static void Exception(Exception error, EngineObject? about = null)
    {
        string place = about is Component part ? $"{part.SceneObject.Path} ({part.GetType().Name}): " : "";
        Error(place + error, about);
    }
}
