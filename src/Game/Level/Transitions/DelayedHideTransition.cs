using Engine;
using Modules.UiKit;

/// <summary>Transition that reports a show or hide after a delay in seconds, so that the screen's other animations can end.</summary>
public sealed class DelayedHideTransition : UiItemTransition
{
    [Authored] public float showDelay, hideDelay;

    public override void PlayShowTransition()
    {
        base.PlayShowTransition();
        Call(OnShown, showDelay);
    }

    public override void PlayHideTransition()
    {
        base.PlayHideTransition();
        Call(OnHidden, hideDelay);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    void Call(Action report, float delay) => new Sequence().Wait(delay).WithId(this).OnComplete(report);
}
