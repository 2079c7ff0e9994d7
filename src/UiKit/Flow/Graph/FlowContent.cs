using Engine;

namespace Modules.UiKit.FlowKit;

/// <summary>A state that nothing leads out of would only show when a player is caught in it.</summary>
sealed class FlowContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        var flow = new FlowSequencer();
        FlowKitBuilder.BuildQuarrow(flow);
        foreach (string state in FlowCheck.FindStatesWithoutWayOut(flow))
            report.Add(nameof(FlowKitBuilder), $"Nothing leads out of the flow's state \"{state}\".");
    }
}
