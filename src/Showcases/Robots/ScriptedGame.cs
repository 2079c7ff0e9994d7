using System.Collections;
using Engine;
using Modules.UiKit.FlowKit;
using StartUp;

namespace Showcases.Robots;

/// <summary>Helpers that start and drive the real game, for showcases, tests and benchmarks.</summary>
public static class ScriptedGame
{
    /// <summary>Seconds. The robots drag frame by frame; elsewhere long frames will do, as the physics takes the same steps.</summary>
    const float BuildingFrame = 1 / 60f, WaitingFrame = 1 / 10f;

    /// <summary>Whether the lobby is the current room, and no switch is under way.</summary>
    public static bool IsInLobby => Env.Instance?.Rooms is { CurrentRoom: MetagameRoom, IsSwitching: false };

    /// <summary>Starts the game as for a returning player, who begins in the lobby instead of in the first level.</summary>
    public static void StartInLobby()
    {
        Preferences.SetInt(RunsCounterState.RUNS_KEY, 1);
        MainScene.Start();
    }

    /// <summary>Starts the game with robots that play level after level.</summary>
    /// <param name="offerChance">See <see cref="MetagamePlayer.OfferChance"/>.</param>
    public static void StartWithRobots(float offerChance = 0)
    {
        MainScene.Start();
        LevelPlayer.Make();
        MetagamePlayer.Make(startsLevels: true, offerChance);
    }

    /// <summary>Starts a routine that survives room switches.</summary>
    public static void Run(IEnumerator script)
    {
        var runner = new SceneObject("Script").AddComponent<Runner>();
        runner.SceneObject.KeepAcrossScenes();
        runner.StartRoutine(script);
    }

    /// <summary>Advances a world without a window by the longest frame that the robots can play with, and returns its seconds.</summary>
    public static float AdvanceQuickly()
    {
        float frame = GameplayRoom.CurrentState == Gameplay.GameplayRoomState.State.Building ? BuildingFrame : WaitingFrame;
        World.Current.Advance(frame);
        return frame;
    }

    sealed class Runner : Component;
}
