using Engine;

namespace Bench;

/// <summary>Robots play a hundred levels with all their screens, without drawing: the worst early frame, and what memory is kept.</summary>
sealed class LongPlay : Benchmark
{
    const int EarlyLevels = 20, AllLevels = 100;

    /// <summary>Does nothing: first uses are what makes hitches.</summary>
    public override void WarmUp() { }

    public override IEnumerable<Figure> Run()
    {
        // The game warms up ahead only if it has a window, as it does for a player.
        _ = Window;
        using var world = new World();
        RobotGame.Start();

        double longest = 0;
        while (!RobotGame.IsInLobbyAfter(EarlyLevels))
        {
            bool wasCovered = RobotGame.IsCovered;
            double time = TimeOf(RobotGame.Advance);
            if (!wasCovered && !RobotGame.IsCovered) longest = Math.Max(longest, time);
        }
        yield return new("hitch", longest, 50, "ms");

        long early = GC.GetTotalMemory(forceFullCollection: true);
        RobotGame.PlayUntilLobbyAfter(AllLevels);
        yield return new("growth", (double)GC.GetTotalMemory(forceFullCollection: true) / early, 1.1, "times");
    }
}
