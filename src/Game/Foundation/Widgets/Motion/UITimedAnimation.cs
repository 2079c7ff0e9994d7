using Engine;
using Engine.Interface;

namespace Foundation;

/// <summary>Something that moves by a curve in real time, once or again and again. Until its delay is over nothing of it is seen.</summary>
public abstract class UITimedAnimation : Component
{
    [Authored] public float TimeDelay;
    [Authored] public bool isInfinity;
    [Authored] public bool PlayOnStart = true;

    List<Graphic> graphics = [];
    Action? onFinish;
    double startTime;
    bool isPlaying, isWaiting;

    protected abstract float Length { get; }

    public void Play(Action? onFinish = null)
    {
        this.onFinish = onFinish;
        startTime = Time.Real;
        Enabled = isPlaying = true;
    }

    /// <summary>Shows a moment since the delay was over.</summary>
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
        Enabled = isPlaying = false;
        onFinish?.Invoke();
    }

    void SetWaiting(bool waits)
    {
        if (isWaiting == waits) return;
        isWaiting = waits;
        foreach (var graphic in graphics) if (graphic != null) graphic.Enabled = !waits;
    }
}
