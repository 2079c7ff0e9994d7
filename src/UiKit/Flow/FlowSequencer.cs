/*
 * Runs the screen flow as one current state with a history behind it. SetState records the target
 * and, if it differs from the current state, passes it through InternalSetState, which may fade
 * first, to Enter. Enter leaves the old state, makes the new one current and either enters,
 * resumes or skips it. Closing a state follows the exit type stored when it was entered: a
 * rollback returns through the history, an exit picks one of the state's transitions. States must
 * be registered and an entry state set before Run.
 */
using Engine;
using Modules.General;

namespace Modules.UiKit.FlowKit;

/// <summary>The screen-flow state machine: a registry of states, their transitions, and a bounded history for rollbacks.</summary>
public sealed class FlowSequencer : ISequencer
{
    const int StackDepth = 50;

    static readonly PerWorld<ISequencer> instance = new(() => new FlowSequencer());

    /// <summary>
    /// The top entry is the state last asked for. During a fade it is ahead of currentState, which
    /// changes in Enter.
    /// </summary>
    readonly StackWithCapacity<ISequencerState> stateStack = new(StackDepth);
    ISequencerState? currentState, entryState;

    public event Action<ISequencerState> OnEnterState = delegate { };
    public event Action<ISequencerState> OnExitState = delegate { };

    public static ISequencer Instance => instance.Value;

    public ISequencerState? CurrentState => currentState;

    public List<ISequencerState> States { get; } = [];
    /// <summary>
    /// Reached by alias through ExecuteTransition; ExitState does not try them.
    /// </summary>
    public List<ISequencerTransition> AnyStateTransitions { get; set; } = [];

    public SequencerState CreateState(string stateAlias = "", string prefabAlias = "", IScreenSettings? settings = null) =>
        CreateState<SequencerState>(stateAlias, prefabAlias, settings);

    public T CreateState<T>(string stateAlias = "", string prefabAlias = "", IScreenSettings? settings = null)
        where T : ISequencerState, new()
    {
        var state = new T();
        // Empty aliases leave whatever the state's constructor set, while Settings is overwritten
        // even with null.
        if (!string.IsNullOrEmpty(prefabAlias)) state.PrefabAlias = prefabAlias;
        if (!string.IsNullOrEmpty(stateAlias)) state.StateAlias = stateAlias;
        state.Sequencer = this;
        state.Settings = settings;
        AddState(state);
        return state;
    }

    public void AddState(ISequencerState state)
    {
        // A second state with the same id is ignored without a message.
        if (!States.Exists(other => other.StateId == state.StateId)) States.Add(state);
    }

    public void AddStates(params ISequencerState[] states)
    {
        foreach (var state in states) AddState(state);
    }

    public void RemoveState(ISequencerState state) => States.Remove(state);

    public ISequencerState? GetState(string? stateAlias) =>
        string.IsNullOrEmpty(stateAlias) ? null : States.Find(state => state.StateAlias == stateAlias);

    public void ReplaceState(ISequencerState oldState, ISequencerState newState)
    {
        // Searched before oldState is removed, so that a transition from oldState to itself is
        // redirected too.
        var leadingThere = States.FindAll(state => state.Transitions.Exists(transition => transition.To == oldState));
        States.Remove(oldState);
        newState.Copy(oldState);
        States.Add(newState);
        foreach (var transition in leadingThere.SelectMany(state => state.Transitions))
            if (transition.To == oldState) transition.To = newState;
    }

    public void MakeAnyStateTransition(
        ISequencerState state, string transitionAlias, StateExitType exitType, params Func<bool>[] predicates) =>
        MakeAnyStateTransition(state).SetAlias(transitionAlias).SetExitType(exitType).SetPredicates(predicates);

    public void MakeAnyStateTransition(ISequencerState state, string transitionAlias, params Func<bool>[] predicates) =>
        MakeAnyStateTransition(state, transitionAlias, StateExitType.Exit, predicates);

    public ISequencerTransition MakeAnyStateTransition(ISequencerState state)
    {
        var transition = new SequencerTransition { To = state };
        AnyStateTransitions.Add(transition);
        return transition;
    }

    public List<ISequencerTransition> GetTransitionsToState(ISequencerState state) => FindTransitions(transition => transition.To == state);

    public List<ISequencerTransition> GetTransitionsWithAlias(string transitionAlias) =>
        FindTransitions(transition => transition.Alias == transitionAlias);

    public void SetEntryState(string stateAlias) => SetEntryState(RequireState(stateAlias));

    public void SetEntryState(ISequencerState state) => entryState = state;

    public void Run() => SetState(entryState ?? throw new InvalidOperationException("No entry state found"));

    public void Stop()
    {
        while (stateStack.Count > 0) stateStack.Pop().OnExit();
    }

    /// <summary>
    /// An unknown alias throws, whereas the overload that takes a state ignores null.
    /// </summary>
    public void SetState(string stateAlias, ISequencerTransition? transition = null) => SetState(RequireState(stateAlias), transition);

    public void SetState(ISequencerState? state, ISequencerTransition? transition = null)
    {
        if (state == null) return;
        // Pushed before the comparison, so setting the current state again adds a history entry
        // without entering it anew.
        stateStack.Push(state);
        if (state != currentState) InternalSetState(state, transition);
    }

    public void CloseState(ISequencerState state)
    {
        // A late request from a state that is no longer current is ignored.
        if (state == currentState) CloseCurrentState();
    }

