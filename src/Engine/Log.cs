namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine's log. Hosts and tests listen to it; it may be called from any thread.</summary>
public static class Log
{
    /// <summary>Level, message and, where known, the object that it is about.</summary>
    public static event Action<LogLevel, string, EngineObject?>? Written;

    /// <summary>Raised after <see cref="Unhandled"/> has logged an exception.</summary>
    public static event Action<Exception>? UnhandledException;

    /// <summary>
    /// Set by the checks, for the whole process: messages that a release build keeps from players are written too, and a
    /// mistake that the game merely warns of is an error.
    /// </summary>
    public static bool IsStrict { get; set; }

    public static void Info(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Info, message, about);

    public static void Warning(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Warning, message, about);

    public static void Error(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Error, message, about);

    /// <summary>Logs an exception that the caller has recovered from.</summary>
    public static void Exception(Exception error, EngineObject? about = null)
    {
        string place = about is Component part ? $"{part.SceneObject.Path} ({part.GetType().Name}): " : "";
        Error(place + error, about);
    }

    /// <summary>Logs an exception that ended a callback halfway, so that its work is left undone. The player is told of it.</summary>
    public static void Unhandled(Exception error, EngineObject? about = null)
    {
        Exception(error, about);
        UnhandledException?.Invoke(error);
    }
}
