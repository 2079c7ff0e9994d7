using Engine;
using Engine.Interface;

namespace Foundation;

/// <summary>The base of curve animations in real time, played once or looped. The graphics below it are hidden during the delay.</summary>
public abstract class UITimedAnimation : Component
{
    [Authored] public float TimeDelay;
    [Authored] public bool isInfinity;
    [Authored] public bool PlayOnStart = true;

    /// <summary>A rest scale in place of the initial one; only animations that scale read it.</summary>
    [Authored] public Vector3 scaleOverride;
    [Authored] public bool enableScaleOverride;

    List<Graphic> graphics = [];
    Action? onFinish;
    double startTime;
    bool isPlaying, isWaiting;

    protected abstract float Length { get; }

    public void Play(Action? onFinish = null)
    {
        this.onFinish = onFinish;
        startTime = Time.Real;
        isPlaying = true;
        Enabled = true;
    }

    /// <summary>Applies the state at t seconds after the delay.</summary>
    protected abstract void Show(float t);

    protected override void OnCreated() => graphics = GetComponentsInChildren<Graphic>(includeInactive: true);

    protected override void OnStarted()
    {
        if (PlayOnStart) Play(onFinish);
    }

    protected override void OnFrame()
    {
        if (!isPlaying) return;
        float t = (float)(Time.Real - startTime) - TimeDelay;
        SetWaiting(t < 0);
        if (t < 0) return;
        Show(t);
        if (t < Length) return;
        if (isInfinity)
        {
            startTime += Length;
            return;
        }
        isPlaying = false;
        Enabled = false;
        onFinish?.Invoke();
    }

    void SetWaiting(bool waits)
    {
        if (isWaiting == waits) return;
        isWaiting = waits;
        foreach (var graphic in graphics) if (graphic != null) graphic.Enabled = !waits;
    }
}
