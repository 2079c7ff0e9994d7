using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>A decor object that plays its first particle system.</summary>
public sealed class ConstructionWorldThingParticleFX : ConstructionWorldThing
{
    protected override void OnMakeAction() => GetComponentInChildren<Particles>()?.Play();
}
