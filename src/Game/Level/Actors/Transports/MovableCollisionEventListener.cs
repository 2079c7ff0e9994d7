using Engine;
using Engine.Physics;

namespace Gameplay.Movable;

/// <summary>On the body of something that moves: tells it what the body falls into.</summary>
public sealed class MovableCollisionEventListener : Component, ITriggerListener
{
    public MovableObject? Controller { get; set; }

    public void OnTriggerEnter(Collider own, Collider other) =>
        Controller?.OnChildTriggerEnter(other, other.ClosestPoint(Transform.Position));
}
