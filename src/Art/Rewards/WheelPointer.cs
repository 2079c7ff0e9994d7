using Engine;
using Engine.Interface;

namespace Art.Rewards;

/// <summary>The pointer of a wheel. Each peg that passes pushes it aside, and it springs back; the lights hurry with it.</summary>
public sealed class WheelPointer : Component
{
    const float Push = 32, Reach = 9, Return = 260;

    [Authored] public Transform Wheel { get; set; } = null!;

    /// <summary>Two sets of bulbs that take turns.</summary>
    [Authored] public Graphic[] Lights { get; set; } = [];

    float? last;
    float bent, beat;

    protected override void OnEnabled() => last = null;

    protected override void OnLateFrame()
    {
        float now = Wheel.LocalAngles.Z + 360, way = MathF.Abs(MathF.IEEERemainder(now - (last ?? now), 360));
        float past = (now + Reach / 2) % PrizeWheel.SegmentAngle;
        float pushed = past < Reach ? Push * past / Reach : past - way < Reach ? Push : 0;
        last = now;
        bent = MathF.Max(pushed, bent - Return * Time.UnscaledDelta);
        var turn = Euler.FromAngles(0, 0, -bent);
        if (Transform.LocalRotation != turn) Transform.LocalRotation = turn;
        beat += Time.UnscaledDelta * (way > 0 ? 9 : 1.6f);
        for (int i = 0; i < Lights.Length; i++) Lights[i].Alpha = (int)beat % Lights.Length == i ? 1 : 0;
    }
}
