using Engine;

namespace Art;

/// <summary>Keeps an object upright and facing the camera however its parent turns: a prize on a wheel, a shield in a hand.</summary>
public sealed class KeepUpright : Component
{
    Quaternion parentRotation;

    protected override void OnLateFrame()
    {
        // An object at rest is left untouched, so that its canvas stays cached.
        var rotation = Transform.Parent?.Rotation ?? Quaternion.Identity;
        if (rotation == parentRotation) return;
        parentRotation = rotation;
        Transform.Rotation = Quaternion.Identity;
    }
}
