using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine.Physics;

/// <summary>
/// A joint between the body on its object (or the nearest ancestor) and another body. Joints never break by force; call
/// <see cref="Break"/> to break one.
/// </summary>
public abstract class Joint : Component
{
    readonly List<Constraint> constraints = [];
    Vector3 otherAnchor;

    /// <summary>The other body; null anchors the joint to the world. Set it before the joint is enabled.</summary>
    [Authored] public Body? ConnectedBody { get; set; }

    /// <summary>
    /// The anchor in local space. The other body's anchor is taken from its world position when the joint is first enabled.
    /// </summary>
    [Authored] public Vector3 Anchor { get; set; }

    /// <summary>Whether the two connected bodies collide with each other.</summary>
    [Authored] public bool BodiesCollide { get; set; }

    /// <summary>Destroys the joint immediately, even between two physics steps of the same frame.</summary>
    public void Break() => DestroyQueue.DestroyNow(this);

    /// <summary>Whether the joint connects these two bodies, in either order.</summary>
    public bool Connects(Body one, Body other) =>
        ReferenceEquals(Owner, one) && ReferenceEquals(ConnectedBody, other)
        || ReferenceEquals(Owner, other) && ReferenceEquals(ConnectedBody, one);

    protected internal override void OnEnabled()
    {
        if (Owner is null)
        {
            if ((Owner = GetComponentInParent<Body>()) is null)
            {
                Log.Error($"\"{SceneObject.Path}\" has a joint, but no body on it or above.", this);
                return;
            }
            var position = Transform.ToWorld(Anchor);
            otherAnchor = ConnectedBody?.Transform.ToLocal(position) ?? position;
        }
        Owner.JointList.Add(this);
        ConnectedBody?.JointList.Add(this);
        Connect();
    }

    protected internal override void OnDisabled()
    {
        Disconnect();
        Owner?.JointList.Remove(this);
        ConnectedBody?.JointList.Remove(this);
    }

    internal Body? Owner { get; private set; }

    internal void Connect()
    {
        if (constraints.Count > 0 || Owner is not { IsActive: true } || ConnectedBody is { IsActive: false }) return;
        Connect(Transform.ToWorld(Anchor), ConnectedBody?.Transform.ToWorld(otherAnchor) ?? otherAnchor);
    }

    internal void Disconnect()
    {
        foreach (var constraint in constraints) Simulation.Current.Solver.Remove(constraint);
        constraints.Clear();
    }

    private protected abstract void Connect(Vector3 ownPoint, Vector3 otherPoint);

    private protected T AddConstraint<T>() where T : Constraint, new()
    {
        var solver = Simulation.Current.Solver;
        RigidBody own = Owner!.Rigid, other = ConnectedBody?.Rigid ?? solver.NullBody;
        var constraint = solver.CreateConstraint<T>(own, other);
        constraints.Add(constraint);
        return constraint;
    }
}
