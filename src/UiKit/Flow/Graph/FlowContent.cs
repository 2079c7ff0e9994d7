using Engine;

namespace Modules.UiKit.FlowKit;

/// <summary>Checks the flow graph for dead ends, which would otherwise show only when a player is stuck in one.</summary>
sealed class FlowContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        var flow = new FlowSequencer();
        FlowKitBuilder.BuildQuarrow(flow);
        foreach (string state in FlowCheck.FindDeadEnds(flow))
            report.Add(nameof(FlowKitBuilder), $"Nothing leads out of the flow's state \"{state}\".");
    }
}
