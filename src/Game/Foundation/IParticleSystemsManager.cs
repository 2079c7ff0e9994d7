using Engine;
using Engine.Rendering;

/// <summary>The contract of a service that owns particle effects. The game registers none: its effects belong to their scenes.</summary>
public interface IParticleSystemsManager
{
    /// <summary>Creates the named effect at a world position, under a parent if one is given.</summary>
    Particles Spawn(string effectName, Vector3 position, Transform? parent);

    void Play(Particles system);
    void Pause(Particles system);
    void Stop(Particles system);
    void StopAllSystems();
}
