using Engine.Rendering;

namespace Gameplay.Construction;

public sealed class ConstructionWorldThingParticleFX : ConstructionWorldThing
{
    protected override void OnMakeAction() => GetComponentInChildren<Particles>()?.Play();
}
