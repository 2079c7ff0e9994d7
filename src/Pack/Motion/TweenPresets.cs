using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Factory methods for the tween descriptions of templates. All run on unscaled time; durations are in seconds.</summary>
static class TweenPresets
{
    /// <summary>Fast at first, then coming to rest.</summary>
    public static Curve EaseOut => new(new CurveKey(0, 0, 2, 2), new CurveKey(1, 1));

    /// <summary>Past the end value and back.</summary>
    public static Curve Overshoot => new(new CurveKey(0, 0, 3, 3), new CurveKey(.55f, 1.18f), new CurveKey(1, 1));

    public static FactorAnimation Factor(float duration, float from = 0, float to = 1, Curve? curve = null) =>
        Create<FactorAnimation, float>(duration, from, to, curve);

    public static VectorAnimation Scale(float duration, float from, float to, Curve? curve = null) =>
        Create<VectorAnimation, Vector3>(duration, new(from), new(to), curve);

    public static VectorAnimation Move(float duration, Vector2 from = default, Vector2 to = default, Curve? curve = null) =>
        Create<VectorAnimation, Vector3>(duration, new(from, 0), new(to, 0), curve);

    public static ColorAnimation Tint(float duration, Color from, Color to) => Create<ColorAnimation, Color>(duration, from, to, null);

    /// <summary>Makes it loop back and forth.</summary>
    public static T Pulsing<T>(this T animation) where T : CommonAnimation
    {
        animation.loop = true;
        animation.loopType = LoopKind.Yoyo;
        return animation;
    }

    static TAnimation Create<TAnimation, T>(float duration, T from, T to, Curve? curve)
        where TAnimation : CommonAnimation<T>, new() where T : struct => new()
        {
            duration = duration,
            beginValue = from,
            endValue = to,
            curve = curve ?? Curve.Smooth,
            shouldUseUnscaledDeltaTime = true,
        };
}
