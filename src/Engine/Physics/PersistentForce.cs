namespace Engine.Physics;

/// <summary>
/// A continuous force on a body, until it is moved or removed or the body is destroyed. It is applied in every solver substep, so
/// its effect is independent of the frame rate.
/// </summary>
public sealed class PersistentForce
{
    Vector3 force, point;
    Func<Vector3, Vector3>? forceAt;

    public Body? Body { get; private set; }

    /// <summary>Applies a constant force to a body at a point in world space.</summary>
    public void Apply(Body body, Vector3 force, Vector3 at)
    {
        this.force = force;
        point = at;
        forceAt = null;
        AttachTo(body);
    }

    /// <summary>Applies a force at a body's centre of mass, as a function of that centre's world position.</summary>
    public void Apply(Body body, Func<Vector3, Vector3> forceAt)
    {
        this.forceAt = forceAt;
        AttachTo(body);
    }

    public void Remove()
    {
        if (Body is null) return;
        Body = null;
        Simulation.Current.PersistentForces.Remove(this);
    }

    internal void Step(float seconds)
    {
        if (Body is not { IsActive: true, Kinematic: false } body) return;
        var rigid = body.SolverBody.Rigid;
        if (forceAt == null) rigid.ApplyImpulse(force * seconds, point);
        else rigid.ApplyImpulse(forceAt(rigid.Position) * seconds);
    }

    void AttachTo(Body body)
    {
        if (Body is null) Simulation.Current.PersistentForces.Add(this);
        Body = body;
    }
}
