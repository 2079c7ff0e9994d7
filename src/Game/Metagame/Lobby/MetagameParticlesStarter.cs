using Engine;
using Engine.Rendering;

/// <summary>A group of particle systems that start together.</summary>
public sealed class MetagameParticlesStarter : Component
{
    [Authored] public List<Particles> particles = [];

    public void PlayParticles()
    {
        foreach (var system in particles) system.Play();
    }

    protected override void OnEnabled() => PlayParticles();
}
