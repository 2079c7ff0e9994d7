using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>Plays the particles on its object or below.</summary>
public sealed class ConstructionWorldThingParticleFX : ConstructionWorldThing
{
    protected override void OnMakeAction() => GetComponentInChildren<Particles>()?.Play(withChildren: true);
}
