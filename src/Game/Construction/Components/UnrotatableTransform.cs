using Engine;

namespace Gameplay;

/// <summary>Resets its object's local rotation after every frame's updates.</summary>
public sealed class UnrotatableTransform : Component
{
    protected override void OnLateFrame()
    {
        if (!Transform.LocalRotation.IsIdentity) Transform.LocalRotation = Quaternion.Identity;
    }
}
