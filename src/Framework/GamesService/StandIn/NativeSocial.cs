/*
 * Registers a handler for each method name that SocialGpgs calls and serves it from
 * LocalGamesService. Simple queries and lists answer within the call; those added through
 * AddRequest are posted to the main thread and answer through their last argument. Changes go
 * through service.Change, which also writes the account to disk, and reads check IsServing first.
 */
using Engine;
using Engine.Interface;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.Native;
using Newtonsoft.Json;
using static Modules.General.GooglePlayGameServices.SocialGpgs;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The native class behind <see cref="SocialGpgs"/>. The one local player is first on every leaderboard.</summary>
[NativeClassName("com.brindle.QvSocialGPGS.QvSocialGPGS")]
sealed class NativeSocial : NativeClass
{
    readonly LocalGamesService service = LocalGamesService.Current;

    string? webClientId;

    public NativeSocial()
    {
        Add(InitMethodName, args => { webClientId = (string?)args[0]; });
        Add(SignOutMethodName, _ => service.SignOut());
        // Needs a client id from the init call and a served account. Each call makes a new random
        // code.
        Add(GetServerAuthCodeMethodName, _ => service.IsServing && webClientId != null ? Guid.NewGuid().ToString("N") : "");
        Add(HasPermissionMethodName, args => service.HasPermission((GooglePermission)args[0]!));
        Add(ShowAchievementsUiMethodName, _ => ShowList("Achievements", AchievementLines()));
        Add(ShowLeaderboardUiMethodName, _ => ShowList("Leaderboards", LeaderboardLines()));
        AddRequest(RequestPermissionMethodName, (args, reply) => reply.OnCallback(service.Grant((GooglePermission)args[0]!)));
        AddRequest(UnlockAchievementMethodName, (args, reply) => reply.OnCallback(Unlock((string)args[0]!)));
        // The score must arrive boxed as a long, since unboxing an int to long would throw. Its
        // time is taken when the request is served, not when it was made.
        AddRequest(SubmitScoreMethodName, (args, reply) =>
            reply.OnCallback(service.Change(account => account.AddScore(new((string)args[1]!, (long)args[0]!, Timestamp(Time.UtcNow))))));
        // An empty string means the request wasn't served; an empty catalogue gives an empty JSON
        // array.
        AddRequest(LoadAchievementsMethodName, (_, reply) =>
            reply.OnCallback(service.IsServing ? JsonConvert.SerializeObject(Achievements()) : ""));
        // The row count in the fourth argument isn't read, as there is at most one row.
        AddRequest(LoadScoresMethodName, (args, reply) =>
            reply.OnCallback(ScoresJson((string)args[0]!, (LeaderboardType)args[1]!, (LeaderboardTimeSpan)args[2]!)));
    }

    /// <summary>A method whose last argument takes the reply. Like a real service's, that comes after the call has returned.</summary>
    void AddRequest(string method, Action<object?[], CallbackProxy> serve) =>
        Add(method, args => MainThread.Post(() => serve(args, (CallbackProxy)args[^1]!)));

    /// <summary>
    /// An id outside the catalogue is refused before the account is touched. TryAdd keeps the first
    /// unlock time, and its result is dropped, so unlocking again still succeeds if the file can be
    /// written.
    /// </summary>
    bool Unlock(string id) => service.Catalogue.Exists(achievement => achievement.id == id)
        && service.Change(account => account.UnlockTimes.TryAdd(id, Timestamp(Time.UtcNow)));

    /// <summary>The catalogue with the player's progress.</summary>
    IEnumerable<NativeAchievement> Achievements() => service.Catalogue.Select(entry =>
    {
        // For a locked achievement the time comes out as 0 and is reported as such.
        bool isUnlocked = service.Account.UnlockTimes.TryGetValue(entry.id, out long time);
        // A catalogue entry marked as unlocked still shows as revealed until the player's own
        // account has unlocked it.
        var lockedState = entry.state == AchievementState.Hidden ? AchievementState.Hidden : AchievementState.Revealed;
        return new NativeAchievement
        {
            id = entry.id,
            name = entry.name,
            description = entry.description,
            xpValue = entry.xpValue,
            type = entry.type,
            totalSteps = entry.totalSteps,
            currentSteps = isUnlocked ? entry.totalSteps : entry.currentSteps,
            state = isUnlocked ? AchievementState.Unlocked : lockedState,
            lastUpdatedTimestamp = time,
        };
    });

    string ScoresJson(string board, LeaderboardType type, LeaderboardTimeSpan span)
    {
        if (!service.IsServing) return "";
        bool isSingle = type == LeaderboardType.CurrentPlayer;
        // Without a score in the span, the reply keeps the shape that SocialGpgs.ReadScores parses
        // for the type. On a Wednesday the weekly span starts three days back, at Sunday midnight
        // UTC, so a score from Saturday is left out.
        if (service.Account.BestSince(board, StartOf(span)) is not { } best) return isSingle ? "" : "[]";
        var row = new NativeScore
        {
            score = best.Value,
            timestampMillis = best.Time,
            displayScore = $"{best.Value:N0}",
            playerId = service.Account.PlayerId,
            rank = 1,
        };
        return JsonConvert.SerializeObject(isSingle ? row : new[] { row });
    }

    /// <summary>
    /// Hidden achievements are left out until unlocked, when their state is no longer Hidden.
    /// </summary>
    IEnumerable<string> AchievementLines() => Achievements().Where(achievement => achievement.state != AchievementState.Hidden)
        .Select(achievement => $"{achievement.name}: {(achievement.state == AchievementState.Unlocked ? "unlocked" : "locked")}");

    /// <summary>
    /// A board can hold several scores, for example 500 and a later 300 kept for shorter spans, so
    /// the maximum, 500, is shown.
    /// </summary>
    IEnumerable<string> LeaderboardLines() =>
        service.Account.Scores.GroupBy(score => score.Board).Select(board => $"{board.Key}: {board.Max(score => score.Value):N0}");

    void ShowList(string title, IEnumerable<string> lines)
    {
        // Nothing is shown when the service isn't serving. The lines are evaluated only after that
        // check.
        if (service.IsServing) SystemPopup.Show(title, string.Join('\n', lines.DefaultIfEmpty("Nothing yet.")), ["OK"], isCancelable: true);
    }

    /// <summary>Days begin at midnight UTC, weeks on Sunday.</summary>
    static long StartOf(LeaderboardTimeSpan span) => span switch
    {
        LeaderboardTimeSpan.Daily => Timestamp(Time.UtcNow.Date),
        LeaderboardTimeSpan.Weekly => Timestamp(Time.UtcNow.Date.AddDays(-(int)Time.UtcNow.DayOfWeek)),
        _ => long.MinValue,
    };

    /// <summary>
    /// The argument must be of kind Utc, because DateTimeOffset would read an unspecified kind as
    /// local time and shift the result.
    /// </summary>
    static long Timestamp(DateTime utc) => new DateTimeOffset(utc).ToUnixTimeMilliseconds();
}
