using Newtonsoft.Json;

namespace Modules.General.Abstraction.GooglePlayGameServices;

/// <summary>A leaderboard entry as the native library's JSON holds it.</summary>
public struct NativeScore
{
    public long score;

    /// <summary>Milliseconds since the Unix epoch.</summary>
    public long timestampMillis;

    public string? displayScore;
    public string? playerId;
    public long rank;

    [JsonIgnore]
    public readonly DateTime Date => DateTime.UnixEpoch.AddMilliseconds(timestampMillis);

    public override readonly string ToString() =>
        $"[NativeScore] score={score}, timestampMillis={timestampMillis}, displayScore={displayScore}, playerId={playerId}, rank={rank}.";
}
