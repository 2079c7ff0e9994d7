namespace Engine.Physics;

/// <summary>
/// For components beside a collider or its body: told after each physics step what has come into a trigger and what has
/// left it. Both sides are told, if at least one of them has a body.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider own, Collider other);

    void OnTriggerExit(Collider own, Collider other) { }
}

/// <summary>For components beside a collider or its body: told after each physics step what has begun to touch it.</summary>
public interface IContactListener
{
    void OnContact(Contact contact);
}

public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point);
