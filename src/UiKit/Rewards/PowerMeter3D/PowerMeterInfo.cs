using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The parts of one variant of the 3D meter.</summary>
public class PowerMeterInfo : Component
{
    [Authored] public Animator animator = null!;

    /// <summary>One for each strike.</summary>
    [Authored] public List<PowerMeterSlotSettings> slotSettings = [];

    /// <summary>One for each strike.</summary>
    [Authored] public List<ParticlesSettings> rewardParticles = [];
}

/// <summary>A variant of the 3D meter, and the object that holds it.</summary>
[Authored]
public sealed class PowerMeterSetup
{
    public PowerMeterType type;
    public PowerMeterInfo powerMeterInfo = null!;
    public SceneObject root = null!;
}

/// <summary>The view of one reward on the 3D meter.</summary>
[Authored]
public sealed class PowerMeterSlotSettings
{
    public SpriteRenderer spriteRenderer = null!;
    public Label text = null!;
    public SceneObject textFrame = null!;

    /// <summary>Scaled so that icons of any resolution have one size.</summary>
    public Transform imageTransform = null!;
}

/// <summary>An effect, and the unscaled seconds from a strike's start until it plays.</summary>
[Authored]
public sealed class ParticlesSettings
{
    public Particles effect = null!;
    public float particleDelay;
}
