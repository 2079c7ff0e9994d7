namespace Engine.Social;

public enum TimeScope { Today = 0, Week = 1, AllTime = 2 }

public enum UserScope { Global = 0, FriendsOnly = 1 }

/// <summary>A query for a leaderboard's scores, and its last result.</summary>
public interface ILeaderboard
{
    string id { get; set; }
    string title { get; }
    UserScope userScope { get; set; }
    TimeScope timeScope { get; set; }

    /// <summary>The ranks to load.</summary>
    Range range { get; set; }

    uint maxRange { get; }
    bool loading { get; }

    /// <summary>Null until a load has succeeded.</summary>
    IScore[]? scores { get; }

    IScore? localUserScore { get; }

    void SetUserFilter(string[] userIDs);
    void LoadScores(Action<bool>? callback);
}

/// <summary>One entry of a leaderboard.</summary>
public interface IScore
{
    string leaderboardID { get; set; }
    long value { get; set; }
    DateTime date { get; }
    string? formattedValue { get; }
    string? userID { get; }
    int rank { get; }

    void ReportScore(Action<bool>? callback);
}
