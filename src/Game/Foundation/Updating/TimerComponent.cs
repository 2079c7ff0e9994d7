using Engine;

namespace Gameplay;

/// <summary>
/// A one-shot timer in unscaled seconds. It pauses while its object is inactive, and is cancelled when that is destroyed.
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
