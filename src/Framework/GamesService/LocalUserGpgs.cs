/*
 * Signs the player in through static calls on a native class. Authenticate passes it a proxy
 * callback; on success the player's JSON is read and applied to the inherited profile, and then
 * the caller's callback runs.
 */
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.Native;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The player at this device. Name and identifier are null until a sign-in has succeeded.</summary>
public sealed class LocalUserGpgs : UserProfileGpgs, ILocalUserGpgs
{
    /// <summary>
    /// These names are looked up in the native class at run time, so they must match it exactly;
    /// the compiler can't detect a mismatch.
    /// </summary>
    public const string AuthenticateMethodName = "QvLocalUserGPGSAuthenticate";
    public const string IsAuthenticatedMethodName = "QvLocalUserGPGSIsAuthenticated";
    public const string IsUnderAgeMethodName = "QvLocalUserGPGSIsUnderage";
    public const string GetCurrentPlayerJsonMethodName = "QvLocalUserGPGSGetCurrentPlayerJSON";

    internal const string ClassName = "com.brindle.QvSocialGPGS.QvLocalUserGPGS";

    public static NativeClass LocalUserClass => NativeClass.Find(ClassName);

    /// <summary>
    /// Asks the native side on each read, so no copy can go stale.
    /// </summary>
    public bool authenticated => LocalUserClass.Call<bool>(IsAuthenticatedMethodName);

    public bool underage => LocalUserClass.Call<bool>(IsUnderAgeMethodName);

    public IUserProfile[]? friends => throw new NotImplementedException();

    public void Authenticate(Action<bool>? callback) =>
        LocalUserClass.Call(AuthenticateMethodName, QvAndroidJavaCallback.ProxyCallback((bool isSuccess) =>
        {
            // The caller gets isSuccess as it came, even if the profile reply was empty or
            // unreadable and nothing was applied.
            if (isSuccess && ReadCurrentPlayer() is { } profile) Apply(profile);
            callback?.Invoke(isSuccess);
        }));

    public void Authenticate(Action<bool, string>? callback) => throw new NotImplementedException();

    public void LoadFriends(Action<bool>? callback) => throw new NotImplementedException();

    static NativeUserProfile? ReadCurrentPlayer() =>
        NativeReply.Read<NativeUserProfile?>(LocalUserClass.Call<string>(GetCurrentPlayerJsonMethodName));
}
