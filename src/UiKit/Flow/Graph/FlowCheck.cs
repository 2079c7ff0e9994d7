namespace Modules.UiKit.FlowKit;

/// <summary>Finds the dead ends of a flow graph.</summary>
public static class FlowCheck
{
    /// <summary>
    /// The aliases of the states that may be impossible to leave: they have no transition that always passes, and are not entered
    /// only with a rollback exit.
    /// </summary>
    public static List<string> FindDeadEnds(FlowSequencer flow)
    {
        return [.. flow.States.Where(state => !CanBeLeft(state)).Select(state => state.StateAlias ?? $"state {state.StateId}")];

        bool CanBeLeft(ISequencerState state) => state.Transitions.Exists(AlwaysPasses)
            || flow.GetTransitionsToState(state) is { Count: > 0 } entries
            && entries.TrueForAll(entry => entry.ExitType == StateExitType.Rollback);
    }

    static bool AlwaysPasses(ISequencerTransition transition) =>
        transition.To is { StateSkip: not StateSkipType.Skip, Settings: not IAdvertisedScreenSettings }
        && transition.Predicates is not { Count: > 0 };
}
