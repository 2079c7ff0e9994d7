/*
 * Runs one test per level number, where a robot made before the level is entered does the playing
 * and the test only waits. The win is seen in the inventory, whose level number goes up by one.
 */
using System.Diagnostics;
using Engine;
using Gameplay.Construction;
using Showcases.Robots;
using Xunit.Abstractions;

namespace Game.Tests.Level;

/// <summary>A robot plays every level of the game, from the lobby to the result.</summary>
public sealed class LevelPlayTests(ITestOutputHelper report) : RoomTest
{
    public static TheoryData<int> Levels
    {
        get
        {
            // The assets are counted while the test data is built, before a test has set up a
            // world, so a short-lived one is made here.
            using var world = new World();
            return [.. Enumerable.Range(1, Assets.In("levels").Count + Assets.In(BonusFile.Folder).Count)];
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void EveryLevelCanBeWon(int level)
    {
        var player = LevelPlayer.Make();
        long start = Stopwatch.GetTimestamp();
        double entered = Time.Real;
        Enter(level);
        // A bonus level has no stages to ride through, so no rides are expected of the robot.
        int stages = Controller.Construction!.IsBonusLevel ? 0 : Controller.Construction.GetStagesCount();
        string name = Session.LevelName;
        WaitFor(() => Env.Instance.Inventory.Level == level + 1, 120);
        WaitForLobby();
        Assert.Equal(stages, player.Rides);
        var effort = Stopwatch.GetElapsedTime(start);
        report.WriteLine($"{level,2} {name}: {Time.Real - entered:0.0} s of play, {effort.TotalSeconds:0.0} s to run");
    }
}
