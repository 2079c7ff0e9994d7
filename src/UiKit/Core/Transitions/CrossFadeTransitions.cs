using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Fades a screen or popup in and out.</summary>
public sealed class CrossFadeTransitions : UiItemTransition
{
    [Authored] public float fadeTime = .2f;

    public override void PlayShowTransition() => Fade(1, OnShown);

    public override void PlayHideTransition() => Fade(0, OnHidden);

    void Fade(float alpha, Action done)
    {
        Tweens.Kill(this);
        if (GetComponent<CanvasGroup>() is { } group) group.FadeTo(alpha, fadeTime).WithId(this).OnComplete(done);
        else done();
    }
}
