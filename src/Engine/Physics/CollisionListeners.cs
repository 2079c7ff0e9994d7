namespace Engine.Physics;

/// <summary>
/// Trigger callbacks for components on the object of a collider or of its body, called after each physics step. Both sides are
/// notified if at least one of them has a body.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider own, Collider other);

    void OnTriggerExit(Collider own, Collider other) { }
}

/// <summary>
/// Collision callback for components on the object of a collider or of its body, called after the physics step in which a contact
/// began.
/// </summary>
public interface IContactListener
{
    void OnContact(Contact contact);
}

public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point);
