namespace Engine.Interface;

/// <summary>A critically damped spring (smooth damp): follows a target without overshooting.</summary>
public static class Damper
{
    /// <param name="now">The current value.</param>
    /// <param name="target">The target value.</param>
    /// <param name="speed">The velocity in units per second; keep it between calls.</param>
    /// <param name="time">The approximate time to reach the target, in seconds.</param>
    /// <param name="delta">The duration of this frame, in seconds.</param>
    public static float SmoothDamp(float now, float target, ref float speed, float time, float delta)
    {
        float stiffness = 2 / MathF.Max(time, 1e-4f), x = stiffness * delta;
        float decay = 1 / (1 + x + .48f * x * x + .235f * x * x * x);
        float away = now - target, pull = (speed + stiffness * away) * delta;
        speed = (speed - stiffness * pull) * decay;
        float next = target + (away + pull) * decay;
        if (away > 0 != next < target) return next;
        speed = 0;
        return target;
    }
}
