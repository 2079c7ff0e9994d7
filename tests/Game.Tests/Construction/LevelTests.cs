using Engine;
using Gameplay.Construction;
using static Gameplay.Construction.LevelProof;
using static Gameplay.Construction.TrialRide;

namespace Game.Tests.Construction;

/// <summary>Plays every level: its solutions hold, and the mistake that players make first doesn't.</summary>
public sealed class LevelTests
{
    public static TheoryData<string> Levels
    {
        get
        {
            using var world = new World();
            return [.. Assets.In("levels")];
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void SolutionsHoldAndTheMistakeFalls(string name)
    {
        foreach (var (stage, construction, isSound) in ConstructionsOf(name))
        {
            foreach (float speed in (float[])[Slow, Fast]) Check(speed);
            var verdict = Check(Usual);
            Assert.Equal(verdict, Ride(name, stage, construction, Usual, 30, 1.5f));
            Assert.Equal(verdict, Ride(name, stage, construction, Usual, 144, 2.5f));

            (Verdict Outcome, int Steps, Vector2 Place) Check(float speed)
            {
                var ride = Ride(name, stage, construction, speed);
                Assert.True(ride.Outcome == Verdict.Arrived == isSound, $"The {(isSound ? "solution fails" : "mistake leads across")} "
                    + $"{new RideStyle(speed)} on stage {stage + 1}: {string.Join(", ", construction.SelectMany(entry => entry.Blocks))}");
                return ride;
            }
        }
    }

    static List<(int Stage, List<PlacedBlocks> Construction, bool IsSound)> ConstructionsOf(string name)
    {
        using var world = new World();
        return
        [
            .. Assets.Load<LevelFile>(name)!.Stages.SelectMany((stage, i) =>
                stage.Solutions.Select(solution => (i, solution, true)).Append((i, stage.Mistake.Blocks, false))),
        ];
    }

    static (Verdict Outcome, int Steps, Vector2 Place) Ride(string level, int stageIndex, List<PlacedBlocks> construction, float speed,
        int framesPerSecond = 60, float timeScale = 1)
    {
        using var world = new World();
        LevelBench.StartGame();
        Time.Scale = timeScale;
        var stage = LevelBench.Load(level, stageIndex);
        LevelBench.Build(stage, construction);
        var ride = Begin(stage, new(speed));
        while (ride.Outcome == Verdict.Riding && ride.Steps < 3600) world.Advance(1f / framesPerSecond);
        return (ride.Outcome, ride.Steps, ride.Position);
    }
}
