using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>
/// A rigid body of the solver, with its colliders and the transform that it is synchronized with. A collider without a
/// <see cref="Physics.Body"/> has a static one of its own.
/// </summary>
sealed class SolverBody
{
    readonly Simulation simulation;
    readonly Transform transform;
    readonly List<Collider> colliders = [];
    Vector3 center, scale;
    int version;
    bool areShapesDirty = true;

    public SolverBody(Simulation simulation, Body body) : this(simulation, body.Transform)
    {
        Body = body;
        Depth = DepthOf(transform);
        simulation.Add(this);
        ApplySettings();
    }

    public SolverBody(Simulation simulation, Transform transform)
    {
        this.simulation = simulation;
        this.transform = transform;
        Rigid = simulation.Solver.CreateRigidBody();
        Rigid.Tag = this;
        Rigid.MotionType = MotionType.Static;
        Rigid.BeginCollide += arbiter => simulation.Contacts.Begin(this, arbiter);
    }

    public Body? Body { get; }

    public RigidBody Rigid { get; }

    public Transform Transform => transform;

    /// <summary>The depth in the hierarchy, for sorting parents first; 0 for static colliders.</summary>
    public int Depth { get; }

    public void Add(Collider collider)
    {
        colliders.Add(collider);
        areShapesDirty = true;
    }

    public void Remove(Collider collider)
    {
        colliders.Remove(collider);
        if (collider.Shape is { } shape && shape.RigidBody == Rigid) Rigid.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
        collider.Shape = null;
        areShapesDirty = true;
    }

    public Collider Find(object shape)
    {
        int i = 0;
        while (i < colliders.Count - 1 && !ReferenceEquals(colliders[i].Shape, shape)) i++;
        return colliders[i];
    }

    public Collider? Find(ulong shapeId)
    {
        foreach (var collider in colliders) if (collider.Shape?.ShapeId == shapeId) return collider;
        return null;
    }

    /// <summary>Marks the shapes for rebuilding after a collider has changed.</summary>
    public void MarkShapesDirty() => areShapesDirty = true;

    public void Destroy()
    {
        foreach (var collider in colliders) collider.Detach();
        colliders.Clear();
        simulation.Remove(this);
        simulation.Solver.Remove(Rigid);
    }

    /// <summary>Copies the body's settings to the solver.</summary>
    public void ApplySettings()
    {
        var body = Body!;
        var motion = body.Kinematic ? MotionType.Static : MotionType.Dynamic;
        if (Rigid.MotionType != motion) Rigid.MotionType = motion;
        var axes = body.IsFlatBall ? MotionAxes.PlaneXY | MotionAxes.Angular : body.IsFlat ? MotionAxes.PlaneXY : MotionAxes.All;
        if (Rigid.AllowedMotion != axes) Rigid.AllowedMotion = axes;
        if (!areShapesDirty && Rigid.Mass != body.Mass) SetMass();
        Rigid.AffectedByGravity = body.HasGravity;
        Rigid.Damping = (DampingPerStep(body.Drag), DampingPerStep(body.AngularDrag));
        Rigid.Friction = body.Friction;
        Rigid.Restitution = body.Bounce;
        simulation.LimitSpin(this, body.MaxAngularSpeed < float.PositiveInfinity);
        Rigid.DeactivationTime = body.StaysAwake ? TimeSpan.MaxValue : TimeSpan.FromSeconds(1);

        static float DampingPerStep(float rate) => 1 - MathF.Exp(-rate * Time.PhysicsStep);
    }

    /// <summary>Copies changes of the transform and the colliders to the solver.</summary>
    public void ReadTransform()
    {
        if (!areShapesDirty && version == transform.Version) return;
        if (areShapesDirty || scale != transform.WorldScale) BuildShapes();
        version = transform.Version;
        var rotation = transform.Rotation;
        Rigid.Orientation = rotation;
        Rigid.Position = transform.Position + Vector3.Transform(center, rotation);
    }

    /// <summary>Copies the simulated pose to the transform.</summary>
    public void WriteTransform()
    {
        // A sleeping body still has to keep its world pose when a parent body has moved.
        if (Rigid.MotionType != MotionType.Dynamic || !Rigid.IsActive && version == transform.Version) return;
        Quaternion rotation = Rigid.Orientation;
        if (Body!.IsFlatBall) Rigid.Data.Orientation = rotation = Quaternion.Normalize(new(0, 0, rotation.Z, rotation.W));
        transform.SetPose(Rigid.Position - Vector3.Transform(center, rotation), rotation);
        version = transform.Version;
    }

    static int DepthOf(Transform at) => at.Parent is { } parent ? DepthOf(parent) + 1 : 0;

    void BuildShapes()
    {
        areShapesDirty = false;
        scale = transform.WorldScale;
        Rigid.ClearShapes(MassInertiaUpdateMode.Preserve);
        center = FindCenter();
        foreach (var collider in colliders)
        {
            collider.Shape = collider.MakeShape(transform, center);
            Rigid.AddShape(collider.Shape, MassInertiaUpdateMode.Preserve);
        }
        if (Body is not null) SetMass();
    }

    Vector3 FindCenter()
    {
        var sum = Vector3.Zero;
        float totalMass = 0;
        foreach (var collider in colliders)
        {
            if (collider.IsTrigger) continue;
            collider.MakeShape(transform, default).CalculateMassInertia(out _, out var at, out float mass);
            sum += (Vector3)at * mass;
            totalMass += mass;
        }
        return totalMass > 0 ? sum / totalMass : default;
    }

    void SetMass()
    {
        float mass = MathF.Max(Body!.Mass, 1e-4f);
        if (colliders.Count > 0) Rigid.SetMassInertia(mass);
        else Rigid.SetMassInertia(JSymmetricMatrix.CreateScale(mass * .1f, mass * .1f, mass * .1f), mass);
    }
}
