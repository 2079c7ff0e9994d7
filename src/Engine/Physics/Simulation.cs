using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

/// <summary>The world's bodies and colliders in the solver. It joins the frame with the first of them.</summary>
sealed class Simulation : IBroadPhaseFilter, IDisposable
{
    // Stiff bridges are calm from four small steps on, and long chains carry their load through in ten rounds.
    const int SubSteps = 4, SolverRounds = 10, RelaxingRounds = 4;

    static readonly PerWorld<Simulation> current = new(() => new());

    static readonly Comparison<SolverBody> parentsFirst = (a, b) =>
    {
        int depth = a.Depth.CompareTo(b.Depth);
        return depth != 0 ? depth : a.Transform.InstanceId.CompareTo(b.Transform.InstanceId);
    };

    readonly List<SolverBody> bodies = [], loose = [], slowed = [];
    bool isSorted = true;

    Simulation()
    {
        Solver = new()
        {
            SubstepCount = SubSteps,
            SolverIterations = (SolverRounds, RelaxingRounds),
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

    public SolverBody AddLoose(Transform transform)
    {
        var solid = new SolverBody(this, transform);
        loose.Add(solid);
        return solid;
    }

    public void Remove(SolverBody solid)
    {
        (solid.Body is null ? loose : bodies).Remove(solid);
        slowed.Remove(solid);
    }

    /// <summary>Keeps a body from turning faster than it may.</summary>
    public void LimitSpin(SolverBody solid, bool limit)
    {
        slowed.Remove(solid);
        if (limit) slowed.Add(solid);
    }

    /// <summary>Takes over all that has changed since the last step.</summary>
    public void Follow()
    {
        for (int i = 0; i < bodies.Count; i++) bodies[i].Follow();
        for (int i = 0; i < loose.Count; i++) loose[i].Follow();
    }

    public void Dispose() => Solver.Dispose();

    void Step()
    {
        Follow();
        for (int i = PersistentForces.Count - 1; i >= 0; i--) if (PersistentForces[i].Body!.IsDestroyed) PersistentForces[i].Remove();
        Solver.Step(Time.PhysicsStep, multiThread: false);
        if (!isSorted) bodies.Sort(parentsFirst);
        isSorted = true;
        for (int i = 0; i < bodies.Count; i++) bodies[i].Lead();
        Contacts.Tell();
        Triggers.Update();
    }

    void BeforeSubStep(TimeStep time)
    {
        foreach (var load in PersistentForces) load.Act(time.SubstepDt);
        foreach (var solid in slowed)
        {
            Vector3 spin = solid.Rigid.AngularVelocity;
            float most = solid.Body!.MaxAngularSpeed;
            if (spin.LengthSquared() > most * most) solid.Rigid.AngularVelocity = Vector3.Normalize(spin) * most;
        }
    }

    static bool AreTied(Body? one, Body? other)
    {
        if (one is null || other is null) return false;
        foreach (var joint in one.JointList)
            if (!joint.BodiesCollide && joint.Ties(one, other)) return true;
        return false;
    }

    bool IBroadPhaseFilter.Filter(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        var a = ColliderOf(one);
        var b = ColliderOf(other);
        return !a.IsTrigger && !b.IsTrigger && Layers.Collide(a.SceneObject.Layer, b.SceneObject.Layer) && !a.Ignores(b)
            && !AreTied(a.Body, b.Body);
    }
}
