using Engine;

namespace Gameplay.Character;

/// <summary>The tuning of a character.</summary>
[Authored]
public sealed class CharacterConfig
{
    /// <summary>The lean's speed, in degrees per second.</summary>
    public float AngleSpeed = 18;

    /// <summary>The downward force on each bone when the ragdoll starts.</summary>
    public float FallImpulse = 2;

    public float FootsSpeedMultiplier = 1;

    /// <summary>Seconds between footsteps.</summary>
    public float StepSoundPeriod = .5f;

    /// <summary>The template of the spawn effect, and the inactive stars effect inside the character. Either may be null.</summary>
    public SceneObject? SpawnVfx, StarsVfx;

    /// <summary>The road's tensions from which he shows fear, and alarm.</summary>
    public float FearTension = .6f, PreFallTension = .8f;
}
