using Engine;

namespace Modules.UiKit;

/// <summary>Turns its object about its own axes.</summary>
public sealed class Rotator : Component
{
    /// <summary>Degrees a second.</summary>
    [Authored] public Vector3 speed;

    protected override void OnFrame() => Transform.LocalRotation *= Turn.FromAngles(speed * Time.Delta);
}
