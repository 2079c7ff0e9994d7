using Engine;
using Engine.Physics;

namespace Gameplay.Character;

/// <summary>Forwarder of one bone's collisions and trigger contacts to its character.</summary>
public sealed class CharCollisionEventListener : Component, IContactListener, ITriggerListener
{
    public CharController? Controller { get; set; }

    public void OnContact(Contact contact) => Controller?.OnChildCollisionEnter(contact);

    public void OnTriggerEnter(Collider own, Collider other) =>
        Controller?.OnChildTriggerEnter(other, other.ClosestPoint(Transform.Position));
}
