/*
 * Fills the scheduler with calls that don't come due, and reports the median frame.
 */
using Engine;
using Modules.General;

namespace Bench;

/// <summary>A frame with 10,000 calls that wait for their time.</summary>
sealed class SchedulerStep : Benchmark
{
    const int Calls = 10_000;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        object target = new object();
        // The delays start at 1000, while 600 frames last only 10 seconds.
        for (int i = 0; i < Calls; i++) Scheduler.Instance.CallMethodWithDelay(target, () => { }, 1000 + i);
        yield return new("scheduler", Median(600, () => world.Advance(1 / 60f)), .04, "ms");
    }
}
