/*
 * Mirrors the native library's JSON records for achievements, leaderboard entries and players. The
 * serializer fills the public fields by name, so those names are part of the format. Dates are
 * derived from the millisecond fields on each read and are not serialized, while the ToString
 * overrides put the raw values into one line of text.
 */
using Newtonsoft.Json;

namespace Modules.General.Abstraction.GooglePlayGameServices;

/// <summary>An achievement as the native library's JSON holds it.</summary>
public sealed class NativeAchievement
{
    /// <summary>
    /// Stays empty rather than null if the JSON has no such key.
    /// </summary>
    public string id = "";
    public string? name;
    public string? description;
    public long xpValue;
    /// <summary>
    /// The number 0 means Unlocked, which is also what a missing key leaves here.
    /// </summary>
    public AchievementState state;
    public AchievementType type;

    /// <summary>Milliseconds since the Unix epoch.</summary>
    public long lastUpdatedTimestamp;

    /// <summary>
    /// Printed by ToString as a pair, such as 3/10.
    /// </summary>
    public int currentSteps;
    public int totalSteps;
    public string? revealedImageUri;
    public string? unlockedImageUri;

    [JsonIgnore]
    public DateTime LastReportedDate => DateTime.UnixEpoch.AddMilliseconds(lastUpdatedTimestamp);

    public override string ToString() => $"[NativeAchievement] id={id}, name={name}, description={description}, "
        + $"xpValue={xpValue}, state={state}, type={type}, lastUpdatedTimestamp={lastUpdatedTimestamp}, steps={currentSteps}/{totalSteps}, "
        + $"revealedImageUri={revealedImageUri}, unlockedImageUri={unlockedImageUri}.";
}

/// <summary>A leaderboard entry as the native library's JSON holds it.</summary>
public struct NativeScore
{
    public long score;

    /// <summary>Milliseconds since the Unix epoch.</summary>
    public long timestampMillis;

    public string? displayScore;
    public string? playerId;
    public long rank;

    /// <summary>
    /// Converts on each read and keeps UTC; a timestamp of 1,500 gives one and a half seconds past
    /// the epoch.
    /// </summary>
    [JsonIgnore]
    public readonly DateTime Date => DateTime.UnixEpoch.AddMilliseconds(timestampMillis);

    public override readonly string ToString() =>
        $"[NativeScore] score={score}, timestampMillis={timestampMillis}, displayScore={displayScore}, playerId={playerId}, rank={rank}.";
}

/// <summary>A player as the native library's JSON holds one.</summary>
public struct NativeUserProfile
{
    /// <summary>
    /// In a default value of this struct each field is null.
    /// </summary>
    public string? id;
    public string? name;
    public string? displayName;
    public string? title;
    public string? iconImageUri;
    public string? hiResImageUri;

    public override readonly string ToString() => $"[NativeUserProfile] id = {id}, name = {name}, displayName = {displayName}, "
        + $"title = {title}, iconImageUri = {iconImageUri}, hiResImageUri = {hiResImageUri}.";
}
