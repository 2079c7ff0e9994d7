namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine's log. Hosts and tests subscribe to it; it may be called from any thread.</summary>
public static class Log
{
    /// <summary>Raised for each message with its level, its text and its context object (or null).</summary>
    public static event Action<LogLevel, string, EngineObject?>? Written;

    /// <summary>Raised after <see cref="Unhandled"/> has logged an exception.</summary>
    public static event Action<Exception>? UnhandledException;

    /// <summary>Whether a release build also logs what it hides from players. Set by developers and tests, for the whole process.</summary>
    public static bool IsVerbose { get; set; }

    /// <summary>Set by CI for the whole process: it is verbose, and mistakes that are otherwise warnings become errors.</summary>
    public static bool IsStrict { get; set; }

    public static void Info(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Info, message, about);

    public static void Warning(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Warning, message, about);

    public static void Error(string message, EngineObject? about = null) => Written?.Invoke(LogLevel.Error, message, about);

    /// <summary>Logs an exception that the caller has recovered from.</summary>
    public static void Exception(Exception error, EngineObject? about = null)
    {
        string location = about is Component component ? $"{component.SceneObject.Path} ({component.GetType().Name}): " : "";
        Error(location + error, about);
    }

    /// <summary>Logs an exception that aborted a callback and left its work unfinished. The player is notified.</summary>
    public static void Unhandled(Exception error, EngineObject? about = null)
    {
        Exception(error, about);
        UnhandledException?.Invoke(error);
    }
}
