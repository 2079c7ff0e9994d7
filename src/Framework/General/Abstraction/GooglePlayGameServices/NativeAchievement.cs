/*
 * Carries one achievement from the native library's JSON into C#. The serializer matches the
 * public fields to JSON keys by name, so renaming a field breaks the mapping.
 */
using Newtonsoft.Json;

namespace Modules.General.Abstraction.GooglePlayGameServices;

/// <summary>An achievement as the native library's JSON holds it.</summary>
public sealed class NativeAchievement
{
    /// <summary>
    /// Starts empty, so a record without this key still gives a non-null id.
    /// </summary>
    public string id = "";
    public string? name;
    public string? description;
    public long xpValue;
    /// <summary>
    /// A record without this key reads as Unlocked, the enum's zero value.
    /// </summary>
    public AchievementState state;
    public AchievementType type;

    /// <summary>Milliseconds since the Unix epoch.</summary>
    public long lastUpdatedTimestamp;

    public int currentSteps;
    public int totalSteps;
    public string? revealedImageUri;
    public string? unlockedImageUri;

    /// <summary>
    /// Worked out from the timestamp at each read, so it stays out of the JSON; 86,400,000 gives 2
    /// January 1970, UTC.
    /// </summary>
    [JsonIgnore]
    public DateTime LastReportedDate => DateTime.UnixEpoch.AddMilliseconds(lastUpdatedTimestamp);

    public override string ToString() => $"[NativeAchievement] id={id}, name={name}, description={description}, "
        + $"xpValue={xpValue}, state={state}, type={type}, lastUpdatedTimestamp={lastUpdatedTimestamp}, steps={currentSteps}/{totalSteps}, "
        + $"revealedImageUri={revealedImageUri}, unlockedImageUri={unlockedImageUri}.";
}
