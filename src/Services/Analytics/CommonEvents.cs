/*
 * Builds the shared analytics events and passes them to AnalyticsManager. A public method composes
 * the event's name, collects the parameters with Map, in some level events adds optional ones with
 * With, and ends in Send. SendSessionStart sets the session id that the Session pair reads
 * whenever a map is built, so it has to run before other events if they are to carry an id.
 * Numbers are written in the invariant culture, so the player's language does not change them.
 */
using System.Globalization;
using Engine;
using Parameters = System.Collections.Generic.Dictionary<string, string>;

namespace Modules.Analytics;

/// <summary>The catalogue of events that all modules share. Names, parameters and their order are what the back-ends expect.</summary>
public static class CommonEvents
{
    const string SessionIdKey = "session_id", LevelNumberKey = "level_number", SubLevelNumberKey = "sublevel_number", TimeKey = "time",
        StatusKey = "status", UnitIdKey = "unit_id", DelayKey = "delay", PlacementKey = "placement", ErrorKey = "error_description";

    /// <summary>
    /// Empty until the first SendSessionStart; an event built before that carries an empty
    /// session_id.
    /// </summary>
    static readonly PerWorld<string> sessionId = new(() => "");

    /// <summary>
    /// The member names, not the numbers, go into the status parameter, so renaming a member
    /// changes the data sent.
    /// </summary>
    public enum LevelResult { Complete = 0, Fail = 1, Exit = 2, Reload = 3, Skip = 4 }

    /// <summary>
    /// Sent by name too: InApp arrives as "InApp", not as 1.
    /// </summary>
    public enum UnlockType { Free = 0, InApp = 1, Ads = 2, Progress = 3, Roulette = 4, DailyGift = 5, Other = 6 }

    /// <summary>
    /// Read while the map is built, so an event that waits in the manager's cache keeps the id of
    /// the session it happened in.
    /// </summary>
    static (string, string?) Session => (SessionIdKey, sessionId.Value);

    /// <summary>
    /// Service "editor" and module "banner" give "editor_banner_request"; both parts are used as
    /// passed, case included.
    /// </summary>
    public static void SendAdRequest(string serviceName, string adModule, string? adIdentifier) =>
        Send($"{serviceName}_{adModule}_request", Map((UnitIdKey, adIdentifier), Session));

    public static void SendAdRespond(string serviceName, string adModule, int delay, string? responseResultType, string? errorDescription,
        string? adIdentifier) =>
        Send($"{serviceName}_{adModule}_answer", Map((DelayKey, Text(delay)), (UnitIdKey, adIdentifier), (StatusKey, responseResultType),
            (ErrorKey, errorDescription), Session));

    /// <summary>
    /// The revenue is widened to double before it is formatted, so 0.1f goes out as
    /// 0.10000000149011612.
    /// </summary>
    public static void SendImpressionData(string serviceName, string? impressionJsonData, string? adIdentifier, float revenue) =>
        Send($"af_{serviceName}_ilrd_revenue",
            Map((UnitIdKey, adIdentifier), ("af_revenue", Exact(revenue)), ("impression_json_data", impressionJsonData), Session));

    public static void SendAdShow(string serviceName, string adModule, string? responseResultType, int delay, string? errorDescription,
        string? adIdentifier, string? placement) =>
        Send($"{serviceName}_{adModule}_show", Map((DelayKey, Text(delay)), (PlacementKey, placement), (UnitIdKey, adIdentifier),
            (StatusKey, responseResultType), (ErrorKey, errorDescription), Session));

    public static void SendAdClick(string serviceName, string adModule, string? adIdentifier, string? placement) =>
        Send($"{serviceName}_{adModule}_click", Map((PlacementKey, placement), (UnitIdKey, adIdentifier), Session));

    /// <summary>
    /// Here unit_id comes before delay, the reverse of the answer event.
    /// </summary>
    public static void SendAdExpire(string serviceName, string adModule, int delay, string? adIdentifier) =>
        Send($"{serviceName}_{adModule}_expire", Map((UnitIdKey, adIdentifier), (DelayKey, Text(delay)), Session));

