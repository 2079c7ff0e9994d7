using Engine;

/// <summary>The log of all modules. Its messages are for developers: in a build for players it is silent.</summary>
public static class CustomDebug
{
    public const string DEFINE_DEBUG = "DEBUG_TARGET";

    public static bool Enable => Engine.Log.ForDevelopers;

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
