using Engine;

namespace Art;

/// <summary>Turns evenly, in degrees a second.</summary>
public sealed class Turning : Component
{
    [Authored] public Vector3 Speed;

    protected override void OnFrame() => Transform.LocalRotation *= Turn.FromAngles(Speed * Time.Delta);
}
