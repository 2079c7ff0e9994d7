using Engine;

namespace Gameplay;

/// <summary>
/// Runs a callback once, after a number of real seconds. It lives on an object: it waits while that is inactive, and never
/// runs once that is gone.
/// </summary>
public sealed class TimerComponent : Component
{
    float delay, elapsed;
    Action? onFinish;

    public static void Create(SceneObject gObject, float delay, Action? onFinish) => gObject.AddComponent<TimerComponent>(timer =>
    {
        timer.delay = delay;
        timer.onFinish = onFinish;
    });

    protected override void OnFrame()
    {
        if (onFinish is not { } callback) return;
        elapsed += Time.UnscaledDelta;
        if (elapsed <= delay) return;
        Destroy(this);
        onFinish = null;
        callback();
    }
}
