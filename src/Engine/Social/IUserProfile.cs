using Engine.Rendering;

namespace Engine.Social;

public enum UserState { Online = 0, OnlineAndAway = 1, OnlineAndBusy = 2, Offline = 3, Playing = 4 }

/// <summary>A player of a social platform.</summary>
public interface IUserProfile
{
    string? userName { get; }
    string? id { get; }
    bool isFriend { get; }
    UserState state { get; }
    Texture? image { get; }
}

/// <summary>The player at this device.</summary>
public interface ILocalUser : IUserProfile
{
    IUserProfile[]? friends { get; }
    bool authenticated { get; }
    bool underage { get; }

    void Authenticate(Action<bool>? callback);

    /// <param name="callback">Whether it succeeded, and the reason if not.</param>
    void Authenticate(Action<bool, string>? callback);

    void LoadFriends(Action<bool>? callback);
}
