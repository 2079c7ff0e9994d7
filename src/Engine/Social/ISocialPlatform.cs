namespace Engine.Social;

/// <summary>A service with players, achievements and leaderboards. A failed load calls back with null.</summary>
public interface ISocialPlatform
{
    ILocalUser? localUser { get; }

    void LoadUsers(string[] userIDs, Action<IUserProfile[]?>? callback);

    /// <param name="achievementID">The achievement's id on the service.</param>
    /// <param name="progress">From 0 to 100.</param>
    /// <param name="callback">Whether the service took it.</param>
    void ReportProgress(string achievementID, double progress, Action<bool>? callback);

    void LoadAchievementDescriptions(Action<IAchievementDescription[]?>? callback);
    void LoadAchievements(Action<IAchievement[]?>? callback);
    IAchievement? CreateAchievement();
    void ReportScore(long score, string board, Action<bool>? callback);
    void LoadScores(string leaderboardID, Action<IScore[]?>? callback);
    ILeaderboard? CreateLeaderboard();
    void ShowAchievementsUI();
    void ShowLeaderboardUI();
    void Authenticate(ILocalUser user, Action<bool>? callback);
    void Authenticate(ILocalUser user, Action<bool, string>? callback);
    void LoadFriends(ILocalUser user, Action<bool>? callback);
    void LoadScores(ILeaderboard board, Action<bool>? callback);
    bool GetLoading(ILeaderboard board);
}

public static class SocialPlatform
{
    static readonly PerWorld<ISocialPlatform?> active = new(() => null);

    /// <summary>The platform that was activated last; null until one is.</summary>
    public static ISocialPlatform? Active { get => active.Value; set => active.Value = value; }
}
