using Engine;

namespace Gameplay.Character;

/// <summary>How a hero moves and minds.</summary>
[Authored]
public sealed class CharacterConfig
{
    /// <summary>How fast he leans, in degrees a second.</summary>
    public float AngleSpeed = 18;

    /// <summary>Pushes every part of him down as he begins to fall.</summary>
    public float FallImpulse = 2;

    public float FootsSpeedMultiplier = 1;

    /// <summary>Seconds between two footsteps that are heard.</summary>
    public float StepSoundPeriod = .5f;

    /// <summary>Shown where he appears, and a part of his own that shows how dizzy he is.</summary>
    public SceneObject? SpawnVfx, StarsVfx;

    /// <summary>Strain of the road at which he is afraid, and at which he has no hope any more.</summary>
    public float FearTension = .6f, PreFallTension = .8f;
}
