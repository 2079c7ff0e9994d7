using Engine;
using InterpolatedValue;

/// <summary>A timed run over a curve, in real seconds, that reports the value each frame.</summary>
public sealed class CurvedFloatingValue : Component
{
    /// <summary>Evaluated over the normalised time from 0 to 1.</summary>
    [Authored] public Curve curve = Curve.Smooth;

    // Storage for the interpolations that the caller drives with the value.
    public Vec4? InterpolatedV4_A, InterpolatedV4_B, InterpolatedV4_C;
    public Quat? InterpolatedQ;

    Action<float>? onUpdate;
    Action? onFinish;
    double startTime;
    float duration;

    public bool IsRunning { get; private set; }

    public void Play(float duration, Action<float>? onUpdate, Action? onFinish)
    {
        this.duration = duration;
        this.onUpdate = onUpdate;
        this.onFinish = onFinish;
        startTime = Time.Real;
        IsRunning = true;
    }

    protected override void OnFrame()
    {
        if (!IsRunning) return;
        float elapsed = (float)(Time.Real - startTime);
        onUpdate?.Invoke(curve.Evaluate(duration > 0 ? MathF.Min(elapsed / duration, 1) : 0));
        if (elapsed < duration) return;
        IsRunning = false;
        onFinish?.Invoke();
    }
}
