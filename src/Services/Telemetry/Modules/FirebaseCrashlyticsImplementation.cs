/*
 * Forwards crash keys, the user id and caught exceptions to the telemetry library, and copies the
 * keys alone to the engine's analytics.
 */
using Modules.Libraries;

namespace Modules.Firebase;

/// <summary>The crash-reporting module. Its metadata also goes into the engine's own reports.</summary>
public sealed class FirebaseCrashlyticsImplementation : FirebaseModule, IFirebaseCrashlytics
{
    /// <summary>
    /// Looked up anew on each call, unlike in the analytics modules, which keep theirs.
    /// </summary>
    static ITelemetryLibrary Library => ClientLibraries.Current.Telemetry;

    public void SetUserMetadata(string dataKey, string dataValue)
    {
        Library.SetCrashKey(dataKey, dataValue);
        ClientLibraries.Current.EngineAnalytics.SetCrashMetadata(dataKey, dataValue);
    }

    public void SetUserId(string userId) => Library.SetCrashUserId(userId);

    public void LogException(Exception exception) => Library.LogException(exception);
}
