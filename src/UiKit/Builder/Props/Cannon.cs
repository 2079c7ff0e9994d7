using Engine;

namespace Modules.UiKit.Builder;

/// <summary>The parts of a cannon, for whoever aims or fires it.</summary>
public class Cannon : Component
{
    [Authored] public Transform grindableOnShotRoot = null!, rotateYawRoot = null!, rotatePitchRoot = null!;
    [Authored] public CannonAnimation animation = null!;
    [Authored] public Transform physicsRoot = null!;

    /// <summary>The part that a shot deforms.</summary>
    public Transform GrindableOnShotRoot => grindableOnShotRoot;
    public Transform RotateYawRoot => rotateYawRoot;
    public Transform RotatePitchRoot => rotatePitchRoot;
    public CannonAnimation Animation => animation;
    public Transform PhysicsRoot => physicsRoot;
}
