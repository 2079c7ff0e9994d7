using Gameplay;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using Showcases.Rooms;
using StartUp;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Level;

/// <summary>Base of tests that enter levels from the lobby, the way the player does.</summary>
public abstract class RoomTest : WorldTest
{
    protected RoomTest()
    {
        MainScene.Start();
        HomePlayer.Make(startsLevels: false);
        WaitFor(() => Env.Instance?.Rooms.CurrentRoom is GameplayRoom { Controller.RoomState: not null });
        Env.Instance.SDKFlow.SetState(Modules.UiKit.FlowKit.State.Loader);
        WaitForLobby();
    }

    protected static GameplayRoom Room => GameplayRoom.Current!;

    protected static GameplayRoomController Controller => Room.Controller!;

    protected static GameplaySession Session => Room.Session!;

    static State? Current => GameplayRoom.CurrentState;

    /// <summary>Enters a level as the lobby's play button does.</summary>
    protected void Enter(int level, GameplayReplayInfoBase? replay = null)
    {
        Env.Instance.Inventory.SetLevel(level);
        var info = Env.Instance.LevelChains.GetChain(level)!.ChainItems[level];
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(info, replay), replaceExisting: true);
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToGameplay);
        WaitFor(() => Env.Instance.Rooms.CurrentRoom is GameplayRoom { Controller.RoomState: not null });
    }

    protected void WaitFor(State state, float seconds = 60) => WaitFor(() => Current == state, seconds);

    protected void WaitForLobby(float seconds = 60) =>
        WaitFor(() => Env.Instance.Rooms is { CurrentRoom: MetagameRoom, IsSwitching: false }, seconds);

    protected void WaitFor(Func<bool> condition, float seconds = 60)
    {
        for (int frames = (int)(seconds * 60); !condition(); frames--)
        {
            if (frames == 0) Assert.Fail($"Timed out after {seconds} seconds in the state {Current}.");
            Play();
        }
    }
}
