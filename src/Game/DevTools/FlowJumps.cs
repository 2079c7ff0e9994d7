using Engine;
using Engine.Interface;
using Modules.UiKit.Builder;
using Modules.UiKit.FlowKit;

namespace DevTools;

/// <summary>The developer panels' jumps through the screen flow. They leave it in a state from which the game goes on as usual.</summary>
static class FlowJumps
{
    /// <summary>Far below where the level numbers of a chain would overflow.</summary>
    const int LastLevel = 1_000_000;

    static ISequencer Flow => Env.Instance.SDKFlow;

    /// <summary>Plays a level, from a room or from any screen. A number that is no level is only reported.</summary>
    public static void PlayLevel(LevelChainConfig chains, int level)
    {
        if (level is < 1 or > LastLevel || chains.GetChain(level) is not { } chain)
        {
            Log.Warning($"There is no level {level}.");
            SystemToast.Show($"Нет левела {level}");
            return;
        }
        if (!CanJump()) return;
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(chain.ChainItems[level], null), replaceExisting: true);
        var gameplay = Flow.GetState(State.Game)!;
        // The sequencer doesn't enter its current state again.
        if (Flow.CurrentState == gameplay) gameplay.OnEnter();
        else Flow.SetState(gameplay);
        LeaveBuilder();
        CloseDialogs();
        Env.Instance.UIKitScreens.HideCurrent(null, null);
    }

    /// <summary>Ends the level and enters a state of those that follow a win; closing its screen leads on to the lobby.</summary>
    public static void LeaveLevelFor(string state)
    {
        if (!CanJump()) return;
        GameplayRoom.Current?.Controller?.TurnOffGameplay();
        var target = Flow.GetState(state);
        if (Flow.CurrentState == target) return;
        Flow.SetState(target);
        // Only now, or leaving it would move the flow on to the lobby.
        if (state != State.BuilderUnlock) LeaveBuilder();
        CloseDialogs();
    }

    /// <summary>False during start-up and during a room switch.</summary>
    public static bool CanJump() => !Env.Instance.Rooms.IsSwitching && Env.Instance.SDKFlowStates != null;

    /// <summary>Closes the builder if it is open. While its state is the current one, the flow moves on as at any exit.</summary>
    public static void LeaveBuilder() => (BuilderService.Service as BuilderService)?.Abort();

    static void CloseDialogs()
    {
        Env.Instance.UI.Messages.CloseAll();
        var popups = Env.Instance.UIKitPopups;
        foreach (var popup in popups.ActiveItems.ToArray()) popups.Hide(popup.ItemType, null, null);
    }
}
