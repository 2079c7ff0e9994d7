/*
 * Lets the player try sign-in, achievements, scores, saved games and network changes, and logs
 * each outcome. Build lays out the page, registers the achievement and the saved-game handlers,
 * and signs in at once. The switches change the state of the local service and of the network, so
 * that the buttons can be tried against refusals and failures. Most results arrive in callbacks or
 * events, not as return values.
 */
using Engine;
using Engine.Hosting;
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.GooglePlayGameServices;
using Modules.General.Native;
using Modules.Networking;

namespace Showcases;

/// <summary>
/// What the native library's stand-in offers: the games service, the network status and toasts. With "--save" the account is kept. In a
/// development build the secondary mouse button toggles the debug overlay.
/// </summary>
public sealed class PlatformShowcase : Showcase
{
    const string Achievement = "first_bridge", Board = "longest_bridge", PlanksKey = "planks";
    const int LogLines = 9, HighestScore = 1000;
    const float SwitchesTop = 140, SwitchesHeight = 260, FirstSwitchY = 195, Row = 76, FirstButtonsY = 460, LogTop = 750, OverlayY = 1150;

    /// <summary>
    /// These three look up the current instance at each use, so nothing here holds on to an old
    /// one.
    /// </summary>
    static LocalGamesService Service => LocalGamesService.Current;
    static ISocialGpgs Social => GpgsManager.Instance.SocialGpgs;
    static ISavedGamesGpgs SavedGame => GpgsManager.Instance.SavedGamesGpgs;

    public override void Build()
    {
        var page = new ShowcasePage("Platform");
        var log = page.AddLog(LogTop, LogLines);
        AddSwitches(page, log);
        AddButtons(page, log);
        AddDebugOverlay(page);

        // The id is the one that the "Unlock" button reports progress for, so the two must stay
        // the same.
        Service.Catalogue.Add(new() { id = Achievement, name = "First bridge", description = "Cross a gap." });
        Social.Activate();
        // Both handlers are attached before SignIn, because a successful sign-in loads the saved
        // game and the outcome of that first load would otherwise not be logged.
        SavedGame.OnProgressSaved += isSaved => log(isSaved ? $"Saved {SavedGame.GetInt(PlanksKey)} planks." : "The save failed.");
        SavedGame.OnProgressLoad += isLoaded => log(isLoaded ? $"Loaded {SavedGame.GetInt(PlanksKey)} planks." : "No saved game came.");
        SignIn(log);
    }

    static void AddSwitches(ShowcasePage page, Action<string> log)
    {
        page.AddSheet(SwitchesTop, SwitchesHeight);
        // The starting positions are on, off and off; the handlers only react to later changes.
        // With a row of 76 the switches sit at 195, 271 and 347, within the sheet that runs from
        // 140 to 400.
        page.AddSwitch("Network", FirstSwitchY, true).Changed += isOn =>
            Network.Reachability = isOn ? NetworkReachability.ReachableViaLocalAreaNetwork : NetworkReachability.NotReachable;
        page.AddSwitch("The player refuses", FirstSwitchY + Row, false).Changed += isOn => Service.IsRefusing = isOn;
        page.AddSwitch("The service fails", FirstSwitchY + 2 * Row, false).Changed += isOn => Service.IsFailing = isOn;
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += status => log($"Network: {status}");
    }

    static void AddButtons(ShowcasePage page, Action<string> log)
    {
        page.AddButtons(FirstButtonsY, ("Sign in", () => SignIn(log)), ("Sign out", () => SignOut(log)));
        page.AddButtons(FirstButtonsY + Row,
            ("Unlock", () => Social.ReportProgress(Achievement, 100, isDone => log(isDone ? "Unlocked." : "Not unlocked."))),
            ("Achievements", Social.ShowAchievementsUI));
        page.AddButtons(FirstButtonsY + 2 * Row, ("Report a score", () => ReportScore(log)), ("Leaderboards", Social.ShowLeaderboardUI));
        // Reads the count, adds one and asks for an immediate save. Neither button logs anything
        // itself: the messages come from the handlers attached in Build.
        page.AddButtons(FirstButtonsY + 3 * Row,
            ("Save a plank", () => SavedGame.SetInt(PlanksKey, SavedGame.GetInt(PlanksKey) + 1, shouldSaveImmediately: true)),
            ("Load", SavedGame.LoadGameProgress));
    }

    static void AddDebugOverlay(ShowcasePage page)
    {
        var overlay = page.AddHeading("", OverlayY);
        new SceneObject("Debug").AddComponent<CustomGUI>();
        // The text changes only when the debug event is raised, and the hook below copies whether
        // the overlay is shown to the heading.
        CustomGUI.OnDebugGUI += () => overlay.Text = $"Debug overlay, frame {Time.Frame}";
        World.Current.At(FramePhase.Late, () => overlay.Enabled = CustomGUI.IsShown);
    }

    /// <summary>
    /// Used at start-up and by the button. A refused or failed sign-in ends after its log line;
    /// only a signed-in player gets the toast, and the saved game is initialised before it is
    /// loaded.
    /// </summary>
    static void SignIn(Action<string> log) => Social.localUser!.Authenticate((bool isSignedIn) =>
    {
        log(isSignedIn ? "Signed in." : "Not signed in.");
        if (!isSignedIn) return;
        QvActivity.ShowToast($"Welcome, {Social.localUser.userName}!");
        SavedGame.Initialize();
        SavedGame.LoadGameProgress();
    });

    static void SignOut(Action<string> log)
    {
        Social.SignOut();
        log("Signed out.");
    }

    static void ReportScore(Action<string> log)
    {
        int score = GameRandom.Range(0, HighestScore);
        // The scores are loaded inside the report's callback, so the request goes out only after
        // the report was answered. The report's own result is ignored; what counts is whether a
        // score comes back.
        Social.ReportScore(score, Board, _ => Social.LoadScores(Board, LeaderboardType.CurrentPlayer, TimeScope.AllTime, rowCount: 1,
            scores => log(scores is [var best] ? $"Reported {score}; the best is {best.formattedValue}." : "The score was not taken.")));
    }
}
