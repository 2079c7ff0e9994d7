using System.Collections;
using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>The fog over a locked location, which lifts when that opens. It sits beside a <see cref="LocationController"/>.</summary>
public class BuilderCloudsOfWarVfx : BuilderComponent
{
    /// <summary>The particles of each system whose lives are shortened; any others live out their own time.</summary>
    const int MaxParticles = 30;

    /// <summary>The parent of the fog's particle systems.</summary>
    [Authored] public SceneObject? vfx;

    /// <summary>Seconds that the fog takes to lift.</summary>
    [Authored] public float stopTime;

    string locationId = "";

    protected override void OnCreated()
    {
        var location = GetComponent<LocationController>()
            ?? throw new InvalidOperationException($"The fog of \"{SceneObject.Path}\" needs a location on the same object.");
        locationId = location.LocationId;
        Events.LocationVisualUnlockStarted += BuilderEvents_OnLocationVisualUnlockStarted;
    }

    protected override void OnEnabled()
    {
        if (vfx != null) vfx.SetActive(!Service.UnlockService.IsLocationUnlocked(locationId));
    }

    protected override void OnDestroyed() => Events.LocationVisualUnlockStarted -= BuilderEvents_OnLocationVisualUnlockStarted;

    protected virtual void BuilderEvents_OnLocationVisualUnlockStarted(string unlockedLocationId)
    {
        if (unlockedLocationId != locationId) return;
        Events.LocationVisualUnlockStarted -= BuilderEvents_OnLocationVisualUnlockStarted;
        if (vfx != null) StartRoutine(Lift(vfx));
    }

    IEnumerator Lift(SceneObject fog)
    {
        var systems = fog.GetComponentsInChildren<Particles>();
        foreach (var system in systems) system.Stop(withChildren: false);
        for (float elapsed = 0; elapsed < stopTime; elapsed += Time.Delta)
        {
            foreach (var system in systems) ShortenLives(system.Alive, elapsed / stopTime);
            yield return null;
        }
        Destroy(fog);
    }

    void ShortenLives(Span<Particle> living, float progress)
    {
        foreach (ref var particle in living[..Math.Min(living.Length, MaxParticles)])
        {
            float remaining = particle.Remaining;
            particle.Age = particle.Lifetime - float.Lerp(remaining, remaining / particle.Lifetime * stopTime, progress);
        }
    }
}
