/*
 * Halts and clears particle systems: the meter's own three through StopAll, and those that
 * PowerMeterCharacterEffects passes to the static StopAndRewind, so that a showing begins without
 * leftovers.
 */
using Engine;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>The meter's own particle systems.</summary>
public sealed class PowerMeterEffects : Component
{
    [Authored] public Particles idleFrame = null!, idleSign = null!, wiresSign = null!;

    public void StopAll() => StopAndRewind(idleFrame, idleSign, wiresSign);

    public static void StopAndRewind(params ReadOnlySpan<Particles> systems)
    {
        foreach (var system in systems)
        {
            system.Stop();
            system.Clear();
        }
    }
}
