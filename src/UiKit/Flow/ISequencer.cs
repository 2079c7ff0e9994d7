namespace Modules.UiKit.FlowKit;

/// <summary>Moves the game from screen to screen along a graph of states. It moves only when a state closes or code asks for it.</summary>
public interface ISequencer
{
    /// <summary>Raised just before a state is entered.</summary>
    event Action<ISequencerState> OnEnterState;

    /// <summary>Raised just before a state is left, not when it is suspended.</summary>
    event Action<ISequencerState> OnExitState;

    /// <summary>Null until the flow has started.</summary>
    ISequencerState? CurrentState { get; }

    void SetState(string stateAlias, ISequencerTransition? transition = null);
    void SetState(ISequencerState? state, ISequencerTransition? transition = null);
    void SetEntryState(string stateAlias);
    void SetEntryState(ISequencerState state);
    void RemoveState(ISequencerState state);

    /// <summary>Puts a state in another one's place: it takes over its transitions, and what led there leads here.</summary>
    void ReplaceState(ISequencerState oldState, ISequencerState newState);

    void Run();
    void Stop();
    ISequencerState? GetState(string? stateAlias);
    void CloseCurrentState();
    void CloseState(ISequencerState state);

    /// <summary>Takes the current state's, or else the any-state, transition of this name, whatever its guards say.</summary>
    void ExecuteTransition(string transitionAlias);

    void MakeAnyStateTransition(ISequencerState state, string transitionAlias, StateExitType exitType, params Func<bool>[] predicates);
    void MakeAnyStateTransition(ISequencerState state, string transitionAlias, params Func<bool>[] predicates);
    ISequencerTransition MakeAnyStateTransition(ISequencerState state);
    SequencerState CreateState(string stateAlias = "", string prefabAlias = "", IScreenSettings? settings = null);
    T CreateState<T>(string stateAlias = "", string prefabAlias = "", IScreenSettings? settings = null) where T : ISequencerState, new();
    List<ISequencerTransition> GetTransitionsToState(ISequencerState state);
    List<ISequencerTransition> GetTransitionsWithAlias(string transitionAlias);
}
