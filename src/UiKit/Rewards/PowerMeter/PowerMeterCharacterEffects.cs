using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The effects around the striking character.</summary>
public class PowerMeterCharacterEffects : Component
{
    [Authored] public Particles charging = null!, godRays = null!;
    [Authored] public Transform hitEffectRoot = null!;

    /// <summary>One for each strike.</summary>
    [Authored] public List<PowerMeterCharacterEffectState> states = [];

    public virtual void StopAll() => PowerMeterEffects.StopAndRewind(charging, godRays);
}

/// <summary>The effect of one strike's hit.</summary>
[Authored]
public sealed class PowerMeterCharacterEffectState
{
    public SceneObject? hitEffectPrefab;
}
