using Gameplay;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using StartUp;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level;

/// <summary>Base of tests that enter levels from the lobby, the way the player does.</summary>
public abstract class RoomTest : WorldTest
{
    protected RoomTest()
    {
        MainScene.Start();
        MetagamePlayer.Make(startsLevels: false);
        WaitFor(() => Env.Instance?.Rooms.CurrentRoom is GameplayRoom { Controller.RoomState: not null });
        Env.Instance.SDKFlow.SetState(Modules.UiKit.FlowKit.State.Loader);
        WaitForLobby();
    }

    protected static GameplayRoom Room => GameplayRoom.Current!;

    protected static GameplayRoomController Controller => Room.Controller!;

    protected static GameplaySession Session => Room.Session!;

    /// <summary>The number of the level with this asset, wherever the level chains have it.</summary>
    protected static int NumberOf(string level) => Env.Instance.LevelChains.GetLevelByRefID(level);

    /// <summary>Enters a level as the lobby's play button does.</summary>
    protected void Enter(string level, GameplayReplayInfoBase? replay = null) => Enter(NumberOf(level), replay);

    /// <summary>The same by its number.</summary>
    protected void Enter(int level, GameplayReplayInfoBase? replay = null)
    {
        Env.Instance.Inventory.SetLevel(level);
        var info = Env.Instance.LevelChains.GetChain(level)!.ChainItems[level];
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(info, replay), replaceExisting: true);
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToGameplay);
        WaitFor(() => Env.Instance.Rooms.CurrentRoom is GameplayRoom { Controller.RoomState: not null });
    }

    protected void WaitFor(State state, float seconds = 60) =>
        WaitFor(() => GameplayRoom.CurrentState == state, seconds, $"the room is in the state {state}");

    protected void WaitForLobby(float seconds = 60) => WaitFor(() => ScriptedGame.IsInLobby, seconds);
}
