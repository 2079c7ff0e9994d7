/*
 * Answers sign-in and friend requests at once with failure and describes an offline user with
 * empty name and id, so callers need no special path for a missing service.
 */
using Engine.Rendering;
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The player of builds without the games service, who can't sign in.</summary>
public sealed class LocalUserGpgsDummy : ILocalUserGpgs
{
    public string userName => "";
    public string id => "";
    public bool isFriend => false;
    public bool authenticated => false;
    public bool underage => false;
    public UserState state => UserState.Offline;
    public Texture? image => null;
    public IUserProfile[]? friends => null;

    /// <summary>
    /// The callback runs before this method returns.
    /// </summary>
    public void Authenticate(Action<bool>? callback) => callback?.Invoke(false);
    public void Authenticate(Action<bool, string>? callback) => callback?.Invoke(false, "");
    public void LoadFriends(Action<bool>? callback) => callback?.Invoke(false);
}
