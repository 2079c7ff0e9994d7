using Engine;

namespace Modules.UiKit;

/// <summary>Animates one or more objects by an authored list of tweens.</summary>
public sealed class DynamicElement : Component, IAnimationTween
{
    [Authored] public List<TweenSettings> animationsSettings = [];

    IAnimationTween?[]? animationTweens;
    Sequence? tweensSequence;

    public event Action<DynamicElement>? OnSequenceComplete;

    public IReadOnlyList<TweenSettings> AnimationsSettings => animationsSettings;

    /// <summary>All delays and lengths together, as though each tween followed the last one.</summary>
    public float FullDuration => animationsSettings.Sum(settings => settings.delay + settings.duration);

    /// <summary>Records the targets' current values as one end of their tweens. Only the first call counts.</summary>
    public void Initialize() => animationTweens ??= [.. animationsSettings.Select(MakeTween)];

    Tween IAnimationTween.Animate(AnimationTargetValueType animationTargetValueType) => Animate(animationTargetValueType);

    /// <summary>Plays the tweens towards one end, after completing the targets' running tweens.</summary>
    public Sequence Animate(AnimationTargetValueType animationTargetValueType)
    {
        CompleteTargets();
        tweensSequence = new Sequence().WithId(SceneObject);
        for (int i = 0; i < animationsSettings.Count; i++)
        {
            if (animationTweens![i]?.Animate(animationTargetValueType) is not { } tween) continue;
            if (animationsSettings[i].joinType == JoinType.Append) tweensSequence.Append(tween);
            else tweensSequence.Join(tween);
        }
        return tweensSequence.OnComplete(() => OnSequenceComplete?.Invoke(this));
    }

    public void ForceSetTargetValue(AnimationTargetValueType animationTargetValueType)
    {
        Tweens.Kill(SceneObject, complete: true);
        foreach (var tween in animationTweens!) tween?.ForceSetTargetValue(animationTargetValueType);
    }

    public Sequence StartAnimationFromStartValue()
    {
        ForceSetTargetValue(AnimationTargetValueType.Start);
        return Animate(AnimationTargetValueType.Target);
    }

    /// <summary>Kills the running sequence without completing it.</summary>
    public void Stop()
    {
        if (tweensSequence is not { IsRunning: true }) return;
        tweensSequence.Kill();
        foreach (var tween in animationTweens!) tween?.OnStopped();
    }

    protected override void OnDisabled() => CompleteTargets();

    void CompleteTargets()
    {
        foreach (var settings in animationsSettings) Tweens.Kill(settings.target, complete: true);
    }

    static IAnimationTween? MakeTween(TweenSettings settings) => settings.type switch
    {
        TweenType.Move => new MoveAnimationTween(settings),
        TweenType.LocalMove => new LocalMoveAnimationTween(settings),
        TweenType.AnchoredMove => new AnchoredMoveAnimationTween(settings),
        TweenType.Rotate => new RotateAnimationTween(settings),
        TweenType.LocalRotate => new LocalRotateAnimationTween(settings),
        TweenType.Scale => new ScaleAnimationTween(settings),
        TweenType.Fade => new FadeAnimationTween(settings),
        TweenType.Color => new ColorAnimationTween(settings),
        _ => null,
    };
}
