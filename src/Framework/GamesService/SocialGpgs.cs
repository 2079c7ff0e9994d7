/*
 * Translates the game's social calls into static calls on the native class, chosen by method name
 * and with arguments in a fixed order. Requests that expect an answer pass a proxy callback as the
 * last argument, and the answer comes back as a bool or as JSON. JSON is parsed into achievement
 * and score objects that receive this instance, so that they can send their own reports through
 * it. Activate hands over the client id, which the native side needs before it can give out an
 * auth code.
 */
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;
using static Modules.General.Native.QvAndroidJavaCallback;
using Bridge = Modules.General.Native.QvAndroidJavaSingletone<Modules.General.GooglePlayGameServices.SocialGpgs.QvSocialGPGS>;

namespace Modules.General.GooglePlayGameServices;

/// <summary>Achievements, leaderboards and permissions, through the native library. Callbacks run on the thread that replies.</summary>
public sealed class SocialGpgs(ILocalUserGpgs localUserImplementation, IGpgsSettings? settings) : ISocialGpgs
{
    /// <summary>
    /// These names are the contract with the native side. NativeSocial registers its handlers under
    /// the same constants, so a changed value still works there but no longer matches a library
    /// that spells the name itself.
    /// </summary>
    public const string InitMethodName = "QvSocialGPGSInit";
    public const string UnlockAchievementMethodName = "QvSocialGPGSUnlockAchievement";
    public const string SubmitScoreMethodName = "QvSocialGPGSSubmitScore";
    public const string ShowAchievementsUiMethodName = "QvSocialGPGSShowAchievementsUI";
    public const string ShowLeaderboardUiMethodName = "QvSocialGPGSShowLeaderboardUI";
    public const string LoadScoresMethodName = "QvSocialGPGSLoadScores";
    public const string LoadAchievementsMethodName = "QvSocialGPGSLoadAchievements";
    public const string GetServerAuthCodeMethodName = "QvSocialGPGSGetServerAuthCode";
    public const string HasPermissionMethodName = "QvSocialGPGSHasPermission";
    public const string RequestPermissionMethodName = "QvSocialGPGSRequestPermission";
    public const string SignOutMethodName = "QvSocialGPGSSignOut";

    /// <summary>
    /// Missing settings and an empty id both become null, so one null test decides whether auth
    /// codes are wanted.
    /// </summary>
    readonly string? webClientId = string.IsNullOrEmpty(settings?.WebClientId) ? null : settings.WebClientId;

    public ILocalUser localUser => localUserImplementation;

    public bool IsRequestedAuthCode => webClientId != null;

    /// <summary>
    /// Read anew by CreateLeaderboard and the short LoadScores at each call, so set it before using
    /// either.
    /// </summary>
    public LeaderboardConfiguration LeaderboardConfiguration { get; set; }

    public void Activate()
    {
        CustomDebug.Log("Activate social for Android");
        SocialPlatform.Active = this;
        Bridge.CallStatic(InitMethodName, webClientId);
    }

    public void SignOut() => Bridge.CallStatic(SignOutMethodName);

    /// <summary>
    /// Without a client id the native side isn't asked, and the result is an empty string, not
    /// null.
    /// </summary>
    public string? GetServerAuthCode() => IsRequestedAuthCode ? Bridge.CallStatic<string>(GetServerAuthCodeMethodName) : "";

    public bool HasPermission(GooglePermission permission) => Bridge.CallStatic<bool>(HasPermissionMethodName, (int)permission);

    /// <summary>
    /// The permission crosses as a plain int, and NativeSocial unboxes it back to the enum.
    /// </summary>
    public void RequestPermission(GooglePermission permission, Action<bool>? callback) =>
        Bridge.CallStatic(RequestPermissionMethodName, (int)permission, ProxyCallback(callback));

    /// <summary>Only a progress of exactly 100, which unlocks the achievement, reaches the service.</summary>
    public void ReportProgress(string achievementID, double progress, Action<bool>? callback)
    {
        // A progress of 99.9 gets false at once, before this method returns and without a native
        // call; 100 is answered by the native reply.
        if (progress == AchievementGpgs.Complete) Bridge.CallStatic(UnlockAchievementMethodName, achievementID, ProxyCallback(callback));
        else callback?.Invoke(false);
    }

