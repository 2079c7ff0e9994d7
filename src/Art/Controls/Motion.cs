using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>How controls move. The curves take seconds since the start and give a scale or a share from 0 to 1.</summary>
public static class Motion
{
    public const float PressTime = .07f, ReleaseTime = .22f, PopTime = .34f, LeaveTime = .16f, BounceTime = .6f, HoverTime = .09f;

    /// <summary>How deep a button is: down at once, back with a small overshoot. Not yet released is below 0.</summary>
    public static float Press(float sincePressed, float sinceReleased) =>
        sinceReleased < 0 ? Math.Clamp(sincePressed / PressTime, 0, 1) : 1 - Overshoot(Math.Clamp(sinceReleased / ReleaseTime, 0, 1));

    /// <summary>Moves a highlight's share on by one frame, towards 1 under the mouse and towards 0 elsewhere.</summary>
    public static float Hover(float share, bool isHovered) =>
        Math.Clamp(share + (isHovered ? 1 : -1) * Time.UnscaledDelta / HoverTime, 0, 1);

    /// <summary>Windows, badges and rewards appear: from 0 past 1 and back.</summary>
    public static float Pop(float time) => Overshoot(Math.Clamp(time / PopTime, 0, 1));

    /// <summary>Stars and coins land: falls to 1 and rebounds twice, ever lower.</summary>
    public static float Bounce(float time)
    {
        float t = Math.Clamp(time / BounceTime, 0, 1);
        return 1 - MathF.Abs(MathF.Cos(t * MathF.PI * 2.5f)) * MathF.Pow(1 - t, 2);
    }

    /// <summary>The one control that wants a touch breathes by 4 %.</summary>
    public static float Breathe(float time) => 1 + .04f * MathF.Sin(time * MathF.Tau / 1.4f);

    /// <summary>Lets an element appear.</summary>
    public static Tween PopIn(this RectTransform it, float delay = 0)
    {
        it.LocalScale = new(.001f);
        return Tween.Value(0f, PopTime, PopTime, time => it.LocalScale = new(MathF.Max(Pop(time), .001f)))
            .Eased(Ease.Linear).WithTarget(it).Unscaled().Delayed(delay);
    }

    /// <summary>Lets it go, quickly.</summary>
    public static Tween PopOut(this RectTransform it) => it.ScaleTo(.001f, LeaveTime).Eased(Ease.InQuad).Unscaled();

    /// <summary>A star or coin falls into place, from twice its size.</summary>
    public static Tween LandIn(this RectTransform it, float delay = 0)
    {
        it.LocalScale = new(.001f);
        return Tween.Value(0f, BounceTime, BounceTime, time => it.LocalScale = new(2 - Bounce(time)))
            .Eased(Ease.Linear).WithTarget(it).Unscaled().Delayed(delay);
    }

    static float Overshoot(float t)
    {
        t -= 1;
        return 1 + t * t * (2.7f * t + 1.7f);
    }
}

/// <summary>Breathes, for the one control of a screen that waits for a touch.</summary>
public sealed class Breathing : Component
{
    protected override void OnFrame() => Transform.LocalScale = new(Motion.Breathe((float)(Time.Real % 1.4)));

    protected override void OnDisabled() => Transform.LocalScale = Vector3.One;
}

/// <summary>Pops up whenever it is switched on.</summary>
public sealed class Popping : Component
{
    protected override void OnEnabled()
    {
        Tweens.Kill(Transform);
        ((RectTransform)Transform).PopIn();
    }
}
