using Engine;

namespace Modules.UiKit;

/// <summary>A tween as data, which code plays through a setter. Times are in seconds.</summary>
[Authored]
public abstract class CommonAnimation
{
    public float duration;

    /// <summary>The easing curve; null uses <see cref="easeType"/>.</summary>
    public Curve? curve;
    public Ease easeType = Ease.Linear;
    public float delay;
    public bool loop;
    public LoopKind loopType;
    public bool shouldUseUnscaledDeltaTime;

    public virtual float Time => duration + delay;

    /// <summary>Copies duration, curve, delay and time base. The ease kind and the looping stay as they are.</summary>
    public void SetupData(CommonAnimation other)
    {
        duration = other.duration;
        curve = other.curve;
        delay = other.delay;
        shouldUseUnscaledDeltaTime = other.shouldUseUnscaledDeltaTime;
    }

    protected void SetUp(Tween tween, object? handler, Action? callback)
    {
        tween.Delayed(delay).WithId(handler).Unscaled(shouldUseUnscaledDeltaTime);
        if (callback != null) tween.OnComplete(callback);
        if (loop) tween.Looped(kind: loopType);
        if (curve == null) tween.Eased(easeType);
        else tween.Eased(curve);
    }
}

public sealed class VectorAnimation : CommonAnimation
{
    public Vector3 beginValue, endValue;

    /// <param name="setter">Gets each value.</param>
    /// <param name="handler">The tween's id, to kill it by.</param>
    /// <param name="callback">Called on completion; never for a loop.</param>
    /// <param name="isReversed">Runs from the end value to the begin value.</param>
    public void Play(Action<Vector3> setter, object? handler, Action? callback = null, bool isReversed = false)
    {
        var (from, to) = isReversed ? (endValue, beginValue) : (beginValue, endValue);
        SetUp(Tween.Value(from, to, duration, setter), handler, callback);
    }

    public void SetupDelay(float value) => delay = value;
    public void SetupDuration(float value) => duration = value;
    public void SetupBeginValue(Vector3 value) => beginValue = value;
    public void SetupEndValue(Vector3 value) => endValue = value;

    public void SetupData(VectorAnimation other)
    {
        base.SetupData(other);
        beginValue = other.beginValue;
        endValue = other.endValue;
    }
}

public sealed class FactorAnimation : CommonAnimation
{
    public float beginValue, endValue;

    /// <summary>See <see cref="VectorAnimation.Play"/>.</summary>
    public void Play(Action<float> setter, object? handler, Action? callback = null, bool isReversed = false)
    {
        var (from, to) = isReversed ? (endValue, beginValue) : (beginValue, endValue);
        SetUp(Tween.Value(from, to, duration, setter), handler, callback);
    }

    public void SetDelay(float value) => delay = value;

    public void SetupData(FactorAnimation other)
    {
        base.SetupData(other);
        beginValue = other.beginValue;
        endValue = other.endValue;
    }
}
