namespace Engine.Physics;

/// <summary>
/// A force that stays on a body until its owner moves or removes it, or the body is destroyed. It acts in every substep of the
/// solver, so a load does the same at any frame rate.
/// </summary>
public sealed class PersistentForce
{
    Vector3 force, place;
    Func<Vector3, Vector3>? forceAt;

    public Body? Body { get; private set; }

    /// <summary>Presses on a body at a place in the world.</summary>
    public void Press(Body body, Vector3 force, Vector3 at)
    {
        this.force = force;
        place = at;
        forceAt = null;
        PutOn(body);
    }

    /// <summary>Pulls at a body's centre of mass with a force that depends on where that is.</summary>
    public void Press(Body body, Func<Vector3, Vector3> forceAt)
    {
        this.forceAt = forceAt;
        PutOn(body);
    }

    public void Remove()
    {
        if (Body is null) return;
        Body = null;
        Simulation.Current.PersistentForces.Remove(this);
    }

    internal void Act(float seconds)
    {
        if (Body is not { IsActive: true, Kinematic: false } body) return;
        var rigid = body.Solid.Rigid;
        if (forceAt == null) rigid.ApplyImpulse(force * seconds, place);
        else rigid.ApplyImpulse(forceAt(rigid.Position) * seconds);
    }

    void PutOn(Body body)
    {
        if (Body is null) Simulation.Current.PersistentForces.Add(this);
        Body = body;
    }
}
