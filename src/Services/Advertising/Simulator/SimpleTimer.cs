namespace Modules.Advertising.Simulator;

/// <summary>A countdown that its owner advances.</summary>
public sealed class SimpleTimer
{
    const float AlmostZero = 1e-6f;

    Action? completeCallback;

    /// <summary>In seconds.</summary>
    public float RemainingTime { get; private set; }

    /// <summary>A duration of zero runs the callback at once.</summary>
    public void ResetTimer(float duration, Action? callback = null)
    {
        RemainingTime = duration;
        completeCallback = callback;
        if (MathF.Abs(duration) < AlmostZero) Complete();
    }

    public void CustomUpdate(float delta)
    {
        if (RemainingTime <= 0) return;
        RemainingTime -= delta;
        // Landing on zero exactly counts too, or the callback would never come.
        if (RemainingTime <= 0) Complete();
    }

    void Complete()
    {
        RemainingTime = 0;
        completeCallback?.Invoke();
    }
}
