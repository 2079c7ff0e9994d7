namespace Engine;

/// <summary>Fluent settings for tweens.</summary>
public static class TweenOptions
{
    public static T Eased<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = ease;
        tween.Curve = null;
        return tween;
    }

    /// <summary>Uses a curve, stretched over the tween's duration, as the easing function.</summary>
    public static T Eased<T>(this T tween, Curve curve) where T : Tween
    {
        tween.Curve = curve;
        return tween;
    }

    public static T With<T>(this T tween, TweenParams parameters) where T : Tween
    {
        tween.Delayed(parameters.Delay);
        return parameters is { Ease: Ease.Custom, Curve: { } curve } ? tween.Eased(curve) : tween.Eased(parameters.Ease);
    }

    public static T Delayed<T>(this T tween, float seconds) where T : Tween
    {
        tween.Delay = MathF.Max(seconds, 0);
        return tween;
    }

    /// <param name="tween">The tween.</param>
    /// <param name="rounds">The number of loops; 0 or less for infinite.</param>
    /// <param name="kind">The loop mode.</param>
    public static T Looped<T>(this T tween, int rounds = 0, LoopKind kind = LoopKind.Restart) where T : Tween
    {
        tween.Loops = rounds;
        tween.LoopKind = kind;
        return tween;
    }

    /// <summary>Makes the tween run on unscaled time.</summary>
    public static T Unscaled<T>(this T tween, bool unscaled = true) where T : Tween
    {
        tween.IsUnscaled = unscaled;
        return tween;
    }

    public static T WithId<T>(this T tween, object? id) where T : Tween
    {
        tween.Id = id;
        return tween;
    }

    public static T WithTarget<T>(this T tween, EngineObject? target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    /// <summary>Pauses the tween until <see cref="Tween.IsPaused"/> is cleared.</summary>
    public static T Paused<T>(this T tween) where T : Tween
    {
        tween.IsPaused = true;
        return tween;
    }

    /// <summary>Applies the start value inside this call instead of later in the frame.</summary>
    public static T StartedNow<T>(this T tween) where T : Tween => tween.StartedAt(0);

    /// <summary>Seeks to a time in seconds, including delay and loops, without running the callbacks before it.</summary>
    public static T StartedAt<T>(this T tween, float seconds) where T : Tween
    {
        tween.SeekGuarded(seconds, true);
        return tween;
    }

    /// <summary>Adds a callback for when the delay is over.</summary>
    public static T OnStart<T>(this T tween, Action call) where T : Tween
    {
        tween.Started += call;
        return tween;
    }

    /// <summary>Adds a callback for after each update of the value.</summary>
    public static T OnUpdate<T>(this T tween, Action call) where T : Tween
    {
        tween.Updated += call;
        return tween;
    }

    /// <summary>Adds a callback for the end of each loop, including the last.</summary>
    public static T OnLoop<T>(this T tween, Action call) where T : Tween
    {
        tween.LoopEnded += call;
        return tween;
    }

    /// <summary>Adds a callback for completion; it doesn't run if the tween is killed early.</summary>
    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    /// <summary>
    /// Adds a callback for when the tween stops without <see cref="OnComplete"/>: killed, completed silently, or its target
    /// destroyed.
    /// </summary>
    public static T OnKill<T>(this T tween, Action call) where T : Tween
    {
        tween.Killed += call;
        return tween;
    }
}
