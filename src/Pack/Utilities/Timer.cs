using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>A stopwatch in scaled time. It counts while it is started and active.</summary>
public sealed class Timer : Component
{
    static readonly PerWorld<Action<float>?> listeners = new(static () => null);
    static readonly PerWorld<int> lastRaisedFrame = new(static () => -1);

    float currentTime;
    bool isStarted;

    /// <summary>Raised with the frame's delta time, once a frame however many timers are active.</summary>
    public static event Action<float>? OnUpdate
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    /// <summary>Seconds, rounded to two decimals.</summary>
    public float RoundedValue => MathF.Round(currentTime, 2);

    public void StartTimer() => isStarted = true;

    public void StopTimer() => isStarted = false;

    public void ResetTimer() => currentTime = 0;

    protected override void OnFrame()
    {
        if (isStarted) currentTime += Time.Delta;
        if (lastRaisedFrame.Value == Time.Frame) return;
        lastRaisedFrame.Value = Time.Frame;
        listeners.Value?.Invoke(Time.Delta);
    }
}