    /// <summary>
    /// The score goes before the board, the order in which NativeSocial reads them.
    /// </summary>
    public void ReportScore(long score, string board, Action<bool>? callback) =>
        Bridge.CallStatic(SubmitScoreMethodName, score, board, ProxyCallback(callback));

    /// <summary>Calls back with null also where the game has no achievements.</summary>
    public void LoadAchievements(Action<IAchievement[]?>? callback) => RequestAchievements(callback);

    /// <inheritdoc cref="LoadAchievements"/>
    public void LoadAchievementDescriptions(Action<IAchievementDescription[]?>? callback) => RequestAchievements(callback);

    public void ShowAchievementsUI() => Bridge.CallStatic(ShowAchievementsUiMethodName);

    public void ShowLeaderboardUI() => Bridge.CallStatic(ShowLeaderboardUiMethodName);

    public IAchievement CreateAchievement() => new AchievementGpgs(this);

    public ILeaderboard CreateLeaderboard() =>
        new LeaderboardGpgs(LeaderboardConfiguration.leaderboardType, LeaderboardConfiguration.timeScope, this);

    public void LoadScores(string leaderboardID, Action<IScore[]?>? callback) => LoadScores(leaderboardID,
        LeaderboardConfiguration.leaderboardType, LeaderboardConfiguration.timeScope, LeaderboardConfiguration.rowCount, callback);

    public void LoadScores(string leaderboardID, LeaderboardType leaderboardType, TimeScope timeScope, int rowCount,
        Action<IScore[]?>? callback)
    {
        // Nobody would receive the scores, so no request is sent.
        if (callback == null) return;
        // A reply that reads as null reaches the callback as null, but an empty list as an empty
        // array. Each score is given the requested board id, which it needs to report again.
        var onReply = ProxyCallback((string json) => callback(
            ReadScores(json, leaderboardType)?.Select(score => new ScoreGpgs(leaderboardID, score, this)).ToArray<IScore>()));
        // The proxy has to stay last, because NativeSocial takes the reply from the final
        // argument.
        Bridge.CallStatic(LoadScoresMethodName, leaderboardID, (int)leaderboardType, (int)ToTimeSpan(timeScope), rowCount, onReply);
    }

    public void LoadScores(ILeaderboard board, Action<bool>? callback) => board.LoadScores(callback);

    public bool GetLoading(ILeaderboard board) => board.loading;

    // The service has nothing for these four, and their callbacks never run. Sign in through the local user.
    public void LoadUsers(string[] userIDs, Action<IUserProfile[]?>? callback) { }
    public void Authenticate(ILocalUser user, Action<bool>? callback) { }
    public void Authenticate(ILocalUser user, Action<bool, string>? callback) { }
    public void LoadFriends(ILocalUser user, Action<bool>? callback) { }

    /// <summary>
    /// Serves both public loaders, since an AchievementGpgs array converts to an array of either
    /// interface. The array keeps its real element type, so storing another implementation in it
    /// would throw.
    /// </summary>
    void RequestAchievements(Action<AchievementGpgs[]?>? callback)
    {
        if (callback == null) return;
        Bridge.CallStatic(LoadAchievementsMethodName, ProxyCallback((string json) =>
        {
            // Null entries are dropped: a list of a, null, b yields two achievements, and a list
            // of nothing but nulls counts as empty.
            var records = NativeReply.Read<NativeAchievement?[]>(json)?.OfType<NativeAchievement>().ToArray();
            callback(records is null or [] ? null : [.. records.Select(record => new AchievementGpgs(record, this))]);
        }));
    }

    /// <summary>The player's own score comes as one object, all others as an array.</summary>
    static NativeScore[]? ReadScores(string json, LeaderboardType type)
    {
        if (type != LeaderboardType.CurrentPlayer) return NativeReply.Read<NativeScore[]>(json);
        return NativeReply.Read<NativeScore?>(json) is { } score ? [score] : null;
    }

    /// <summary>
    /// Today and Week have their own spans; any other value, even an undefined one, asks for all
    /// time.
    /// </summary>
    static LeaderboardTimeSpan ToTimeSpan(TimeScope scope) => scope switch
    {
        TimeScope.Today => LeaderboardTimeSpan.Daily,
        TimeScope.Week => LeaderboardTimeSpan.Weekly,
        _ => LeaderboardTimeSpan.AllTime,
    };

    /// <summary>Marker that names the native class.</summary>
    public sealed class QvSocialGPGS;
}
