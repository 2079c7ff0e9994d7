using Engine;
using Engine.Physics;

namespace Gameplay.Movable;

/// <summary>Forwarder of a falling body's trigger contacts to its <see cref="MovableObject"/>.</summary>
public sealed class MovableCollisionEventListener : Component, ITriggerListener
{
    public MovableObject? Controller { get; set; }

    public void OnTriggerEnter(Collider own, Collider other) =>
        Controller?.OnChildTriggerEnter(other, other.ClosestPoint(Transform.Position));
}
