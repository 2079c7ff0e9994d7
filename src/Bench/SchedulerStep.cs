using System.Diagnostics;
using Engine;
using Modules.General;

namespace Bench;

/// <summary>A frame with 10,000 calls that wait for their time.</summary>
static class SchedulerStep
{
    const int Calls = 10_000, Frames = 600;

    /// <summary>The median of the frames, in milliseconds.</summary>
    public static double Measure()
    {
        using var world = new World();
        var target = new object();
        for (int i = 0; i < Calls; i++) Scheduler.Instance.CallMethodWithDelay(target, () => { }, 1000 + i);
        var times = new List<double>();
        for (int i = 0; i < Frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            world.Advance(1 / 60f);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        times.Sort();
        return times[times.Count / 2];
    }
}
