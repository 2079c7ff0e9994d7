namespace Modules.UiKit.FlowKit;

/// <summary>One step of the flow, usually one screen or popup, with the transitions that lead on from it.</summary>
public interface ISequencerState
{
    event Action OnEnterEvent;
    event Action OnExitEvent;
    event Action OnSuspendEvent;
    event Action OnUnsuspendEvent;

    int StateId { get; }

    /// <summary>Type of the screen or popup to show; null or empty shows nothing.</summary>
    string? PrefabAlias { get; set; }

    string? StateAlias { get; set; }

    /// <summary>On entry, an active screen of another type is hidden first.</summary>
    bool IsExclusiveUI { get; set; }

    bool IsSuspended { get; set; }
    StateSkipType StateSkip { get; set; }
    StateExitType CurrentExitType { get; set; }
    ISequencer? Sequencer { get; set; }
    List<ISequencerTransition> Transitions { get; }
    IScreenSettings? Settings { get; set; }

    /// <summary>Runs the callback when the state may be entered: at once, or after an interstitial.</summary>
    void BeforeEnter(Action callback);

    void OnEnter();
    void OnExit();
    void OnSuspend();
    void OnUnsuspend();
    void CloseState();

    /// <summary>Takes the place of another state in the graph.</summary>
    void Copy(ISequencerState state);

    ISequencerTransition MakeTransition(ISequencerState state);

    ISequencerState GoesTo(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates);
    ISequencerState GoesTo(
        ISequencerState state, string transitionAlias = "", StateExitType exitType = StateExitType.Exit, params Func<bool>[] predicates);
    ISequencerState GoesTo(ISequencerState state, string transitionAlias, params Func<bool>[] predicates);
    ISequencerState GoesTo(ISequencerState state, int priority, params Func<bool>[] predicates);
    ISequencerState GoesTo(ISequencerState state, int priority, StateExitType exitType, params Func<bool>[] predicates);
    ISequencerState GoesTo(ISequencerState state, params Func<bool>[] predicates);
    ISequencerState GoesAfter(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates);
    ISequencerState GoesAfter(ISequencerState state, params Func<bool>[] predicates);
    ISequencerState GoesAfterAnyState(string transitionAlias, StateExitType exitType, params Func<bool>[] predicates);
    ISequencerState GoesAfterAnyState(string transitionAlias, params Func<bool>[] predicates);
}
