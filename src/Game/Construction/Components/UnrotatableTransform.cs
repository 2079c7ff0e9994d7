using Engine;

namespace Gameplay;

/// <summary>Keeps an object upright in its parent, whatever turns it.</summary>
public sealed class UnrotatableTransform : Component
{
    protected override void OnLateFrame()
    {
        if (!Transform.LocalRotation.IsIdentity) Transform.LocalRotation = Quaternion.Identity;
    }
}
