using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

/// <summary>Overlap tracking for triggers; raises the enter and exit callbacks.</summary>
sealed class Triggers
{
    readonly List<Trigger> triggers = [];
    readonly List<IDynamicTreeProxy> near = [];
    readonly List<Collider> found = [];

    /// <summary>Registers a collider that was enabled or became a trigger.</summary>
    public void Refresh(Collider collider)
    {
        foreach (var known in triggers) if (ReferenceEquals(known.Collider, collider)) return;
        if (collider.IsTrigger) triggers.Add(new(collider));
    }

    /// <summary>Updates the overlaps; called after each physics step.</summary>
    public void Update()
    {
        for (int i = 0; i < triggers.Count; i++)
        {
            var trigger = triggers[i];
            found.Clear();
            bool isOn = trigger.Collider.IsActive && trigger.Collider.IsTrigger;
            if (isOn) FindInside(trigger.Collider);
            if (!isOn) triggers.RemoveAt(i--);
            Compare(trigger);
        }
    }

    void FindInside(Collider trigger)
    {
        var shape = trigger.Shape!;
        near.Clear();
        Simulation.Current.Solver.DynamicTree.Query(near, shape.WorldBoundingBox);
        foreach (var proxy in near)
        {
            var other = Simulation.ColliderOf(proxy);
            // Colliders of the same body, or two static ones.
            if (ReferenceEquals(other, trigger) || ReferenceEquals(trigger.Body, other.Body)) continue;
            // Two triggers find each other; only the older one reports it.
            if (other.IsTrigger && other.InstanceId < trigger.InstanceId) continue;
            if (Layers.Collide(trigger.SceneObject.Layer, other.SceneObject.Layer) && !trigger.Ignores(other)
                && Overlap(shape, other.Shape!))
                found.Add(other);
        }
    }

    void Compare(Trigger trigger)
    {
        var inside = trigger.Inside;
        for (int i = 0; i < inside.Count; i++)
        {
            var other = inside[i];
            if (found.Remove(other)) continue;
            inside.RemoveAt(i--);
            Dispatch(trigger.Collider, other, static (listener, pair) => listener.OnTriggerExit(pair.Own, pair.Other));
        }
        // The remaining colliders have just entered. A listener may modify this list by causing other trigger callbacks.
        int before = inside.Count;
        inside.AddRange(found);
        for (int i = before; i < inside.Count; i++)
            Dispatch(trigger.Collider, inside[i], static (listener, pair) => listener.OnTriggerEnter(pair.Own, pair.Other));
    }

    static void Dispatch(Collider one, Collider other, Action<ITriggerListener, (Collider Own, Collider Other)> tell)
    {
        PhysicsCallbacks.Dispatch(one, (one, other), tell);
        PhysicsCallbacks.Dispatch(other, (other, one), tell);
    }

    static bool Overlap(RigidBodyShape one, RigidBodyShape other)
    {
        var a = one.RigidBody!;
        var b = other.RigidBody!;
        return NarrowPhase.Overlap(one, other, a.Orientation, b.Orientation, a.Position, b.Position);
    }

    sealed class Trigger(Collider collider)
    {
        public readonly Collider Collider = collider;
        public readonly List<Collider> Inside = [];
    }
}
