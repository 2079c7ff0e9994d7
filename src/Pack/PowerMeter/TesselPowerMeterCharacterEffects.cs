using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The effects around the striking character, with three more for the harder strikes.</summary>
public sealed class TesselPowerMeterCharacterEffects : PowerMeterCharacterEffects
{
    [Authored] public Particles auraMonster = null!, hammerTrail = null!, fallSmoke = null!;

    public Particles AuraMonster => auraMonster;
    public Particles HammerTrail => hammerTrail;
    public Particles FallSmoke => fallSmoke;

    public override void StopAll()
    {
        base.StopAll();
        PowerMeterEffects.StopAndRewind(auraMonster, hammerTrail, fallSmoke);
    }
}
