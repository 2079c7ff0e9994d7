using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>
/// The animation curves and tweens of controls. The curves take seconds since the start and return a scale or a fraction.
/// </summary>
public static class Motion
{
    public const float PressTime = .07f, ReleaseTime = .22f, PopTime = .34f, LeaveTime = .16f, HoverTime = .09f;

    /// <summary>
    /// A button's press depth: down at once, back with a small overshoot. A negative release time means it is still held.
    /// </summary>
    public static float Press(float sincePressed, float sinceReleased) =>
        sinceReleased < 0 ? Math.Clamp(sincePressed / PressTime, 0, 1) : 1 - Overshoot(Math.Clamp(sinceReleased / ReleaseTime, 0, 1));

    /// <summary>Advances a highlight by one frame, towards 1 under the mouse and towards 0 otherwise.</summary>
    public static float Hover(float highlight, bool isHovered) =>
        Math.Clamp(highlight + (isHovered ? 1 : -1) * Time.UnscaledDelta / HoverTime, 0, 1);

    /// <summary>The scale of an appearing window, badge or reward: from 0 past 1 and back.</summary>
    public static float Pop(float time) => Overshoot(Math.Clamp(time / PopTime, 0, 1));

    /// <summary>The scale of a call to action, which pulses by 4 %.</summary>
    public static float Breathe(float time) => 1 + .04f * MathF.Sin(time * MathF.Tau / 1.4f);

    /// <summary>Scales an element in with an overshoot.</summary>
    public static Tween PopIn(this RectTransform it, float delay = 0)
    {
        it.LocalScale = new(.001f);
        return Tween.Value(0f, PopTime, PopTime, time => it.LocalScale = new(MathF.Max(Pop(time), .001f)))
            .Eased(Ease.Linear).WithTarget(it).Unscaled().Delayed(delay);
    }

    /// <summary>Scales an element out quickly.</summary>
    public static Tween PopOut(this RectTransform it) => it.ScaleTo(.001f, LeaveTime).Eased(Ease.InQuad).Unscaled();

    static float Overshoot(float t)
    {
        t -= 1;
        return 1 + t * t * (2.7f * t + 1.7f);
    }
}

/// <summary>A pulsing scale, for the one control of a screen that waits for a press.</summary>
public sealed class Pulse : Component
{
    protected override void OnFrame() => Transform.LocalScale = new(Motion.Breathe((float)(Time.Real % 1.4)));

    protected override void OnDisabled() => Transform.LocalScale = Vector3.One;
}

/// <summary>Plays a pop-in whenever it is enabled.</summary>
public sealed class PopInOnEnable : Component
{
    protected override void OnEnabled()
    {
        Tweens.Kill(Transform);
        ((RectTransform)Transform).PopIn();
    }
}
