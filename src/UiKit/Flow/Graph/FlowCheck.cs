namespace Modules.UiKit.FlowKit;

/// <summary>Looks for places where a flow would stand still.</summary>
public static class FlowCheck
{
    /// <summary>
    /// Names of the states from which nothing leads on for certain: neither a transition without conditions to a state that is
    /// not skipped, nor the way back that they were entered by.
    /// </summary>
    public static List<string> FindStatesWithoutWayOut(FlowSequencer flow)
    {
        return [.. flow.States.Where(state => !HasWayOut(state)).Select(state => state.StateAlias ?? $"state {state.StateId}")];

        bool HasWayOut(ISequencerState state) => state.Transitions.Exists(IsAlwaysOpen)
            || flow.GetTransitionsToState(state) is { Count: > 0 } entries
            && entries.TrueForAll(entry => entry.ExitType == StateExitType.Rollback);
    }

    static bool IsAlwaysOpen(ISequencerTransition way) =>
        way.To is { StateSkip: not StateSkipType.Skip, Settings: not IAdvertisedScreenSettings } && way.Predicates is not { Count: > 0 };
}
