namespace Engine;

/// <summary>What is chained to the making of a tween.</summary>
public static class TweenOptions
{
    public static T Eased<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = ease;
        tween.Curve = null;
        return tween;
    }

    /// <summary>The curve, stretched over the tween's time, says the share of the way.</summary>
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
    /// <param name="rounds">0 or less for no end.</param>
    /// <param name="kind">How a round follows the last one.</param>
    public static T Looped<T>(this T tween, int rounds = 0, LoopKind kind = LoopKind.Restart) where T : Tween
    {
        tween.Loops = rounds;
        tween.LoopKind = kind;
        return tween;
    }

    /// <summary>Runs in real time, whatever the time scale.</summary>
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

    /// <summary>Waits until <see cref="Tween.IsPaused"/> is taken back.</summary>
    public static T Paused<T>(this T tween) where T : Tween
    {
        tween.IsPaused = true;
        return tween;
    }

    /// <summary>Shows its first value inside this call instead of later in the frame: for what would be heard or seen at once.</summary>
    public static T StartedNow<T>(this T tween) where T : Tween => tween.StartedAt(0);

    /// <summary>Begins in the middle, at a time that counts the delay and whole rounds too. What lies before is not called.</summary>
    public static T StartedAt<T>(this T tween, float seconds) where T : Tween
    {
        tween.Go(seconds, true);
        return tween;
    }

    /// <summary>When the delay is over.</summary>
    public static T OnStart<T>(this T tween, Action call) where T : Tween
    {
        tween.Started += call;
        return tween;
    }

    /// <summary>After each new value.</summary>
    public static T OnUpdate<T>(this T tween, Action call) where T : Tween
    {
        tween.Updated += call;
        return tween;
    }

    /// <summary>At the end of each round, the last one included.</summary>
    public static T OnLoop<T>(this T tween, Action call) where T : Tween
    {
        tween.RoundEnded += call;
        return tween;
    }

    /// <summary>When it has arrived; not when it was killed on the way.</summary>
    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    /// <summary>When it ends without calling <see cref="OnComplete"/>: killed, completed silently, or left without its target.</summary>
    public static T OnKill<T>(this T tween, Action call) where T : Tween
    {
        tween.Killed += call;
        return tween;
    }
}
