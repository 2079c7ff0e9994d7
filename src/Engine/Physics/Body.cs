using Jitter2.Dynamics;

namespace Engine.Physics;

/// <summary>
/// A rigid body, made of the colliders on its object and below. While it is <see cref="Kinematic"/> it stays wherever its
/// transform is put; else the physics moves its transform.
/// </summary>
public sealed class Body : Component
{
    SolverBody? solid;

    /// <summary>Set it to take a body out of the physics' hands, and back.</summary>
    [Authored] public bool Kinematic { get; set => Settle(field = value); }

    [Authored] public float Mass { get; set => Settle(field = value); } = 1;

    [Authored] public bool HasGravity { get; set => Settle(field = value); } = true;

    /// <summary>Moves and turns in the plane z = 0 only.</summary>
    [Authored] public bool IsFlat { get; set => Settle(field = value); }

    /// <summary>
    /// In place of <see cref="IsFlat"/> for a body with a ball collider. Friction across the plane has nothing to act on there,
    /// and now and then the solver divides by that nothing. So it may tumble within a step, and is set upright again after it.
    /// </summary>
    [Authored] public bool IsFlatBall { get; set => Settle(field = value); }

    /// <summary>Share of its speed that a body loses per second, as a rate: 1 leaves 37% after a second.</summary>
    [Authored] public float Drag { get; set => Settle(field = value); }

    [Authored] public float AngularDrag { get; set => Settle(field = value); } = .05f;

    /// <summary>In radians per second.</summary>
    [Authored] public float MaxAngularSpeed { get; set => Settle(field = value); } = float.PositiveInfinity;

    [Authored] public float Friction { get; set => Settle(field = value); } = .4f;

    [Authored] public float Bounce { get; set => Settle(field = value); }

    /// <summary>Never put to rest, however still it lies. For what hangs in a fine balance.</summary>
    [Authored] public bool StaysAwake { get; set => Settle(field = value); }

    public Vector3 Velocity
    {
        get => IsActive ? Rigid.Velocity : default;
        set { if (IsSimulated) Rigid.Velocity = value; }
    }

    /// <summary>In radians per second.</summary>
    public Vector3 AngularVelocity
    {
        get => IsActive ? Rigid.AngularVelocity : default;
        set { if (IsSimulated) Rigid.AngularVelocity = value; }
    }

    /// <summary>The centre of mass in the world.</summary>
    public Vector3 Center => IsActive ? Rigid.Position : Transform.Position;

    /// <summary>The joints that hold this body, its own and those of others that are tied to it.</summary>
    public IReadOnlyList<Joint> Joints => JointList;

    internal List<Joint> JointList { get; } = [];

    internal SolverBody Solid => solid ??= new SolverBody(Simulation.Current, this);

    internal RigidBody Rigid
    {
        get
        {
            Solid.Follow();
            return Solid.Rigid;
        }
    }

    bool IsSimulated => IsActive && !Kinematic;

    /// <summary>A force that acts once, for the length of the next physics step.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Time.PhysicsStep);

    public void AddForce(Vector3 force, Vector3 at) => AddImpulse(force * Time.PhysicsStep, at);

    /// <summary>Changes the body's impulse, mass times speed, at once.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        if (IsSimulated) Rigid.ApplyImpulse(impulse);
    }

    public void AddImpulse(Vector3 impulse, Vector3 at)
    {
        if (IsSimulated) Rigid.ApplyImpulse(impulse, at);
    }

    protected internal override void OnEnabled()
    {
        _ = Solid;
        foreach (var collider in GetComponentsInChildren<Collider>()) collider.FindHome();
        for (int i = 0; i < JointList.Count; i++) JointList[i].Tie();
    }

    protected internal override void OnDisabled()
    {
        for (int i = 0; i < JointList.Count; i++) JointList[i].Untie();
        solid?.End();
        solid = null;
        foreach (var collider in GetComponentsInChildren<Collider>()) collider.FindHome();
    }

    void Settle<T>(T _) => solid?.Settle();
}
