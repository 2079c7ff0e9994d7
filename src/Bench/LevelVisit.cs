/*
 * Drives the game's flow for other benchmarks: StartGame once, then Play and GoToLobby in turn.
 * Play returns before the level stands, so callers advance the world until IsEntered or a later
 * room state.
 */
using Engine;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using StartUp;

namespace Bench;

/// <summary>The way from the lobby into a level, for what is measured there.</summary>
static class LevelVisit
{
    public const string BridgeLevel = "canyon_chain_lvl_04";

    public static bool IsEntered => GameplayRoom.Current?.Controller?.RoomState != null;

    public static void StartGame(World world)
    {
        // The game is first advanced into a level, and only from there taken to the lobby.
        MainScene.Start();
        while (!IsEntered) world.Advance(1 / 60f);
        GoToLobby(world);
        Env.Instance.Inventory.SetLevel(Env.Instance.LevelChains.GetLevelByRefID(BridgeLevel));
    }

    public static void GoToLobby(World world)
    {
        if (GameplayRoom.Current != null) Env.Instance.SDKFlow.SetState(State.Main);
        while (!ScriptedGame.IsInLobby) world.Advance(1 / 60f);
        // Half a second more, so that what follows doesn't begin in the lobby's first frames.
        for (int i = 0; i < 30; i++) world.Advance(1 / 60f);
    }

    /// <summary>Presses the play button; the level comes some frames later.</summary>
    public static void Play(string levelID = BridgeLevel)
    {
        int number = Env.Instance.LevelChains.GetLevelByRefID(levelID);
        var level = Env.Instance.LevelChains.GetChain(number)!.ChainItems[number];
        // The mail names the level, so it is posted before the transition starts, and it replaces
        // one left from an earlier visit.
        Env.Instance.Mailbox.AddMail<GameplayRoom>(new GameplayRoomContext(level, null), replaceExisting: true);
        Env.Instance.SDKFlow.ExecuteTransition(Transition.ToGameplay);
    }
}
