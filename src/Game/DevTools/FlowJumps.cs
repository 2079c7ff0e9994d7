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
        CloseDialogs();
    }

    /// <summary>False during a room switch, and in the builder, which only its own buttons can leave.</summary>
    public static bool CanJump()
    {
        if (Env.Instance.Rooms.IsSwitching || Env.Instance.SDKFlowStates == null) return false;
        if (BuilderService.Service is null or { Mode: BuilderMode.None }) return true;
        SystemToast.Show("Сначала выйдите из стройки");
        return false;
    }

    static void CloseDialogs()
    {
        Env.Instance.UI.Messages.CloseAll();
        var popups = Env.Instance.UIKitPopups;
        foreach (var popup in popups.ActiveItems.ToArray()) popups.Hide(popup.ItemType, null, null);
    }
}
