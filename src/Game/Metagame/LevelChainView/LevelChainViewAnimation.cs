using Engine;
using Engine.Interface;
using Modules.General;

/// <summary>The tweens of the level strip. Each carries this component as its id.</summary>
public sealed class LevelChainViewAnimation : Component
{
    const string ConfettiSound = "LevelChainViewConfetti";

    /// <summary>The resting anchored Y.</summary>
    [Authored] public float startPositionY = -436;
    [Authored] public SceneObject confettiFXPrefab = null!;

    /// <summary>The easing of the slides. The value of a curve's last key is its duration in seconds.</summary>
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

    /// <summary>Pulses the items one after the other; the last one becomes current.</summary>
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

    /// <summary>Pulses the icon of a new line, with confetti.</summary>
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

    /// <summary>A delayed call in unscaled seconds, with this component's tween id.</summary>
    public void After(float seconds, Action? next) => new Sequence().Wait(seconds).Unscaled().WithId(this).OnComplete(() => next?.Invoke());

    protected override void OnDestroyed() => Tweens.Kill(this);

    /// <summary>The curve is normalised by its last value, so the slide always ends on its target.</summary>
    void Slide(float positionY, float scale, Curve curve, Action? onComplete)
    {
        float seconds = curve.Evaluate(curve.LastTime);
        float startY = Rect.AnchoredPosition.Y;
        float startScale = Rect.LocalScale.X;
        Tween.Value(0f, 1f, seconds, t =>
        {
            float progress = curve.Evaluate(t * curve.LastTime) / seconds;
            Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = float.Lerp(startY, positionY, progress) };
            Rect.LocalScale = new(float.Lerp(startScale, scale, progress));
        }).Eased(Ease.Linear).WithId(this).OnComplete(() => onComplete?.Invoke());
    }

    Tween Pulse(Transform target) =>
        Run(target.ScaleTo(Overrides.LevelChainViewScaleItem, Overrides.LevelChainViewScalingItemTime)).Looped(2, LoopKind.Yoyo);

    Tween Run(Tween tween) => tween.Eased(Ease.InOutSine).WithId(this);

    void Celebrate(Transform target, HapticPreset haptic)
    {
        Instantiate(confettiFXPrefab, target).Transform.SetParent(Transform.Root, true);
        Services.SoundManager?.Play(ConfettiSound);
        Env.Instance.Taptic.Make(haptic);
    }
}
