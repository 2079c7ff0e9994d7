using Engine;
using Engine.Interface;
using Modules.General;

/// <summary>How the chain of levels moves. Everything that it starts is found by this component.</summary>
public sealed class LevelChainViewAnimation : Component
{
    const string ConfettiSound = "LevelChainViewConfetti";

    /// <summary>Where the chain rests.</summary>
    [Authored] public float startPositionY = -436;
    [Authored] public SceneObject confettiFXPrefab = null!;

    /// <summary>How it comes and goes. The value of the last key is the time that this takes.</summary>
    [Authored] public Curve scaleInAnimationCurveAndTime = Curve.Smooth, scaleOutAnimationCurveAndTime = Curve.Smooth;

    static CheatOverrides Overrides => Env.Instance.Overrides;
    RectTransform Rect => (RectTransform)Transform;

    public void ScaleIn(Action? onComplete) =>
        Slide(Overrides.LevelChainViewFinalPoistionY, Overrides.LevelChainViewFinalScale, scaleInAnimationCurveAndTime, onComplete);

    public void ScaleOut(Action? onComplete)
    {
        startPositionY = Overrides.LevelChainVieStartPoistionY;
        Slide(startPositionY, 1, scaleOutAnimationCurveAndTime, onComplete);
    }

    public void StartBouncingItemAsCurrent(LevelChainItem item)
    {
        float seconds = Overrides.LevelChainViewDefaultScalingItemTime;
        Run(item.Transform.ScaleTo(Overrides.LevelChainViewDefaultScalingItemValue, seconds)).Looped(0, LoopKind.Yoyo);
        Run(item.MaskImage.ColorTo(Overrides.LevelChainViewDefaultScalingColorMask, seconds)).Looped(0, LoopKind.Yoyo);
    }

    /// <summary>One after the other grows and shrinks; the last one becomes the current one.</summary>
    public void ShowScaleItemsWave(List<LevelChainItem> items, Action? onCompleteCallback)
    {
        float delay = Overrides.LevelChainViewDelayBeforeScaleItem;
        for (int i = 0; i < items.Count; i++)
        {
            var pulse = Pulse(items[i].Transform).Delayed(i * delay);
            if (i == items.Count - 1) pulse.OnComplete(() => onCompleteCallback?.Invoke());
        }
        After((items.Count - 1) * delay, () => SetCurrentStatusWithFx(items[^1]));
    }

    /// <summary>Presents the sign of a new line of levels.</summary>
    public void ShowNewBiom(Transform biomObject, Action? onCompleteCallback)
    {
        float seconds = Overrides.LevelChainViewScalingItemTime;
        Pulse(biomObject);
        After(seconds, () => Celebrate(biomObject, HapticPreset.MediumImpact));
        After(seconds * 3, onCompleteCallback);
    }

    public void SetCurrentStatusWithFx(LevelChainItem item)
    {
        item.SetStatus(LevelChainItemStatus.Current);
        Celebrate(item.Transform, HapticPreset.LightImpact);
    }

    public void SetStartPositionY(float positionY)
    {
        startPositionY = positionY;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = positionY };
    }

    /// <summary>In real time.</summary>
    public void After(float seconds, Action? next) => new Sequence().Wait(seconds).Unscaled().WithId(this).OnComplete(() => next?.Invoke());

    protected override void OnDestroyed() => Tweens.Kill(this);

    /// <summary>Whatever a curve's last value is, the way ends at its goal.</summary>
    void Slide(float positionY, float scale, Curve curve, Action? onComplete)
    {
        float seconds = curve.Evaluate(curve.LastTime);
        float place = Rect.AnchoredPosition.Y;
        float size = Rect.LocalScale.X;
        Tween.Value(0f, 1f, seconds, share =>
        {
            float way = curve.Evaluate(share * curve.LastTime) / seconds;
            Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = float.Lerp(place, positionY, way) };
            Rect.LocalScale = new(float.Lerp(size, scale, way));
        }).Eased(Ease.Linear).WithId(this).OnComplete(() => onComplete?.Invoke());
    }

    Tween Pulse(Transform it) =>
        Run(it.ScaleTo(Overrides.LevelChainViewScaleItem, Overrides.LevelChainViewScalingItemTime)).Looped(2, LoopKind.Yoyo);

    Tween Run(Tween tween) => tween.Eased(Ease.InOutSine).WithId(this);

    void Celebrate(Transform at, HapticPreset haptic)
    {
        Instantiate(confettiFXPrefab, at).Transform.SetParent(Transform.Root, true);
        Services.SoundManager?.Play(ConfettiSound);
        Env.Instance.Taptic.Make(haptic);
    }
}
