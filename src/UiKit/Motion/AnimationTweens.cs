/*
 * Moves, rotates, scales, fades or recolours one object between two ends: the value in its
 * settings and the value that the object had when the tween was constructed. The base class picks
 * the end for the requested direction, then either builds an engine tween towards it or sets it at
 * once; each subclass supplies the settings value, the tween and the setter for one property.
 * Construct a tween while its object still has its own value, since that is read then and kept.
 * DynamicElement makes these from its authored list and plays them in a sequence.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Tweens one property of one object between the settings' value and the value that it had at construction.</summary>
public abstract class AnimationTween<T>(TweenSettings settings, T ownValue) : IAnimationTween where T : struct
{
    protected TweenSettings Settings => settings;

    /// <summary>
    /// Read anew at each use, so a later change to the settings takes effect, while the own value
    /// stays as recorded.
    /// </summary>
    protected abstract T SettingsValue { get; }

    /// <summary>
    /// Passes just the end value. To start from the opposite end, call ForceSetTargetValue first,
    /// as DynamicElement.StartAnimationFromStartValue does.
    /// </summary>
    public virtual Tween Animate(AnimationTargetValueType animationTargetValueType) =>
        MakeTween(EndValue(animationTargetValueType), settings.duration).With(settings.GetTweenParams());

    public void ForceSetTargetValue(AnimationTargetValueType animationTargetValueType) => Set(EndValue(animationTargetValueType));

    /// <summary>Called when its tween was killed before completing.</summary>
    public virtual void OnStopped() { }

    protected abstract Tween MakeTween(T end, float duration);

    protected abstract void Set(T value);

    /// <summary>
    /// Reads as (kind == Start) != inverted. With an own alpha of 1, a settings alpha of 0 and
    /// inverted false, Start gives 0 and Target gives 1, a fade in; inverted true swaps the two.
    /// None acts as Target.
    /// </summary>
    T EndValue(AnimationTargetValueType kind) => kind == AnimationTargetValueType.Start != settings.inverted ? SettingsValue : ownValue;
}

public sealed class MoveAnimationTween(TweenSettings settings) : AnimationTween<Vector3>(settings, settings.target.Transform.Position)
{
    protected override Vector3 SettingsValue => Settings.vectorValue;
    protected override Tween MakeTween(Vector3 end, float duration) => Settings.target.Transform.MoveTo(end, duration);
    protected override void Set(Vector3 value) => Settings.target.Transform.Position = value;
}

public sealed class LocalMoveAnimationTween(TweenSettings settings)
    : AnimationTween<Vector3>(settings, settings.target.Transform.LocalPosition)
{
    protected override Vector3 SettingsValue => Settings.vectorValue;
    protected override Tween MakeTween(Vector3 end, float duration) => Settings.target.Transform.LocalMoveTo(end, duration);
    protected override void Set(Vector3 value) => Settings.target.Transform.LocalPosition = value;
}

/// <summary>
/// The target's transform must be a RectTransform, or the cast throws at construction.
/// </summary>
public sealed class AnchoredMoveAnimationTween(TweenSettings settings)
    : AnimationTween<Vector2>(settings, ((RectTransform)settings.target.Transform).AnchoredPosition)
{
    readonly RectTransform rect = (RectTransform)settings.target.Transform;

    /// <summary>
    /// Drops Z, since an anchored position has two axes.
    /// </summary>
    protected override Vector2 SettingsValue => new(Settings.vectorValue.X, Settings.vectorValue.Y);
    protected override Tween MakeTween(Vector2 end, float duration) => rect.AnchoredMoveTo(end, duration);
    protected override void Set(Vector2 value) => rect.AnchoredPosition = value;
}

/// <summary>
/// Works in Euler angles: the own rotation is converted to angles once, at construction, and the
/// setter converts angles back.
/// </summary>
public sealed class RotateAnimationTween(TweenSettings settings)
    : AnimationTween<Vector3>(settings, Euler.ToAngles(settings.target.Transform.Rotation))
{
    protected override Vector3 SettingsValue => Settings.vectorValue;
    protected override Tween MakeTween(Vector3 end, float duration) => Settings.target.Transform.RotateTo(end, duration);
    protected override void Set(Vector3 value) => Settings.target.Transform.Rotation = Euler.FromAngles(value);
}

public sealed class LocalRotateAnimationTween(TweenSettings settings)
    : AnimationTween<Vector3>(settings, settings.target.Transform.LocalAngles)
{
    protected override Vector3 SettingsValue => Settings.vectorValue;
    protected override Tween MakeTween(Vector3 end, float duration) => Settings.target.Transform.LocalRotateTo(end, duration);
    protected override void Set(Vector3 value) => Settings.target.Transform.LocalAngles = value;
}

public sealed class ScaleAnimationTween(TweenSettings settings) : AnimationTween<Vector3>(settings, settings.target.Transform.LocalScale)
{
    protected override Vector3 SettingsValue => Settings.vectorValue;
    protected override Tween MakeTween(Vector3 end, float duration) => Settings.target.Transform.ScaleTo(end, duration);
    protected override void Set(Vector3 value) => Settings.target.Transform.LocalScale = value;
}

/// <summary>Fades a canvas group, which is not interactable meanwhile.</summary>
public sealed class FadeAnimationTween(TweenSettings settings)
    : AnimationTween<float>(settings, settings.target.GetComponent<CanvasGroup>()!.Alpha)
{
    readonly CanvasGroup group = settings.target.GetComponent<CanvasGroup>()!;

    protected override float SettingsValue => Settings.floatValue;

    public override Tween Animate(AnimationTargetValueType animationTargetValueType)
    {
        // Takes effect at once, so it covers the tween's delay too. Completion lifts it through
        // OnStopped; after a kill without completion the killer has to call OnStopped, as
        // DynamicElement.Stop does, or the group stays uninteractable.
        group.Interactable = false;
        return base.Animate(animationTargetValueType).OnComplete(OnStopped);
    }

    public override void OnStopped() => group.Interactable = true;

    protected override Tween MakeTween(float end, float duration) => group.FadeTo(end, duration);
    protected override void Set(float value) => group.Alpha = value;
}

/// <summary>
/// The target needs an Image by construction time, because its colour is read there.
/// </summary>
public sealed class ColorAnimationTween(TweenSettings settings)
    : AnimationTween<Color>(settings, settings.target.GetComponent<Image>()!.Color)
{
    readonly Image image = settings.target.GetComponent<Image>()!;

    protected override Color SettingsValue => Settings.colorValue;
    protected override Tween MakeTween(Color end, float duration) => image.ColorTo(end, duration);
    protected override void Set(Color value) => image.Color = value;
}
