using Engine;
using Engine.Animation;

namespace Gameplay.Character;

/// <summary>What a transport expects of its rider.</summary>
[Authored]
public sealed class CharacterTransportConfig
{
    /// <summary>The rider's animator controller during the ride; null keeps the skin's.</summary>
    public AnimatorController? OverrideAnimationController;

    /// <summary>Whether the ride waits for the event of the rider's start animation.</summary>
    public bool HasStartAnimation;

    /// <summary>Whether the rider plays his walk animation while moving.</summary>
    public bool HandlesMovementAnimations;

    public bool ProducesStepSounds;
}
