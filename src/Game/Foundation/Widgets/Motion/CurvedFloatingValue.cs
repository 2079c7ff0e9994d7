using Engine;
using InterpolatedValue;

/// <summary>Tells the value of a curve over a time, in real seconds.</summary>
public sealed class CurvedFloatingValue : Component
{
    /// <summary>From 0 to 1, whatever the duration.</summary>
    [Authored] public Curve curve = Curve.Smooth;

    // Room for what the user moves by it.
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
