using System.Diagnostics;
using Engine;
using Gameplay.Construction;
using Modules.General;
using Modules.General.Abstraction;

namespace Bench;

/// <summary>The work around a road: finding it, riding over it, and loading its level.</summary>
static class RoadWalk
{
    const int Planks = 24, Samples = 200;

    /// <summary>A frame of a ride over 40 blocks: physics, strain and path together. Milliseconds, and bytes allocated.</summary>
    public static (double Milliseconds, double Bytes) MeasureRide()
    {
        using var world = StartGame();
        // Every second plank is of steel, and rods tie them as well.
        var stage = Load(Planks, $"steel-plank {string.Join(' ', Enumerable.Range(0, Planks).Where(x => x % 2 == 0).Select(x => $"{x},0"))}",
            $"plank {string.Join(' ', Enumerable.Range(0, Planks).Where(x => x % 2 == 1).Select(x => $"{x},0"))}",
            $"rod {string.Join(' ', Enumerable.Range(0, 15).Select(x => $"{x},0"))}", $"bolt {Planks},0");
        var ride = TrialRide.Begin(stage, .5f);
        world.Run(2);
        var times = new List<double>(Samples);
        void Frame() => world.Advance(Time.PhysicsStep);
        Action frame = Frame;
        TimeOf(frame);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Samples; i++) times.Add(TimeOf(frame));
        double bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Samples;
        if (ride.Outcome != TrialRide.Verdict.Riding) throw new InvalidOperationException($"The bridge should hold: {ride.Outcome} at {ride.Place}.");
        return (Median(times), bytes);
    }

    /// <summary>Finding the road among 200 blocks, in milliseconds.</summary>
    public static double MeasurePath()
    {
        using var world = StartGame();
        var stage = Load(100, $"plank {string.Join(' ', Enumerable.Range(0, 100).Select(x => $"{x},0"))}", $"rod {string.Join(' ', Enumerable.Range(0, 100).Select(x => $"{x},1"))}");
        stage.CalculatePath(highlightPathByWandy: false);
        return Median([.. Enumerable.Range(0, Samples).Select(_ => TimeOf(() => stage.CalculatePath(highlightPathByWandy: false)))]);
    }

    /// <summary>From a level's file to a stage that can be played, in milliseconds.</summary>
    public static double MeasureLoading() => Median([.. Enumerable.Range(0, 20).Select(_ =>
    {
        using var world = StartGame();
        return TimeOf(() => LevelBench.Load("levels/harbour_chain_lvl_05"));
    })]);

    static World StartGame()
    {
        var world = new World();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Env.Create(GlobalConfig.LoadSelf());
        Env.Instance.ContinueLoading(new AbTestData());
        return world;
    }

    static ConstructionStage Load(int width, params string[] blocks)
    {
        string text = $$"""
            {
              "theme": "meadow", "grounds": ["-4,0 0,0", "{{width}},0 {{width + 4}},0"], "stops": [-1, {{width + 1}}],
              "stages": [{ "build": "0,0 1,1", "fixed": [{{string.Join(", ", blocks.Select(block => $"\"{block}\""))}}] }]
            }
            """;
        var level = Template.Make("level", root => LevelTemplate.Build(root, LevelReader.Read(text, "bench")));
        var controller = EngineObject.Instantiate(level).GetComponent<ConstructionController>()!;
        controller.InitSelfForRuntime();
        controller.SetCurrentStage(0);
        controller.FullRefreshPath();
        return controller.CurrentStage!;
    }

    static double TimeOf(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Median(List<double> times)
    {
        times.Sort();
        return times[times.Count / 2];
    }
}
