using System.Diagnostics;
using Engine;
using Gameplay;
using Modules.UiKit.FlowKit;
using Showcases.Robots;
using Showcases.Rooms;
using StartUp;
using Xunit.Abstractions;

namespace Game.Tests.Metagame;

/// <summary>Somebody plays a hundred levels in a row, from the first one on, and starts the game anew in between.</summary>
public sealed class SoakTests(ITestOutputHelper report)
{
    const int Levels = 100, FirstCoins = 70;
    const float LongestLevel = 120;

    /// <summary>
    /// Its finger moves from frame to frame. Where it only waits, few frames will do: the physics takes the same steps.
    /// </summary>
    const float BuildingFrame = 1 / 60f, WaitingFrame = 1 / 10f;

    int coins = FirstCoins, stars, passed;

    [Fact]
    public void AHundredLevelsAreCountedToTheUnit()
    {
        var errors = new List<string>();
        Log.Written += Listen;
        var temporary = Directory.CreateTempSubdirectory();
        string folder = temporary.CreateSubdirectory("played").FullName, left = temporary.CreateSubdirectory("killed").FullName;
        long start = Stopwatch.GetTimestamp();
        try
        {
            Play(folder, 30);
            PlayUntilKilled(folder, 60, left);
            Play(left, Levels);
        }
        finally
        {
            Log.Written -= Listen;
            temporary.Delete(recursive: true);
        }
        report.WriteLine($"{passed} levels, {coins} coins and {stars} stars in {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        Assert.Empty(errors);

        void Listen(LogLevel level, string message, EngineObject? about)
        {
            if (level == LogLevel.Error) errors.Add(message);
        }
    }

    /// <summary>Quits in the lobby.</summary>
    void Play(string folder, int levels)
    {
        using var world = Start(folder);
        WaitFor(world, () => passed == levels && Env.Instance.Rooms is { CurrentRoom: MetagameRoom, IsSwitching: false });
        Compare();
    }

    /// <summary>The program ends in the middle of a level: all that is left is the file as it was at that moment.</summary>
    void PlayUntilKilled(string folder, int levels, string left)
    {
        using var world = Start(folder);
        WaitFor(world, () => passed == levels
            && GameplayRoom.CurrentState == GameplayRoomState.State.Walking);
        Compare();
        // Simulated time outruns the thread that writes; opening the folder again waits for it.
        Preferences.SaveFolder = folder;
        File.Copy(Path.Combine(folder, "preferences.json"), Path.Combine(left, "preferences.json"));
    }

    World Start(string folder)
    {
        var world = new World();
        Preferences.SaveFolder = folder;
        MainScene.Start();
        LevelPlayer.Make();
        HomePlayer.Make(startsLevels: true);
        WaitFor(world, () => Env.Instance?.SDKFlowStates != null);
        Compare();
        Env.Instance.SDKFlow.OnEnterState += state =>
        {
            if (state.StateAlias != State.ResultWin) return;
            passed++;
            coins += GameplayRoom.Current!.Session!.Coins;
            stars += GameplayRoom.Current.Session.Stars;
        };
        return world;
    }

    void Compare() => Assert.Equal((passed + 1, coins, stars),
        (Env.Instance.Inventory.Level, Env.Instance.Inventory.Coins.Count, Env.Instance.Inventory.Stars.Count));

    void WaitFor(World world, Func<bool> isThere)
    {
        int last = passed;
        for (float waited = 0; !isThere();)
        {
            if (passed != last) (last, waited) = (passed, 0);
            Assert.True(waited < LongestLevel, $"Nothing goes on after {passed} levels.");
            float frame = GameplayRoom.CurrentState == GameplayRoomState.State.Building ? BuildingFrame : WaitingFrame;
            world.Advance(frame);
            waited += frame;
        }
    }
}
