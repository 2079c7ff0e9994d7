using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

/// <summary>The physics simulation of a world. It is created, and joins the frame, with the first body or collider.</summary>
sealed class Simulation : IBroadPhaseFilter, IDisposable
{
    // Stiff bridges stop jittering at four substeps, and long chains propagate their load in ten iterations.
    const int SubSteps = 4, SolverIterationCount = 10, RelaxIterationCount = 4;

    static readonly PerWorld<Simulation> current = new(() => new());

    static readonly Comparison<SolverBody> parentsFirst = (a, b) =>
    {
        int depth = a.Depth.CompareTo(b.Depth);
        return depth != 0 ? depth : a.Transform.InstanceId.CompareTo(b.Transform.InstanceId);
    };

    readonly List<SolverBody> bodies = [], staticBodies = [], spinLimited = [];
    bool isSorted = true;

    Simulation()
    {
        Solver = new()
        {
            SubstepCount = SubSteps,
            SolverIterations = (SolverIterationCount, RelaxIterationCount),
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = this,
        };
        Solver.PreSubStep += BeforeSubStep;
        Engine.World.Current.At(FramePhase.PhysicsStep, Step);
    }

    public static Simulation Current => current.Value;

    public Jitter2.World Solver { get; }

    public List<PersistentForce> PersistentForces { get; } = [];

    public Contacts Contacts { get; } = new();

    public Triggers Triggers { get; } = new();

    public static Collider ColliderOf(IDynamicTreeProxy shape) => ((SolverBody)((RigidBodyShape)shape).RigidBody!.Tag!).Find(shape);

    public void Add(SolverBody body)
    {
        isSorted = bodies.Count == 0 || isSorted && parentsFirst(bodies[^1], body) < 0;
        bodies.Add(body);
    }

    public SolverBody AddStatic(Transform transform)
    {
        var solverBody = new SolverBody(this, transform);
        staticBodies.Add(solverBody);
        return solverBody;
    }

    public void Remove(SolverBody solverBody)
    {
        (solverBody.Body is null ? staticBodies : bodies).Remove(solverBody);
        spinLimited.Remove(solverBody);
    }

    /// <summary>Enables or disables the clamping of a body's angular speed.</summary>
    public void LimitSpin(SolverBody solverBody, bool limit)
    {
        spinLimited.Remove(solverBody);
        if (limit) spinLimited.Add(solverBody);
    }

    /// <summary>Synchronizes the solver with all transforms and colliders that changed since the last step.</summary>
    public void SyncTransforms()
    {
        for (int i = 0; i < bodies.Count; i++) bodies[i].ReadTransform();
        for (int i = 0; i < staticBodies.Count; i++) staticBodies[i].ReadTransform();
    }

    public void Dispose() => Solver.Dispose();

    void Step()
    {
        SyncTransforms();
        for (int i = PersistentForces.Count - 1; i >= 0; i--) if (PersistentForces[i].Body!.IsDestroyed) PersistentForces[i].Remove();
        Solver.Step(Time.PhysicsStep, multiThread: false);
        if (!isSorted) bodies.Sort(parentsFirst);
        isSorted = true;
        for (int i = 0; i < bodies.Count; i++) bodies[i].WriteTransform();
        Contacts.Dispatch();
        Triggers.Update();
    }

    void BeforeSubStep(TimeStep time)
    {
        foreach (var force in PersistentForces) force.Step(time.SubstepDt);
        foreach (var solverBody in spinLimited)
        {
            Vector3 spin = solverBody.Rigid.AngularVelocity;
            float maxSpeed = solverBody.Body!.MaxAngularSpeed;
            if (spin.LengthSquared() > maxSpeed * maxSpeed) solverBody.Rigid.AngularVelocity = Vector3.Normalize(spin) * maxSpeed;
        }
    }

    static bool AreJoined(Body? one, Body? other)
    {
        if (one is null || other is null) return false;
        foreach (var joint in one.JointList)
            if (!joint.BodiesCollide && joint.Connects(one, other)) return true;
        return false;
    }

    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        var a = ColliderOf(one);
        var b = ColliderOf(other);
        return !a.IsTrigger && !b.IsTrigger && Layers.Collide(a.SceneObject.Layer, b.SceneObject.Layer) && !a.Ignores(b)
            && !AreJoined(a.Body, b.Body);
    }
}
