/*
 * Holds one leaderboard row copied from a native reply, and can submit its current value to its
 * board again through the social object that made it.
 */
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>A leaderboard entry.</summary>
public sealed class ScoreGpgs(string leaderboardId, NativeScore score, ISocialGpgs? socialGpgsImplementor) : IScoreGpgs
{
    public string leaderboardID { get; set; } = leaderboardId;
    public long value { get; set; } = score.score;
    public DateTime date { get; } = score.Date;
    public string? formattedValue { get; } = score.displayScore;
    public string? userID { get; } = score.playerId;
    /// <summary>
    /// A rank beyond the int range wraps around here instead of throwing.
    /// </summary>
    public int rank { get; } = unchecked((int)score.rank);

    public void ReportScore(Action<bool>? callback)
    {
        if (socialGpgsImplementor.IsBound("Can't report score!!!", callback))
            socialGpgsImplementor.ReportScore(value, leaderboardID, callback);
    }
}
