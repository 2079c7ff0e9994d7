using Engine;
using Modules.UiKit;

/// <summary>Gives what else plays on a screen time to end before the screen counts as shown or hidden.</summary>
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
