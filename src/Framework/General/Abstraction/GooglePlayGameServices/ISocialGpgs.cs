using Engine.Social;

namespace Modules.General.Abstraction.GooglePlayGameServices;

public interface IGpgsSettings
{
    bool IsGpgsEnabled { get; }
    string AppId { get; }

    /// <summary>Names the game's own server to the service; empty if there is none.</summary>
    string WebClientId { get; }
}

/// <summary>What scores are loaded when the caller doesn't say.</summary>
public struct LeaderboardConfiguration
{
    public LeaderboardType leaderboardType;
    public TimeScope timeScope;
    public int rowCount;
}

/// <summary>The games service as a social platform, and what it offers besides.</summary>
public interface ISocialGpgs : ISocialPlatform
{
    /// <summary>Whether signing in also asks for a code for the game's own server.</summary>
    bool IsRequestedAuthCode { get; }

    LeaderboardConfiguration LeaderboardConfiguration { get; set; }

    /// <summary>Starts the service and makes it <see cref="SocialPlatform.Active"/>.</summary>
    void Activate();

    void SignOut();

    /// <summary>Empty unless <see cref="IsRequestedAuthCode"/>.</summary>
    string? GetServerAuthCode();

    bool HasPermission(GooglePermission permission);
    void RequestPermission(GooglePermission permission, Action<bool>? callback);
    void LoadScores(string leaderboardID, LeaderboardType leaderboardType, TimeScope timeScope, int rowCount, Action<IScore[]?>? callback);
}

public interface IAchievementGpgs : IAchievement, IAchievementDescription
{
    /// <summary>It is reached in steps.</summary>
    bool IsIncremental { get; }
}

public interface ILeaderboardGpgs : ILeaderboard
{
    LeaderboardType LeaderboardType { get; set; }

    void LoadLocalUserScore(Action<bool>? callback);
}

public interface IUserProfileGpgs : IUserProfile;

public interface ILocalUserGpgs : ILocalUser, IUserProfileGpgs;

public interface IScoreGpgs : IScore;
