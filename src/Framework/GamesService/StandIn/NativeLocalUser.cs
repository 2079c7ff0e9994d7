/*
 * Answers the local user's native calls from LocalGamesService: sign-in is posted to the main
 * thread and replies through its callback, while the other queries return at once.
 */
using Engine;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.Native;
using Newtonsoft.Json;
using static Modules.General.GooglePlayGameServices.LocalUserGpgs;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The native class behind <see cref="LocalUserGpgs"/>. Like a real service, it replies after the call has returned.</summary>
[NativeClassName(ClassName)]
sealed class NativeLocalUser : NativeClass
{
    const string PlayerName = "Player";

    readonly LocalGamesService service = LocalGamesService.Current;

    public NativeLocalUser()
    {
        // Signing in happens inside the posted action, so a query made right after this call still
        // sees the old state.
        Add(AuthenticateMethodName, args => MainThread.Post(() => ((CallbackProxy)args[0]!).OnCallback(service.SignIn())));
        Add(IsAuthenticatedMethodName, _ => service.IsSignedIn);
        Add(IsUnderAgeMethodName, static _ => false);
        // Signed out, the reply is an empty string instead of JSON.
        Add(GetCurrentPlayerJsonMethodName, _ => service.IsSignedIn ? JsonConvert.SerializeObject(Profile) : "");
    }

    NativeUserProfile Profile => new() { id = service.Account.PlayerId, name = PlayerName, displayName = PlayerName };
}
