using Engine;
using Engine.Rendering;

namespace Gameplay.Character;

/// <summary>A dust trail that emits while its transport moves.</summary>
public sealed class MovingDustEffect : Component
{
    List<Particles> particleSystems = [];

    public void SetMovingStatus(bool isMoving)
    {
        foreach (var system in particleSystems) system.IsEmitting = isMoving;
    }

    protected override void OnCreated() => particleSystems = GetComponentsInChildren<Particles>(includeInactive: true);
}
