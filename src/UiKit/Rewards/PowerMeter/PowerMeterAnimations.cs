using Engine;
using Engine.Animation;

namespace Modules.UiKit;

/// <summary>The names and tracks of a meter's skeletal animations, and the templates of its effects.</summary>
[Authored]
public sealed class PowerMeterAnimations
{
    public int powerMeterAnimationIndex;
    public string idle = "";
    public int fillAnimationIndex = 1;

    /// <summary>One second of this animation is one strike.</summary>
    public string fillProgress = "";

    /// <summary>The event that starts the fill. It must be the first event of each strike animation.</summary>
    public string fillProgressEvent = "";
    public int slotsAnimationIndex = 2;

    /// <summary>One for each strike.</summary>
    public List<PowerMeterAnimationState> states = [];
    public SceneObject lampLightEffectPrefab = null!, lampExplodeEffectPrefab = null!;

    /// <summary>The world position of a strike's reward; the skeleton's origin if it has no such bone.</summary>
    public Vector3 FindRewardElementWorldPosition(int index, Skeleton skeleton) =>
        (skeleton.Bone(states[index].rewardBone) ?? skeleton.Transform).Position;
}

/// <summary>The animations and effects of one strike.</summary>
[Authored]
public sealed class PowerMeterAnimationState
{
    public string hit = "", slot = "", rewardBone = "";

    /// <summary>Seconds from the start of the swing to the hit.</summary>
    public float delay = 1;
    public PowerMeterLampsAnimationState[] lamps = [];
    public SceneObject rewardReachEffect = null!;
}

/// <summary>Lamps that light together, so many seconds after the fill has begun.</summary>
[Authored]
public sealed class PowerMeterLampsAnimationState
{
    public string[] lightBones = [];
    public float enableDelay;
}
