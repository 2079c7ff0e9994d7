using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.UiKit.FlowKit;

namespace Bench;

/// <summary>Ten thousand steps along the game's graph, with no screens to show.</summary>
sealed class Flow : Benchmark
{
    const int Steps = 10_000;

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        var flow = new FlowSequencer();
        FlowKitBuilder.BuildQuarrow(flow);
        flow.GetState(State.RateUs)!.StateSkip = StateSkipType.Exit;
        flow.SetState(State.Main);
        yield return new("flow", Median(200, () => Walk(flow)), 22, "ms");
    }

    /// <summary>Lobby, level, result, and what follows on it.</summary>
    static void Walk(FlowSequencer flow)
    {
        for (int i = 0; i < Steps; i++) flow.CloseCurrentState();
    }
}
