using Jitter2.Dynamics;

namespace Engine.Physics;

/// <summary>A queue of the contacts that begin during a step; listeners are notified after the step.</summary>
sealed class Contacts
{
    readonly List<Contact> begun = [];

    /// <summary>Called by the solver, once for each of the two bodies.</summary>
    public void Begin(SolverBody own, Arbiter arbiter)
    {
        ref var data = ref arbiter.Handle.Data;
        bool isFirst = ReferenceEquals(arbiter.Body1, own.Rigid);
        var other = (SolverBody)(isFirst ? arbiter.Body2 : arbiter.Body1).Tag!;
        var (ownShape, otherShape) = isFirst ? (data.Key.Key1, data.Key.Key2) : (data.Key.Key2, data.Key.Key1);
        if (own.Find(ownShape) is not { } collider || other.Find(otherShape) is not { } met
            || !PhysicsCallbacks.Any<IContactListener>(collider))
            return;
        begun.Add(new(collider, met, arbiter.Body1.Position + data.Contact0.RelativePosition1));
    }

    public void Dispatch()
    {
        for (int i = 0; i < begun.Count; i++)
            PhysicsCallbacks.Dispatch(begun[i].Own, begun[i], static (IContactListener to, Contact contact) => to.OnContact(contact));
        begun.Clear();
    }
}
