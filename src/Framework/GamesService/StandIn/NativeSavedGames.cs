/*
 * Keeps one saved game as a string in the LocalGamesService account. Callbacks are registered once
 * for all requests, and saves, loads and deletions are posted to the main thread, where they use
 * whichever callbacks are set by then.
 */
using Engine;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.Native;
using static Modules.General.GooglePlayGameServices.SavedGamesGpgs;
using static Modules.General.Native.QvAndroidJavaCallback;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The native class behind <see cref="SavedGamesGpgs"/>. Requests are served in order, after their calls have returned.</summary>
[NativeClassName(ClassName)]
sealed class NativeSavedGames : NativeClass
{
    readonly LocalGamesService service = LocalGamesService.Current;

    CallbackProxy? onSaved;
    CallbackProxy? onLoaded;

    public NativeSavedGames()
    {
        Add(InitMethodName, _ =>
        {
            // The flag covers a sign-in that comes later, the Grant below one that has already
            // happened, so either order works.
            service.UsesSavedGames = true;
            service.Grant(GooglePermission.DriveAppFolder);
        });
        Add(SetCallbacksMethodName, args =>
        {
            onSaved = (CallbackProxy?)args[0];
            onLoaded = (CallbackProxy?)args[1];
        });
        Add(SaveGameProgressMethodName, args => MainThread.Post(() => Save((string)args[0]!)));
        Add(LoadGameProgressMethodName, _ => MainThread.Post(Load));
        // Deleting stores an empty string and sends no reply, whether or not it succeeds.
        Add(DeleteGameProgressMethodName, _ => MainThread.Post(() => service.Change(static account => account.SavedGame = "")));
    }

    /// <summary>
    /// An unserved request and an absent save give the same empty reply.
    /// </summary>
    void Load() => onLoaded?.OnCallback(service.IsServing ? service.Account.SavedGame : "");

    void Save(string json)
    {
        bool isSaved = service.Change(account => account.SavedGame = json);
        onSaved?.OnCallback(isSaved);
    }
}
