using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine.Physics;

/// <summary>
/// Ties the body on its object, or the next one above, to another one. Joints never break by force: whoever wants one to
/// break calls <see cref="Cut"/>.
/// </summary>
public abstract class Joint : Component
{
    readonly List<Constraint> constraints = [];
    Vector3 otherAnchor;

    /// <summary>The other body; none ties to the world. Set it before the joint is switched on.</summary>
    [Authored] public Body? ConnectedBody { get; set; }

    /// <summary>
    /// The tied point in the object's own space. The other body is tied where that is when the joint is first switched on.
    /// </summary>
    [Authored] public Vector3 Anchor { get; set; }

    /// <summary>Lets bodies that are tied together bump into each other.</summary>
    [Authored] public bool BodiesCollide { get; set; }

    /// <summary>Ends the joint at once, also between two physics steps of the same frame.</summary>
    public void Cut() => DestroyQueue.End(this);

    /// <summary>Whether it is these two that it holds together.</summary>
    public bool Ties(Body one, Body other) =>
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
            var place = Transform.ToWorld(Anchor);
            otherAnchor = ConnectedBody?.Transform.ToLocal(place) ?? place;
        }
        Owner.JointList.Add(this);
        ConnectedBody?.JointList.Add(this);
        Tie();
    }

    protected internal override void OnDisabled()
    {
        Untie();
        Owner?.JointList.Remove(this);
        ConnectedBody?.JointList.Remove(this);
    }

    internal Body? Owner { get; private set; }

    internal void Tie()
    {
        if (constraints.Count > 0 || Owner is not { IsActive: true } || ConnectedBody is { IsActive: false }) return;
        Tie(Transform.ToWorld(Anchor), ConnectedBody?.Transform.ToWorld(otherAnchor) ?? otherAnchor);
    }

    internal void Untie()
    {
        foreach (var constraint in constraints) Simulation.Current.Solver.Remove(constraint);
        constraints.Clear();
    }

    private protected abstract void Tie(Vector3 ownPlace, Vector3 otherPlace);

    private protected T Make<T>() where T : Constraint, new()
    {
        var solver = Simulation.Current.Solver;
        RigidBody own = Owner!.Rigid, other = ConnectedBody?.Rigid ?? solver.NullBody;
        var constraint = solver.CreateConstraint<T>(own, other);
        constraints.Add(constraint);
        return constraint;
    }
}