    /// <summary>
    /// The status goes out as "True" or "False", and eventId is the millisecond part of the current
    /// time, from 0 to 999.
    /// </summary>
    public static void SendAdAvailabilityCheck(string serviceName, string adModule, bool adAvailabilityStatus, string? adPlacement,
        string? errorDescription) =>
        Send($"{serviceName}_{adModule}_availability_check", Map(("ad_availability_status", adAvailabilityStatus.ToString()), Session,
            (PlacementKey, adPlacement), (ErrorKey, errorDescription), ("eventId", Text(Time.Now.Millisecond))));

    /// <summary>Begins a session, whose id all later events carry.</summary>
    public static void SendSessionStart()
    {
        // Set before Map reads Session, so that session_start itself carries the new id.
        sessionId.Value = Exact((Time.Now - DateTime.MinValue).TotalMilliseconds);
        Send("session_start", Map(Session));
    }

    /// <summary>
    /// The id is not cleared, so events between this one and the next start still carry the
    /// finished session's id.
    /// </summary>
    public static void SendSessionFinish(int sessionLengthInSeconds) =>
        Send("session_finish", Map((TimeKey, Text(sessionLengthInSeconds)), Session));

    /// <summary>
    /// The optional parameters must not repeat a key already in the map, such as level_number, or
    /// With throws.
    /// </summary>
    public static void SendLevelStart(int levelNumber, string? levelId = null,
        IReadOnlyDictionary<string, string>? optionalParameters = null) =>
        Send("level_start", Map((LevelNumberKey, Text(levelNumber)), Session).With(levelId, optionalParameters));

    public static void SendLevelFinish(int levelNumber, int levelTimeInSeconds, LevelResult levelResult, string? levelId = null,
        IReadOnlyDictionary<string, string>? optionalParameters = null) =>
        Send("level_finish", Map((LevelNumberKey, Text(levelNumber)), (TimeKey, Text(levelTimeInSeconds)),
            (StatusKey, levelResult.ToString()), Session).With(levelId, optionalParameters));

    public static void SendSubLevelStart(int levelNumber, int subLevelNumber, string? levelId = null) =>
        Send("sublevel_start", Map((SubLevelNumberKey, Text(subLevelNumber)), (LevelNumberKey, Text(levelNumber)), Session).With(levelId));

    /// <summary>
    /// Unlike in level_finish, level_number comes after the time and the status.
    /// </summary>
    public static void SendSubLevelFinish(int levelNumber, int subLevelNumber, int matchTimeInSeconds, LevelResult matchResult,
        string? levelId = null) =>
        Send("sublevel_finish", Map((SubLevelNumberKey, Text(subLevelNumber)), (TimeKey, Text(matchTimeInSeconds)),
            (StatusKey, matchResult.ToString()), (LevelNumberKey, Text(levelNumber)), Session).With(levelId));

    public static void SendUnlockContent(int levelNumber, UnlockType unlockType, string? contentCategory, string? contentName) =>
        Send("unlock_content", Map((LevelNumberKey, Text(levelNumber)), ("unlock_type", unlockType.ToString()),
            ("category", contentCategory), ("name", contentName), Session));

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Writes 17 decimals and no exponent: 1500.5 becomes 1500.50000000000000000.
    /// </summary>
    static string Exact(double number) => number.ToString("F17", CultureInfo.InvariantCulture);

    /// <summary>A null value stays in the map.</summary>
    static Parameters Map(params ReadOnlySpan<(string Key, string? Value)> pairs)
    {
        var parameters = new Parameters(pairs.Length);
        foreach (var (key, value) in pairs) parameters.Add(key, value!);
        return parameters;
    }

    /// <summary>
    /// Extends the given map itself and returns it. An empty level id is left out, whereas Map
    /// keeps a null value under its key.
    /// </summary>
    static Parameters With(this Parameters parameters, string? levelId, IReadOnlyDictionary<string, string>? optional = null)
    {
        if (!string.IsNullOrEmpty(levelId)) parameters.Add("level_id", levelId);
        if (optional == null) return parameters;
        foreach (var (key, value) in optional) parameters.Add(key, value);
        return parameters;
    }

    /// <summary>
    /// Without a registered manager the event is dropped, not cached, since the cache belongs to
    /// the manager.
    /// </summary>
    static void Send(string name, Parameters parameters) => AnalyticsManager.Instance?.SendEvent(name, parameters);
}
