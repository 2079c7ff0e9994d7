using System.Globalization;
using Engine;

namespace Modules.Analytics;

/// <summary>The events that all modules share, each with its fixed name and values.</summary>
public static class CommonEvents
{
    static readonly PerWorld<string> sessionId = new(() =>
        (Time.Now - DateTime.MinValue).TotalMilliseconds.ToString("F17", CultureInfo.InvariantCulture));

    public enum LevelResult { Complete = 0, Fail = 1, Exit = 2, Reload = 3, Skip = 4 }

    public static void SendLevelStart(int levelNumber, string? levelId = null,
        IReadOnlyDictionary<string, string>? optionalParameters = null) =>
        Send("level_start", levelId, optionalParameters, ("level_number", levelNumber), ("session_id", sessionId.Value));

    public static void SendLevelFinish(int levelNumber, int levelTimeInSeconds, LevelResult levelResult, string? levelId = null,
        IReadOnlyDictionary<string, string>? optionalParameters = null) =>
        Send("level_finish", levelId, optionalParameters, ("level_number", levelNumber), ("time", levelTimeInSeconds),
            ("status", levelResult), ("session_id", sessionId.Value));

    public static void SendSubLevelStart(int levelNumber, int subLevelNumber, string? levelId = null) =>
        Send("sublevel_start", levelId, null, ("sublevel_number", subLevelNumber), ("level_number", levelNumber),
            ("session_id", sessionId.Value));

    public static void SendSubLevelFinish(int levelNumber, int subLevelNumber, int matchTimeInSeconds, LevelResult matchResult,
        string? levelId = null) =>
        Send("sublevel_finish", levelId, null, ("sublevel_number", subLevelNumber), ("time", matchTimeInSeconds), ("status", matchResult),
            ("level_number", levelNumber), ("session_id", sessionId.Value));

    static void Send(string name, string? levelId, IReadOnlyDictionary<string, string>? optional,
        params ReadOnlySpan<(string Name, object Value)> values)
    {
        var parameters = new Dictionary<string, string>();
        foreach (var (key, value) in values) parameters.Add(key, Convert.ToString(value, CultureInfo.InvariantCulture)!);
        if (!string.IsNullOrEmpty(levelId)) parameters.Add("level_id", levelId);
        foreach (var (key, value) in optional ?? new Dictionary<string, string>()) parameters.Add(key, value);
        AnalyticsManager.Instance?.SendEvent(name, parameters);
    }
}
