namespace Modules.UiKit.FlowKit;

/// <summary>An edge of the flow graph: its target, its guards and its fade.</summary>
public interface ISequencerTransition
{
    /// <summary>Order of trial when a state exits: smaller numbers first.</summary>
    int Priority { get; }

    ISequencerState? To { get; set; }

    /// <summary>Name by which code runs this transition; empty for plain exits.</summary>
    string Alias { get; set; }

    /// <summary>How the target will close.</summary>
    StateExitType ExitType { get; set; }

    /// <summary>All must be true for the transition to be taken on exit.</summary>
    List<Func<bool>>? Predicates { get; set; }

    /// <summary>Whether the current state is suspended instead of left, to be resumed by a rollback.</summary>
    bool ShouldSuspendState { get; set; }

    /// <summary>The full-screen cover to fade around the change; -1 for none.</summary>
    int TransitionViewIndex { get; set; }

    /// <summary>Taken, whatever its guards say, when no transition passes.</summary>
    bool IsDefault { get; }

    ISequencerTransition SetPriority(int priority);
    ISequencerTransition SetTargetState(ISequencerState state);
    ISequencerTransition SetAlias(string alias);
    ISequencerTransition SetExitType(StateExitType exitType);
    ISequencerTransition SetPredicates(params Func<bool>[] predicates);
    ISequencerTransition AddPredicates(Func<bool> predicate);
    ISequencerTransition SetIsDefault(bool isDefault);
    ISequencerTransition SetShouldSuspendState(bool shouldSuspendState);
    ISequencerTransition SetTransitionViewIndex(int transitionViewIndex);
    ISequencerTransition RemoveTransitionView();

    bool CheckPredicates();
}

public static class TransitionPriority
{
    public const int High = 0, Medium = 1, Low = 2;
}
