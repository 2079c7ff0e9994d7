using Engine;

namespace Art.Rewards;

/// <summary>Keeps an object upright on a rotating wheel, so that no prize is upside down.</summary>
public sealed class KeepUpright : Component
{
    [Authored] public Transform Wheel { get; set; } = null!;

    Quaternion last;

    protected override void OnLateFrame()
    {
        if (Wheel.LocalRotation != last)
        {
            last = Wheel.LocalRotation;
            Transform.Rotation = Quaternion.Identity;
        }
    }
}
