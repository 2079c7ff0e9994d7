using System.Text.RegularExpressions;
using Engine;
using Engine.Hosting;
using Engine.Interface;
using Modules.General.InitializationQueue;
using Modules.UiKit;

namespace StartUp;

/// <summary>
/// The popups for save-file problems and unhandled exceptions. If the loader, the overlay or a closing screen stays after an exception,
/// the game is stuck, and the player is told so. Otherwise only the first exception is told, and those that answer a press: the button
/// did nothing.
/// </summary>
public sealed class FailureNotices : Component
{
    /// <summary>What a second instance says in place of the game.</summary>
    public const string AlreadyRunning = "Gapwright is running already. Please play on in its other window.";

    /// <summary>What the terminal or the system tells the player when the game closes and still can't save.</summary>
    public static string UnsavedAtTheEnd =>
        $"Your latest progress isn't saved.\nThe disk may be full, or this folder is read-only or in use:\n\n{Preferences.SaveFolder}";

    /// <summary>Seconds after an exception within which the player should no longer have to wait.</summary>
    const double StallTimeout = 3;

    /// <summary>Seconds after a press within which an exception is its result, unless there were others shortly before.</summary>
    const double ResponseTime = 1;

    const string Title = "Error", Close = "Close";

    volatile Exception? failure;
    double waited;
    double? lastFailureTime, lastPressTime;
    SystemPopup? fatalPopup;

    /// <summary>Whether the player has to wait: for the loader, the overlay, or a screen that is on its way out.</summary>
    static bool IsWaiting =>
        Env.Instance is not { Rooms: { CurrentRoom: not null, IsSwitching: false }, UI.Overlay.CurrentActiveOverlay: null }
        || Env.Instance.UIKitScreens?.GetActiveScreen<UiScreen>() is { IsHiding: true };

    public static void SayAlreadyRunning() =>
        SystemPopup.Show("Already running", AlreadyRunning, [Close], static _ => World.Current.Finish());

    /// <summary>Shows a popup whose only button ends the game.</summary>
    /// <param name="cause">Null if there was no exception.</param>
    public static SystemPopup SayCannotGoOn(Exception? cause)
    {
        string what = Env.Instance?.Rooms?.CurrentRoom == null ? "The game could not start." : "The game can't go on.";
        if (InitializationQueue.Instance.FailedService is { } service) what += $" Its service {service.Name} failed.";
        return SystemPopup.Show(Title, $"{what} {AdviceFor(cause)}", [Close], static _ => World.Current.Finish());
    }

    protected override void OnCreated()
    {
        SceneObject.KeepAcrossScenes();
        Log.UnhandledException += Remember;
    }

    protected override void OnDestroyed() => Log.UnhandledException -= Remember;

    protected override void OnFrame()
    {
        if (Preferences.TakeProblem() is not SaveProblem.None and var problem) Say(problem);
        if (Pointers.Primary.IsReleased) lastPressTime = Time.Real;
        if (failure == null) return;
        if (IsWaiting)
        {
            waited += Time.UnscaledDelta;
            if (waited > StallTimeout && fatalPopup == null) fatalPopup = SayCannotGoOn(failure);
            return;
        }
        // It was only slow after all.
        fatalPopup?.Close();
        fatalPopup = null;
        waited = 0;
        // One that recurs by itself would otherwise leave no time to play on.
        if (lastFailureTime == null || !IsRecent(lastFailureTime) && IsRecent(lastPressTime)) SayMayGoOn(failure);
        lastFailureTime = Time.Real;
        failure = null;

        static bool IsRecent(double? time) => Time.Real - time < ResponseTime;
    }

    static void SayMayGoOn(Exception cause) =>
        SystemPopup.Show(Title, $"Something went wrong. {AdviceFor(cause)}", ["Play on", Close], static answer =>
        {
            if (answer == SystemPopup.Negative) World.Current.Finish();
        });

    /// <summary>A damaged file may also show later, as an exception in the code that had to do without it.</summary>
    static string AdviceFor(Exception? cause) => (cause as ContentException ?? Assets.LastFailure) is { } damage
        ? $"The file \"{damage.File}\" is damaged. Please install the game again; your progress is kept."
        : $"Please start the game again. The file \"{LogFile.Name}\" beside your saved game tells more.";

    static void Say(SaveProblem problem)
    {
        var (title, text) = problem switch
        {
            SaveProblem.Restored => ("Progress restored",
                "Your saved game was damaged, so the copy before it was loaded. Your very last step may be missing."),
            SaveProblem.Lost => ("Progress lost",
                "Your saved game was damaged, and so the game begins anew. The damaged files are kept."),
            SaveProblem.Unreadable => ("Can't load",
                "Your saved game can't be opened. It is left as it is, and what you play now won't be saved."),
            _ => ("Can't save", "Your progress can't be saved. The disk may be full, or this folder is read-only:"),
        };
        SystemPopup.Show(title, problem == SaveProblem.Restored ? text : $"{text}\n\n{WrapPath(Preferences.SaveFolder)}", ["OK"]);
    }

    /// <summary>Breaks lines after slashes. A label breaks only at spaces, and would shrink all its text to fit a long path.</summary>
    static string WrapPath(string path) => string.Join('\n', Regex.Matches(path, @".{1,30}([\\/]|$)|.{30}"));

    void Remember(Exception error) => failure ??= error;
}
