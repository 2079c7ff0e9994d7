using Engine;

namespace Art;

/// <summary>Turns evenly, in degrees a second.</summary>
public sealed class Turning : Component
{
    [Authored] public Vector3 Speed;

    /// <summary>Goes on while game time stands still, as things of the interface do.</summary>
    [Authored] public bool IsUnscaled;

    protected override void OnFrame() =>
        Transform.LocalRotation *= Euler.FromAngles(Speed * (IsUnscaled ? Time.UnscaledDelta : Time.Delta));
}
