using Engine;
using Engine.Interface;

namespace Art.Rewards;

/// <summary>The pointer of a wheel. Each peg that passes pushes it aside, and it springs back; the lights hurry with it.</summary>
public sealed class WheelPointer : Component
{
    /// <summary>In degrees: how far a peg deflects the pointer, and the turn of the wheel during which they touch.</summary>
    const float MaxDeflection = 32, ContactAngle = 9;

    const float ReturnDegreesPerSecond = 260;

    [Authored] public Transform Wheel { get; set; } = null!;

    /// <summary>Two sets of bulbs that take turns.</summary>
    [Authored] public Graphic[] Lights { get; set; } = [];

    float? lastAngle;
    float deflection, lightPhase;

    protected override void OnEnabled() => lastAngle = null;

    protected override void OnLateFrame()
    {
        float angle = Wheel.LocalAngles.Z + 360, turned = MathF.Abs(MathF.IEEERemainder(angle - (lastAngle ?? angle), 360));
        float pastPeg = (angle + ContactAngle / 2) % PrizeWheel.SegmentAngle;
        float pushed = pastPeg < ContactAngle ? MaxDeflection * pastPeg / ContactAngle
            : pastPeg - turned < ContactAngle ? MaxDeflection : 0;
        lastAngle = angle;
        deflection = MathF.Max(pushed, deflection - ReturnDegreesPerSecond * Time.UnscaledDelta);
        var turn = Euler.FromAngles(0, 0, -deflection);
        if (Transform.LocalRotation != turn) Transform.LocalRotation = turn;
        lightPhase += Time.UnscaledDelta * (turned > 0 ? 9 : 1.6f);
        for (int i = 0; i < Lights.Length; i++) Lights[i].Alpha = (int)lightPhase % Lights.Length == i ? 1 : 0;
    }
}
