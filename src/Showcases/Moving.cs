using Engine;

namespace Showcases;

/// <summary>Turns evenly, in degrees a second.</summary>
sealed class Turning : Component
{
    [Authored] public Vector3 Speed;

    protected override void OnFrame() => Transform.LocalRotation *= Turn.FromAngles(Speed * Time.Delta);
}

/// <summary>Swings around its place.</summary>
sealed class Rocking : Component
{
    [Authored] public float Angle, Seconds = 2;

    protected override void OnFrame() => Transform.LocalAngles = new(0, 0, Angle * MathF.Sin((float)Time.Game * MathF.Tau / Seconds));
}
