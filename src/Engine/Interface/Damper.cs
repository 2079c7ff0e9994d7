namespace Engine.Interface;

/// <summary>Follows a target like a damper that never swings past it.</summary>
public static class Damper
{
    /// <param name="now">The value.</param>
    /// <param name="target">Where it wants to be.</param>
    /// <param name="speed">Kept between the calls, in units a second.</param>
    /// <param name="time">About how long it takes.</param>
    /// <param name="delta">Length of this frame.</param>
    public static float Follow(float now, float target, ref float speed, float time, float delta)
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
