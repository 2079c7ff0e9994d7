using Jitter2.Dynamics;

namespace Engine.Physics;

/// <summary>
/// A rigid body, composed of the colliders on its object and its descendants. While <see cref="Kinematic"/> it follows its
/// transform; otherwise the simulation moves the transform.
/// </summary>
public sealed class Body : Component
{
    SolverBody? solverBody;

    /// <summary>Whether the body follows its transform instead of being simulated.</summary>
    [Authored] public bool Kinematic { get; set => ApplySettings(field = value); }

    [Authored] public float Mass { get; set => ApplySettings(field = value); } = 1;

    [Authored] public bool HasGravity { get; set => ApplySettings(field = value); } = true;

    /// <summary>Constrains movement and rotation to the plane z = 0.</summary>
    [Authored] public bool IsFlat { get; set => ApplySettings(field = value); }

    /// <summary>
    /// Replaces <see cref="IsFlat"/> for a body with a sphere collider, where friction across the plane has zero effective mass
    /// and the solver occasionally divides by zero. The body may rotate freely within a step and is projected back onto the plane
    /// after it.
    /// </summary>
    [Authored] public bool IsFlatBall { get; set => ApplySettings(field = value); }

    /// <summary>Linear damping, as an exponential decay rate per second: 1 leaves 37% of the velocity after a second.</summary>
    [Authored] public float Drag { get; set => ApplySettings(field = value); }

    [Authored] public float AngularDrag { get; set => ApplySettings(field = value); } = .05f;

    /// <summary>The limit of the angular speed, in radians per second.</summary>
    [Authored] public float MaxAngularSpeed { get; set => ApplySettings(field = value); } = float.PositiveInfinity;

    [Authored] public float Friction { get; set => ApplySettings(field = value); } = .4f;

    [Authored] public float Bounce { get; set => ApplySettings(field = value); }

    /// <summary>Keeps the body from sleeping, however slowly it moves. For bodies in a delicate balance.</summary>
    [Authored] public bool StaysAwake { get; set => ApplySettings(field = value); }

    public Vector3 Velocity
    {
        get => IsActive ? Rigid.Velocity : default;
        set { if (IsSimulated) Rigid.Velocity = value; }
    }

    /// <summary>The angular velocity, in radians per second.</summary>
    public Vector3 AngularVelocity
    {
        get => IsActive ? Rigid.AngularVelocity : default;
        set { if (IsSimulated) Rigid.AngularVelocity = value; }
    }

    /// <summary>The centre of mass in world space.</summary>
    public Vector3 Center => IsActive ? Rigid.Position : Transform.Position;

    /// <summary>The joints attached to this body: its own, and those of other bodies that are connected to it.</summary>
    public IReadOnlyList<Joint> Joints => JointList;

    internal List<Joint> JointList { get; } = [];

    internal SolverBody SolverBody => solverBody ??= new SolverBody(Simulation.Current, this);

    internal RigidBody Rigid
    {
        get
        {
            SolverBody.ReadTransform();
            return SolverBody.Rigid;
        }
    }

    bool IsSimulated => IsActive && !Kinematic;

    /// <summary>Applies a force for the duration of the next physics step.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Time.PhysicsStep);

    /// <summary>Applies an impulse (mass times velocity) immediately.</summary>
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
        _ = SolverBody;
        foreach (var collider in GetComponentsInChildren<Collider>()) collider.AttachToBody();
        for (int i = 0; i < JointList.Count; i++) JointList[i].Connect();
    }

    protected internal override void OnDisabled()
    {
        for (int i = 0; i < JointList.Count; i++) JointList[i].Disconnect();
        solverBody?.Destroy();
        solverBody = null;
        foreach (var collider in GetComponentsInChildren<Collider>()) collider.AttachToBody();
    }

    void ApplySettings<T>(T _) => solverBody?.ApplySettings();
}
