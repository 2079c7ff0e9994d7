using Engine;

namespace Art;

/// <summary>Rotates its object at a constant rate.</summary>
public sealed class Rotator : Component
{
    /// <summary>Degrees per second about the object's own axes.</summary>
    [Authored] public Vector3 speed;

    /// <summary>Whether it runs on unscaled time, as UI elements do.</summary>
    [Authored] public bool IsUnscaled;

    protected override void OnFrame() =>
        Transform.LocalRotation *= Euler.FromAngles(speed * (IsUnscaled ? Time.UnscaledDelta : Time.Delta));
}
