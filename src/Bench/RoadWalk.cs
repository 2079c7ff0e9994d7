/*
 * Measures riding, path finding and level loading, each in worlds of its own. Ride and FindPath
 * describe a straight road with Row, and Build turns that text into a running stage through the
 * same reader and template that levels use. Load takes a real level instead.
 */
using Engine;
using Gameplay.Construction;

namespace Bench;

/// <summary>The work around a road: riding over it, finding it, and loading its level.</summary>
sealed class RoadWalk : Benchmark
{
    const int Planks = 24, Frames = 200;

    public override IEnumerable<Figure> Run()
    {
        var (milliseconds, bytes) = Ride();
        yield return new("road", milliseconds, .7, "ms");
        yield return new("road-memory", bytes, 0, "bytes");
        yield return new("path", FindPath(), .06, "ms");
        yield return new("level-load", Load(), 35, "ms");
    }

    /// <summary>A frame of a ride over 40 blocks: physics, strain and path together.</summary>
    static (double Milliseconds, double Bytes) Ride()
    {
        using var world = StartGame();
        // Every second plank is of steel, and rods tie them as well.
        var stage = Build(Planks, Row("steel-plank", 0, Planks, 2), Row("plank", 1, Planks, 2), Row("rod", 0, 15), $"bolt {Planks},0");
        var ride = TrialRide.Begin(stage, new(.5f));
        // Two simulated seconds pass unmeasured, so that the figures are those of a ride under
        // way.
        world.Run(2);
        Action frame = () => world.Advance(Time.PhysicsStep);
        double milliseconds = Median(Frames, frame);
        double bytes = (double)BytesOf(() => world.Run(Frames * Time.PhysicsStep)) / Frames;
        // Checked after both measurements, which move the same ride on: if it had ended early, the
        // figures would include frames without a ride.
        if (ride.Outcome != TrialRide.Verdict.Riding)
            throw new InvalidOperationException($"The bridge should hold: {ride.Outcome} at {ride.Position}.");
        return (milliseconds, bytes);
    }

    /// <summary>Among 200 blocks.</summary>
    static double FindPath()
    {
        using var world = StartGame();
        var stage = Build(100, Row("plank", 0, 100), Row("rod", 0, 100));
        return Median(Frames, () => stage.CalculatePath(highlightPathByWandy: false));
    }

    /// <summary>From a level's file to a stage that can be played.</summary>
    static double Load()
    {
        World? world = null;
        // Each of the 20 rounds gets a new game from prepare, so that only the loading counts.
        double milliseconds = Median(20, () => LevelBench.Load("levels/harbour_chain_lvl_05"), prepare: () => world = StartGame());
        world!.Dispose();
        return milliseconds;
    }

    static World StartGame()
    {
        var world = new World();
        LevelBench.StartGame();
        return world;
    }

    /// <summary>
    /// Writes a block kind and its cells along y = 0, with the end left out: Row("plank", 1, 6, 2)
    /// gives "plank 1,0 3,0 5,0".
    /// </summary>
    static string Row(string kind, int from, int to, int step = 1)
    {
        for (string text = kind; ; from += step)
        {
            if (from >= to) return text;
            text += $" {from},0";
        }
    }

    /// <summary>
    /// Spans a gap between two grounds with fixed blocks. A width of 24 puts the grounds at -4 to 0
    /// and 24 to 28, and the stops at -1 and 25, one cell inside each.
    /// </summary>
    static ConstructionStage Build(int width, params string[] blocks)
    {
        string text = $$"""
            {
              "theme": "meadow", "grounds": ["-4,0 0,0", "{{width}},0 {{width + 4}},0"], "stops": [-1, {{width + 1}}],
              "stages": [{ "build": "0,0 1,1", "fixed": [{{string.Join(", ", blocks.Select(block => $"\"{block}\""))}}] }]
            }
            """;
        return LevelBench.Start(Template.Make("level", root =>
            LevelTemplate.Build(root, LevelReader.Read(text, "bench"))).GetComponent<ConstructionController>()!);
    }
}
