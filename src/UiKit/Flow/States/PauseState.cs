using Engine;

namespace Modules.UiKit.FlowKit;

/// <summary>
/// The state of the pause popup. Resume rolls back to the previous state; back leaves by the transitions. A host that passes settings
/// of its own sets <see cref="SequencerState.CurrentExitType"/> in their handlers.
/// </summary>
public sealed class PauseState : SequencerState
{
    public override void OnExit()
    {
        Tweens.Kill(this);
        base.OnExit();
    }

    protected override IScreenSettings? ModifySettings(IScreenSettings? screenSettings) =>
        screenSettings ?? new PopupPauseSettings { OnResumeClicked = OnResumeClicked, OnBackClicked = OnBackClicked };

    /// <summary>The popup hides before it tells which button was pressed, so the state closes a moment later.</summary>
    protected override void OnScreenHide() => new Sequence().Unscaled().WithId(this).OnComplete(base.OnScreenHide);

    void OnResumeClicked() => CurrentExitType = StateExitType.Rollback;

    void OnBackClicked() => CurrentExitType = StateExitType.Exit;
}
