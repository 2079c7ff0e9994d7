using Engine;
using Engine.Hosting;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.Trellis;
using Modules.Trellis.Serialization;

namespace Modules.General.GooglePlayGameServices;

/// <summary>
/// The games service of a desktop: one account, whose achievements, scores and saved game lie in a file of the save folder. The three
/// native classes answer from it. Developers and tests can make it refuse or fail. Main thread only.
/// </summary>
public sealed class LocalGamesService
{
    const string FileName = "games-service.json";

    static readonly PerWorld<LocalGamesService> current = new(() => new LocalGamesService());

    readonly HashSet<GooglePermission> permissions = [];

    LocalGamesService()
    {
        var file = new FileSystemDataSource<GamesAccount>(
            Path.GetFullPath(Path.Combine(DataFolders.Persistent, FileName)), new CommonFileSystemStorage(), new TextJsonSerializer());
        file.Load();
        Account = file.DataModel!;
    }

    public static LocalGamesService Current => current.Value;

    /// <summary>The player says no to signing in, and to every permission.</summary>
    public bool IsRefusing { get; set; }

    /// <summary>Every request fails, as it also does without a network.</summary>
    public bool IsFailing { get; set; }

    /// <summary>The game's achievements, as its developers would enter them at the service. No other can be unlocked.</summary>
    public List<NativeAchievement> Catalogue { get; } = [];

    public bool IsSignedIn { get; private set; }

    internal GamesAccount Account { get; }

    /// <summary>The saved-games class was started, so signing in also asks for the cloud storage.</summary>
    internal bool UsesSavedGames { get; set; }

    /// <summary>A request for the player's data can be served.</summary>
    internal bool IsServing => IsSignedIn && IsReachable;

    bool IsReachable => !IsFailing && Network.Reachability != NetworkReachability.NotReachable;

    internal bool SignIn()
    {
        // A new account has its identifier on disk before anybody learns it.
        if (!IsSignedIn) IsSignedIn = IsReachable && !IsRefusing && Account.Save();
        Grant(GooglePermission.Profile);
        Grant(GooglePermission.GamesLite);
        if (UsesSavedGames) Grant(GooglePermission.DriveAppFolder);
        return IsSignedIn;
    }

    internal void SignOut()
    {
        IsSignedIn = false;
        permissions.Clear();
    }

    internal bool HasPermission(GooglePermission permission) => permissions.Contains(permission);

    /// <returns>Whether the permission is held now.</returns>
    internal bool Grant(GooglePermission permission)
    {
        if (IsServing && !IsRefusing) permissions.Add(permission);
        return HasPermission(permission);
    }

    /// <summary>Changes the account and writes it. False if the request isn't served or the file can't be written.</summary>
    internal bool Change(Action<GamesAccount> change)
    {
        if (!IsServing) return false;
        change(Account);
        return Account.Save();
    }
}
