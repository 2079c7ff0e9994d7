using Engine;

namespace Gameplay;

/// <summary>State machine of a level. Timed states end after a number of unscaled seconds; all others are left by a call.</summary>
public sealed class GameplayRoomState
{
    public const float BONUSTIME_COWNTDOWN_PERIOD = 1, BONUSTIME_FINAL_PERIOD = 1;
    public const float DURATION_INTRO = 1, DURATION_SUBLEVEL_FINISHED = .1f, DURATION_LEVEL_FINISHED = 0, DURATION_FALLING = 3;

    readonly Action<State, State>? onStateChanged;
    float timeInState;
    float? forcedInStateDuration;

    /// <param name="onStateChanged">Called with the old and the new state after each change.</param>
    public GameplayRoomState(Action<State, State>? onStateChanged = null) => this.onStateChanged = onStateChanged;

    public enum State
    {
        None,
        Intro,
        CameraMoving,
        Building,
        Walking,
        Falling,
        SublevelFinishing,
        LevelFinishingCameraMoving,
        LevelFinishing,
        Quit,
        BonusLevel_WaitingForStart,
        BonusLevel_FallingStaff,
        BonusLevel_FallingStaff_Countdown3,
        BonusLevel_FallingStaff_Countdown2,
        BonusLevel_FallingStaff_Countdown1,
        BonusLevel_FallingStaff_Finishing,
        BonusLevel_FallingStaff_HappyEnd,
    }

    public State CurrentState { get; private set; }

    public void SetStateIntro(float duration) => SwitchState(State.Intro, duration);

    public void SetStateBuilding() => SwitchState(State.Building);

    public void SetStateWalking() => SwitchState(State.Walking);

    public void SetStateFalling() => SwitchState(State.Falling);

    public void SetStateSublevelFinishing() => SwitchState(State.SublevelFinishing);

    public void SetStateLevelFinishingCameraMoving() => SwitchState(State.LevelFinishingCameraMoving);

    public void SetStateLevelFinishing() => SwitchState(State.LevelFinishing);

    public void SetStateBonusStarting() => SwitchState(State.BonusLevel_WaitingForStart);

    public void SetStateBonusFalling() => SwitchState(State.BonusLevel_FallingStaff);

    public void SetState_BonusLevel_FallingCoins_Countdown3() => SwitchState(State.BonusLevel_FallingStaff_Countdown3);

    /// <summary>Changes the state; a switch to the current one is ignored. The listener may switch again from inside.</summary>
    /// <param name="forcedInStateDuration">Seconds that replace the state's own duration; null keeps that.</param>
    public void SwitchState(State newState, float? forcedInStateDuration = null)
    {
        if (newState == CurrentState) return;
        var oldState = CurrentState;
        timeInState = 0;
        this.forcedInStateDuration = forcedInStateDuration;
        CurrentState = newState;
        onStateChanged?.Invoke(oldState, newState);
    }

    /// <summary>Ends a timed state whose duration has passed. Call it once a frame.</summary>
    public void Update()
    {
        // Summed per frame and not read from a clock, so that a slow first frame doesn't use up the intro.
        timeInState += Time.UnscaledDelta;
        if (Next(CurrentState) is var (next, duration) && IsDurationFinished(timeInState, duration)) SwitchState(next);
    }

    public bool IsDurationFinished(float timeInState, float constantDuration) => (forcedInStateDuration ?? constantDuration) < timeInState;

    static (State Next, float Duration)? Next(State state) => state switch
    {
        State.Intro => (State.CameraMoving, DURATION_INTRO),
        State.Falling => (State.Building, DURATION_FALLING),
        State.SublevelFinishing => (State.CameraMoving, DURATION_SUBLEVEL_FINISHED),
        State.LevelFinishing => (State.Quit, DURATION_LEVEL_FINISHED),
        State.BonusLevel_FallingStaff_Countdown3 => (State.BonusLevel_FallingStaff_Countdown2, BONUSTIME_COWNTDOWN_PERIOD),
        State.BonusLevel_FallingStaff_Countdown2 => (State.BonusLevel_FallingStaff_Countdown1, BONUSTIME_COWNTDOWN_PERIOD),
        State.BonusLevel_FallingStaff_Countdown1 => (State.BonusLevel_FallingStaff_Finishing, BONUSTIME_COWNTDOWN_PERIOD),
        State.BonusLevel_FallingStaff_Finishing => (State.BonusLevel_FallingStaff_HappyEnd, BONUSTIME_FINAL_PERIOD),
        _ => null,
    };
}
