using Engine;

/// <summary>
/// The logging wrapper of all modules. A release build is silent, except for developers and in checks and tests.
/// </summary>
public static class CustomDebug
{
    public const string DEFINE_DEBUG = "DEBUG_TARGET";

    public static bool Enable =>
#if DEBUG
        true;
#else
        Engine.Log.IsVerbose || Engine.Log.IsStrict;
#endif

    public static void Log(object? message, EngineObject? context = null)
    {
        if (Enable) Engine.Log.Info($"{message}", context);
    }

    public static void LogWarning(object? message, EngineObject? context = null)
    {
        if (Enable) Engine.Log.Warning($"{message}", context);
    }

    public static void LogError(object? message, EngineObject? context = null)
    {
        if (Enable) Engine.Log.Error($"{message}", context);
    }

    /// <summary>A warning of a programmer's mistake that the game survives. The checks count it as an error.</summary>
    public static void LogMistake(object? message)
    {
        if (Engine.Log.IsStrict) LogError(message);
        else LogWarning(message);
    }

    public static void LogFormat(string format, params object?[] args)
    {
        if (Enable) Engine.Log.Info(string.Format(format, args));
    }

    public static void LogWarningFormat(string format, params object?[] args)
    {
        if (Enable) Engine.Log.Warning(string.Format(format, args));
    }

    public static void LogErrorFormat(string format, params object?[] args)
    {
        if (Enable) Engine.Log.Error(string.Format(format, args));
    }
}
