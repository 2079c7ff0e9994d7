/*
 * Stores one edge of the graph and decides whether an exit may take it. The Set methods return the
 * same object so that calls can be chained. SetExitType and SetShouldSuspendState keep one rule
 * between them: suspending the current state goes together with a Rollback exit. Setting the
 * properties directly does not apply that rule.
 */
namespace Modules.UiKit.FlowKit;

public sealed class SequencerTransition : ISequencerTransition
{
    /// <summary>
    /// Medium is 1, so an edge set to High, 0, is tried before the untouched ones, and Low, 2,
    /// after them.
    /// </summary>
    public int Priority { get; set; } = TransitionPriority.Medium;
    public ISequencerState? To { get; set; }
    public List<Func<bool>>? Predicates { get; set; }
    public string Alias { get; set; } = "";
    public StateExitType ExitType { get; set; }
    public bool IsDefault { get; set; }
    public bool ShouldSuspendState { get; set; }
    public int TransitionViewIndex { get; set; } = -1;

    public ISequencerTransition SetPriority(int priority)
    {
        Priority = priority;
        return this;
    }

    public ISequencerTransition SetTargetState(ISequencerState state)
    {
        To = state;
        return this;
    }

    public ISequencerTransition SetAlias(string alias)
    {
        Alias = alias;
        return this;
    }

    /// <summary>A suspended state is only ever come back to by a roll-back, so any other exit ends the suspension.</summary>
    public ISequencerTransition SetExitType(StateExitType exitType)
    {
        ExitType = exitType;
        if (exitType != StateExitType.Rollback) ShouldSuspendState = false;
        return this;
    }

    public ISequencerTransition SetPredicates(params Func<bool>[] predicates)
    {
        // Replaces earlier guards with a new list. Called without arguments it leaves an empty
        // list, which passes like null.
        Predicates = [.. predicates];
        return this;
    }

    public ISequencerTransition AddPredicates(Func<bool> predicate)
    {
        (Predicates ??= []).Add(predicate);
        return this;
    }

    public ISequencerTransition SetIsDefault(bool isDefault)
    {
        IsDefault = isDefault;
        return this;
    }

    public ISequencerTransition SetShouldSuspendState(bool shouldSuspendState)
    {
        ShouldSuspendState = shouldSuspendState;
        // The last call wins: suspending and then setting Exit clears the suspension, while the
        // reverse order ends with Rollback. Passing false leaves ExitType as it was.
        if (shouldSuspendState) ExitType = StateExitType.Rollback;
        return this;
    }

    public ISequencerTransition SetTransitionViewIndex(int transitionViewIndex)
    {
        TransitionViewIndex = transitionViewIndex;
        return this;
    }

    public ISequencerTransition RemoveTransitionView() => SetTransitionViewIndex(-1);

    public bool CheckPredicates()
    {
        // A null target passes this check and the next, leaving the decision to the predicates.
        if (To?.StateSkip == StateSkipType.Skip) return false;
        // Tested before the predicates, so no guard runs for an advertised screen whose placement
        // is not offered.
        if (To?.Settings is IAdvertisedScreenSettings advertised && !RewardedVideoPlacements.IsOffered(advertised.Placement)) return false;
        if (Predicates == null) return true;
        // Stops at the first false, so later guards may not run and should not be relied on for
        // side effects.
        foreach (var predicate in Predicates) if (!predicate()) return false;
        return true;
    }
}
