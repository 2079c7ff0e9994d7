using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// A tween as data: delay, duration, curve and looping. It holds no run state; each play starts a tween whose id is the handler.
/// The kit's description of the same name does the playing; this one differs in its smooth default curve and in its subclasses.
/// </summary>
public abstract class CommonAnimation : UiKit.CommonAnimation
{
    protected CommonAnimation() => curve = Curve.Smooth;
}

/// <summary>A tween description with its two end values.</summary>
public abstract class CommonAnimation<T> : CommonAnimation where T : struct
{
    public T beginValue, endValue;

    /// <summary>Copies the common settings and both values.</summary>
    public void SetupData(CommonAnimation<T> other)
    {
        base.SetupData(other);
        beginValue = other.beginValue;
        endValue = other.endValue;
    }

    public void SetupDelay(float value) => delay = value;

    public void SetupDuration(float value) => duration = value;

    public void SetupBeginValue(T value) => beginValue = value;

    public void SetupEndValue(T value) => endValue = value;

    /// <summary>Starts a run and returns its tween, for callers that add to it.</summary>
    internal Tween Start(Action<T> setter, object? handler, Action? callback, bool isReversed)
    {
        var tween = isReversed ? CreateTween(endValue, beginValue, setter) : CreateTween(beginValue, endValue, setter);
        SetUp(tween, handler, callback);
        return tween;
    }

    private protected abstract Tween CreateTween(T from, T to, Action<T> setter);
}

public sealed class FactorAnimation : CommonAnimation<float>
{
    /// <param name="setter">Gets each value; it is not called during the delay.</param>
    /// <param name="handler">The tween's id, to kill or complete it by.</param>
    /// <param name="isReversed">Runs from the end value to the begin value.</param>
    /// <param name="callback">Called on completion; never for a loop.</param>
    public void Play(Action<float> setter, object? handler, bool isReversed = false, Action? callback = null) =>
        Start(setter, handler, callback, isReversed);

    public void SetDelay(float value) => delay = value;

    private protected override Tween CreateTween(float from, float to, Action<float> setter) => Tween.Value(from, to, duration, setter);
}

public sealed class ColorAnimation : CommonAnimation<Color>
{
    public ColorAnimation()
    {
        beginValue = Color.White;
        endValue = Color.White;
    }

    /// <summary>See <see cref="FactorAnimation.Play"/>.</summary>
    public void Play(Action<Color> setter, object? handler, Action? callback = null, bool isReversed = false) =>
        Start(setter, handler, callback, isReversed);

    private protected override Tween CreateTween(Color from, Color to, Action<Color> setter) => Tween.Value(from, to, duration, setter);
}

public sealed class NumberAnimation : CommonAnimation<float>
{
    /// <summary>As <see cref="FactorAnimation.Play"/>, but the begin value is read when the delay ends.</summary>
    public Tween Play(Action<float> setter, object? handler, Action? callback = null) =>
        Start(setter, handler, callback, isReversed: false);

    private protected override Tween CreateTween(float from, float to, Action<float> setter) =>
        Tween.Value(() => beginValue, setter, to, duration);
}

public sealed class VectorAnimation : CommonAnimation<Vector3>
{
    /// <summary>See <see cref="FactorAnimation.Play"/>.</summary>
    public void Play(Action<Vector3> setter, object? handler, Action? callback = null, bool isReversed = false) =>
        Start(setter, handler, callback, isReversed);

    private protected override Tween CreateTween(Vector3 from, Vector3 to, Action<Vector3> setter) =>
        Tween.Value(from, to, duration, setter);
}
