using System.Diagnostics;
using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Bench;

/// <summary>Finding a registered singleton by its interface.</summary>
static class Resolve
{
    const int Rounds = 30, Calls = 100_000;

    public static (double Nanoseconds, double Bytes) Measure()
    {
        using var world = new World();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        double best = double.MaxValue;
        long bytes = 0;
        for (int round = 0; round < Rounds; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Calls; i++) Services.GetService<IStatisticsManager>();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / Calls);
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return (best, (double)bytes / Calls);
    }
}
