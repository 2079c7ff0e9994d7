using Engine;

/// <summary>
/// The log of all modules. Its messages are for developers: a build for players is silent, unless it was started with the
/// developer switch.
/// </summary>
public static class CustomDebug
{
    public const string DEFINE_DEBUG = "DEBUG_TARGET";

    public static bool Enable =>
#if DEBUG
        true;
#else
        World.Exists && Engine.Hosting.LaunchOptions.Current.IsDev;
#endif

    public static void Log(object? message, EngineObject? about = null)
    {
        if (Enable) Engine.Log.Info($"{message}", about);
    }

    public static void LogWarning(object? message, EngineObject? about = null)
    {
        if (Enable) Engine.Log.Warning($"{message}", about);
    }

    public static void LogError(object? message, EngineObject? about = null)
    {
        if (Enable) Engine.Log.Error($"{message}", about);
    }

    public static void LogFormat(string format, params object?[] values)
    {
        if (Enable) Engine.Log.Info(string.Format(format, values));
    }

    public static void LogWarningFormat(string format, params object?[] values)
    {
        if (Enable) Engine.Log.Warning(string.Format(format, values));
    }

    public static void LogErrorFormat(string format, params object?[] values)
    {
        if (Enable) Engine.Log.Error(string.Format(format, values));
    }
}
