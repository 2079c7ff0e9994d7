using Engine.Rendering;
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>A player of the games service, which tells only the name and the identifier.</summary>
public class UserProfileGpgs : IUserProfileGpgs
{
    public UserProfileGpgs() { }

    public UserProfileGpgs(NativeUserProfile profile) => Apply(profile);

    public string? userName { get; private set; }
    public string? id { get; private set; }
    public bool isFriend => false;
    public UserState state => UserState.Online;
    public Texture? image => null;

    private protected void Apply(NativeUserProfile profile)
    {
        userName = profile.displayName;
        id = profile.id;
    }
}
