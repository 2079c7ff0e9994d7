/*
 * Times and weighs 100,000 lookups of one registered service in a loop, as a single one is too
 * short to time.
 */
using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Bench;

/// <summary>Finding a registered singleton by its interface.</summary>
sealed class Resolve : Benchmark
{
    const int Calls = 100_000;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        double time = Median(30, FindAll);
        // From milliseconds a round to nanoseconds a call: 5 ms would be 5 * 1,000,000 / 100,000 =
        // 50 ns.
        yield return new("resolve", time * 1_000_000 / Calls, 180, "ns");
        yield return new("resolve-memory", (double)BytesOf(FindAll) / Calls, 0, "bytes");

        static void FindAll()
        {
            for (int i = 0; i < Calls; i++) Services.GetService<IStatisticsManager>();
        }
    }
}
