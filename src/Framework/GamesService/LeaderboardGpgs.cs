/*
 * Loads the player's score on one leaderboard and keeps the reply in scores or localUserScore. The
 * id has to be set before a load. Both public loads go through Load, which checks the connection,
 * maintains the loading flag and treats an empty reply as a failure.
 */
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>
/// A leaderboard as the player stands on it. Both loads ask for the player's own row; for those of others use
/// <see cref="ISocialGpgs.LoadScores(string, LeaderboardType, TimeScope, int, Action{IScore[]})"/>.
/// </summary>
public sealed class LeaderboardGpgs(LeaderboardType leaderboardType, TimeScope scope, ISocialGpgs? socialGpgsImplementor) : ILeaderboardGpgs
{
    public const string DefaultTitle = "Default";
    public const uint DefaultMaxRange = 25;
    public const LeaderboardType DefaultLeaderboardType = LeaderboardType.CurrentPlayer;
    public const TimeScope DefaultTimeScope = TimeScope.AllTime;

    const int AnyRowCount = -1;

    public LeaderboardGpgs(ISocialGpgs? socialGpgsImplementor) : this(DefaultLeaderboardType, DefaultTimeScope, socialGpgsImplementor) { }

    public string id { get; set; } = "";
    public string title => DefaultTitle;
    public uint maxRange => DefaultMaxRange;
    public TimeScope timeScope { get; set; } = scope;
    public LeaderboardType LeaderboardType { get; set; } = leaderboardType;
    public bool loading { get; private set; }
    public IScore[]? scores { get; private set; }
    public IScore? localUserScore { get; private set; }

    public UserScope userScope { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Range range { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void SetUserFilter(string[] userIDs) => throw new NotImplementedException();

    public void LoadScores(Action<bool>? callback) => Load("Error: can't load scores!", callback, loaded =>
    {
        scores = loaded;
        // For CurrentPlayer the request is done and localUserScore is left as it was. For another
        // type a second load follows, and the callback gets the outcome of that one: it may be
        // false although scores has been filled.
        if (LeaderboardType == LeaderboardType.CurrentPlayer) callback?.Invoke(true);
        else LoadLocalUserScore(callback);
    });

    public void LoadLocalUserScore(Action<bool>? callback) => Load("Error: can't load local user scores!", callback, loaded =>
    {
        // The index is valid because Load hands on only replies with at least one score.
        localUserScore = loaded[0];
        callback?.Invoke(true);
    });

    /// <summary>Hands a reply with scores on; any other outcome fails the caller's request.</summary>
    void Load(string unboundError, Action<bool>? callback, Action<IScore[]> onLoaded)
    {
        // Returns before loading is set; no reply would come to clear it again.
        if (!socialGpgsImplementor.IsBound(unboundError, callback)) return;
        loading = true;
        socialGpgsImplementor.LoadScores(id, LeaderboardType.CurrentPlayer, timeScope, AnyRowCount, loaded =>
        {
            // Cleared before any callback runs, so a callback sees the load as finished and can
            // start the next one, as LoadScores does.
            loading = false;
            if (loaded is null or []) callback?.Invoke(false);
            else onLoaded(loaded);
        });
    }
}
