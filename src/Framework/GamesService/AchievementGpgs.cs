/*
 * Holds the data of one achievement and reports its progress through socialGpgsImplementor. The
 * constructor with a NativeAchievement copies the reply and derives percentCompleted, while the
 * primary one leaves the defaults. ReportProgress sends the current id and percentCompleted, so
 * set both before calling it.
 */
using Engine.Rendering;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>An achievement with its description, as the service last told it.</summary>
public sealed class AchievementGpgs(ISocialGpgs? socialGpgsImplementor) : IAchievementGpgs
{
    /// <summary>The percentage that unlocks an achievement.</summary>
    internal const double Complete = 100;

    /// <summary>
    /// An achievement that wasn't built from a native one is therefore neither hidden nor
    /// completed.
    /// </summary>
    readonly AchievementState state = AchievementState.Revealed;
    readonly AchievementType type;

    public AchievementGpgs(NativeAchievement achievement, ISocialGpgs? socialGpgsImplementor) : this(socialGpgsImplementor)
    {
        state = achievement.state;
        type = achievement.type;
        id = achievement.id;
        title = achievement.name;
        achievedDescription = achievement.description;
        // A value beyond the range of int wraps around instead of throwing.
        points = unchecked((int)achievement.xpValue);
        lastReportedDate = achievement.LastReportedDate;
        // Needs state and type, which are set above. An incremental achievement at 3 of 4 steps
        // gets 75; with totalSteps 0 it stays at 0, which avoids a division by zero.
        if (!IsIncremental) percentCompleted = completed ? Complete : 0;
        else if (achievement.totalSteps > 0) percentCompleted = (double)achievement.currentSteps / achievement.totalSteps * Complete;
    }

    public string id { get; set; } = "";
    public double percentCompleted { get; set; }
    public string? title { get; }
    public DateTime lastReportedDate { get; }
    public string? achievedDescription { get; }
    public string? unachievedDescription => achievedDescription;
    public int points { get; }
    public Texture? image => null;
    public bool IsIncremental => type == AchievementType.Incremental;
    public bool hidden => state == AchievementState.Hidden;
    public bool completed => state == AchievementState.Unlocked;

    /// <exception cref="NotImplementedException">The achievement is incremental.</exception>
    public void ReportProgress(Action<bool>? callback)
    {
        if (IsIncremental) throw new NotImplementedException();
        if (socialGpgsImplementor.IsBound("Can't report progress for achievement!", callback))
            socialGpgsImplementor.ReportProgress(id, percentCompleted, callback);
    }
}
