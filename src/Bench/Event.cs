using Engine;
using Modules.Analytics;
using Modules.General;
using Modules.General.Abstraction;
using StartUp;

namespace Bench;

/// <summary>What one analytics event costs the main thread: through hub and sampling, and into an offline cache that is full.</summary>
sealed class Event : Benchmark
{
    const int Rounds = 200, Burst = 10, CacheCapacity = 500;

    public override IEnumerable<Figure> Run()
    {
        yield return new("event", Delivered(), 2.5, "µs");
        yield return new("event-cached", Cached(), 1.1, "µs");
    }

    static double Delivered()
    {
        using var world = new World();
        MainScene.Start();
        world.Run(1);
        return MicrosecondsEach();
    }

    static double Cached()
    {
        using var world = new World();
        Services.CreateServiceSingleton<IAnalyticsManager, AnalyticsManager>();
        for (int i = 0; i < CacheCapacity / Burst; i++) SendBurst();
        return MicrosecondsEach();
    }

    static double MicrosecondsEach() => Median(Rounds, SendBurst) * 1000 / Burst;

    /// <summary>Sampling never drops this event, and has to read its whole list to know.</summary>
    static void SendBurst()
    {
        for (int i = 0; i < Burst; i++) CommonEvents.SendUnlockContent(i, CommonEvents.UnlockType.Progress, "skin", "pirate");
    }
}