    public void CloseCurrentState()
    {
        switch (currentState?.CurrentExitType)
        {
            // Null means that there is no current state, so there is nothing to close.
            case null: break;
            case StateExitType.Rollback: RollbackState(); break;
            case StateExitType.Exit: ExitState(currentState); break;
            default:
                throw new InvalidOperationException(
                    $"Invalid Exit Type at state {currentState.StateId} - ({currentState.StateAlias})");
        }
    }

    public void ExecuteTransition(string transitionAlias)
    {
        // The current state's own transition wins over an any-state one with the same alias.
        // Predicates are not checked here, and an unknown alias does nothing.
        var transition = currentState?.Transitions.Find(candidate => candidate.Alias == transitionAlias)
            ?? AnyStateTransitions.Find(candidate => candidate.Alias == transitionAlias);
        if (transition != null) SetState(transition.To, transition);
    }

    public void ExitState()
    {
        if (currentState != null) ExitState(currentState);
    }

    public void ExitState(ISequencerState exitFromState)
    {
        // Transitions are tried by ascending priority: those with 2, 0 and 1 are checked as 0, 1,
        // 2, and the first whose predicates pass is taken.
        var transitions = currentState!.Transitions;
        // OrderBy is stable, so equal priorities are tried in the order in which they were added.
        var next = transitions.OrderBy(transition => transition.Priority).FirstOrDefault(transition => transition.CheckPredicates());
        if (next == null)
        {
            // The fallback is the first default in the order of adding, whatever its priority and
            // predicates.
            next = transitions.Find(transition => transition.IsDefault);
            if (next != null) Log.Error("Performing default transition");
        }
        if (next != null) SetState(next.To, next);
        else Log.Error($"No suitable state found while exiting from {exitFromState.StateId}");
    }

    public void RollbackState()
    {
        // The top entry is the current state, so going back takes at least two; with fewer the
        // current state stays.
        if (stateStack.Count <= 1) return;
        stateStack.Pop();
        // The previous state is popped as well because SetState pushes it again: [main,
        // collection] becomes [] and then [main].
        var previous = stateStack.Pop();
        // Enter would reset the exit type to Exit without a transition. Carrying the old one over
        // lets a state that was itself entered for a rollback still roll back when it closes.
        SetState(previous, new SequencerTransition { ExitType = previous.CurrentExitType });
    }

    /// <summary>The one place where the flow changes state, behind a fade if the transition names a view.</summary>
    void InternalSetState(ISequencerState next, ISequencerTransition? transition)
    {
        // Without a transition the index is -1, which means no fade.
        int view = transition?.TransitionViewIndex ?? -1;
        var ui = Services.GetService<IUiManager>();
        // If the cover is already up, no fade-out is passed on, so this call does not lower it.
        // When a skipped state moves on behind a cover, the outer Enter lowers it.
        if (view < 0 || ui == null || ui.IsFadedIn(view)) Enter(next, transition, null);
        else ui.FadeIn(() => Enter(next, transition, () => ui.FadeOut(null, view)), view);
    }

    void Enter(ISequencerState next, ISequencerTransition? transition, Action? fadeOut)
    {
        // Must run while currentState is still the old state, since Leave reads it.
        Leave(transition?.ShouldSuspendState == true);
        Log.Info($"State: set from {currentState?.StateId} ({currentState?.StateAlias}) to {next.StateId} ('{next.StateAlias}')");
        // Set before the switch, because ExitState and RollbackState start from the current state.
        currentState = next;
        next.CurrentExitType = transition?.ExitType ?? StateExitType.Exit;
        // A skipped state gets neither OnEnterState nor OnEnter. Exit moves on through its
        // transitions, Rollback returns to the state before it, and Skip leaves it current.
        switch (next.StateSkip)
        {
            case StateSkipType.Exit: ExitState(); break;
            case StateSkipType.Rollback: RollbackState(); break;
            case StateSkipType.Skip: break;
            default:
                // A suspended state was never exited, so it is resumed instead of being prepared
                // and entered again.
                if (next.IsSuspended)
                {
                    next.OnUnsuspend();
                    break;
                }
                // The cover is lowered after OnEnter, once BeforeEnter has called back, so
                // preparation stays hidden.
                next.BeforeEnter(() =>
                {
                    OnEnterState(currentState);
                    currentState.OnEnter();
                    fadeOut?.Invoke();
                });
                // Returns because the callback does the fade-out; falling through would uncover
                // the screen before it was ready.
                return;
        }
        // Also for a skipped or resumed state: the cover would stay on screen otherwise.
        fadeOut?.Invoke();
    }

    void Leave(bool suspend)
    {
        // A skipping state was not entered, so it gets no exit calls either.
        if (currentState is not { StateSkip: StateSkipType.None } old) return;
        if (suspend)
        {
            old.OnSuspend();
            return;
        }
        // Listeners hear of the exit before the state handles it. Suspending raises no event.
        OnExitState(old);
        old.OnExit();
    }

    /// <summary>
    /// Throws for an empty alias too, as GetState returns null for it.
    /// </summary>
    ISequencerState RequireState(string stateAlias) =>
        GetState(stateAlias) ?? throw new ArgumentException($"No state for alias {stateAlias} found");

    /// <summary>
    /// Covers registered states first, then the any-state transitions, in a new list that callers
    /// may change.
    /// </summary>
    List<ISequencerTransition> FindTransitions(Predicate<ISequencerTransition> wanted) =>
        [.. States.SelectMany(state => state.Transitions).Concat(AnyStateTransitions).Where(transition => wanted(transition))];
}
