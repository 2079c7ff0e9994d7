using Engine;
using Modules.UiKit;
using Modules.UiKit.FlowKit;

namespace Metagame;

/// <summary>Checks that every state of the flow has the template that it shows; the flow would stand still in one that hasn't.</summary>
sealed class FlowScreensContent : ContentModule
{
    /// <summary>These show rooms or nothing in this game, whatever the graph names.</summary>
    static readonly string[] statesWithoutScreen = [State.Loader, State.RunsCounter, State.Main, State.Game];

    public override void Check(ContentReport report)
    {
        var flow = new FlowSequencer();
        FlowKitBuilder.BuildQuarrow(flow);
        foreach (var state in flow.States)
        {
            if (state.PrefabAlias is not { Length: > 0 } type || statesWithoutScreen.Contains(state.StateAlias)) continue;
            if (!Assets.Exists(UiItemTemplate.Screens + type) && !Assets.Exists(UiItemTemplate.Popups + type))
                report.Add(nameof(FlowKitBuilder), $"The flow's state \"{state.StateAlias}\" shows \"{type}\", which has no template.");
        }
    }
}
