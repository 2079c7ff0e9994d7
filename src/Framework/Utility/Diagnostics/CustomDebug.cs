using Engine;

/// <summary>
/// The log of all modules. Its messages are for developers: a build for players is silent, unless it was started with the
/// developer switch or by a check.
/// </summary>
public static class CustomDebug
{
    public const string DEFINE_DEBUG = "DEBUG_TARGET";

    public static bool Enable =>
#if DEBUG
        true;
#else
        Engine.Log.IsStrict || World.Exists && Engine.Hosting.LaunchOptions.Current.IsDev;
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

    /// <summary>A warning of a programmer's mistake that the game survives. The checks count it as an error.</summary>
    public static void LogMistake(object? message)
    {
        if (Engine.Log.IsStrict) LogError(message);
        else LogWarning(message);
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
