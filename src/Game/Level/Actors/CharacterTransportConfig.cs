using Engine;
using Engine.Animation;

namespace Gameplay.Character;

/// <summary>What a transport expects of its rider.</summary>
[Authored]
public sealed class CharacterTransportConfig
{
    /// <summary>In place of the rider's own, as long as he rides.</summary>
    public AnimatorController? OverrideAnimationController;

    /// <summary>The ride begins with a movement of the rider's, and waits for its event.</summary>
    public bool HasStartAnimation;

    /// <summary>The rider walks.</summary>
    public bool HandlesMovementAnimations;

    public bool ProducesStepSounds;
}
