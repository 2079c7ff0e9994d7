using Engine;

namespace Modules.UiKit;

/// <summary>How a value goes from one end to the other, for code that plays it through a setter.</summary>
[Authored]
public abstract class CommonAnimation
{
    public float duration;

    /// <summary>Goes before the ease.</summary>
    public Curve? curve;
    public Ease easeType = Ease.Linear;
    public float delay;
    public bool loop;
    public LoopKind loopType;
    public bool shouldUseUnscaledDeltaTime;

    public virtual float Time => duration + delay;

    /// <summary>Takes over the times and the curve; ease and rounds stay.</summary>
    protected void SetupData(CommonAnimation other)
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
    /// <param name="handler">The tween's identity, to end it by.</param>
    /// <param name="callback">Called at the end.</param>
    /// <param name="isReversed">From the end to the beginning.</param>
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
