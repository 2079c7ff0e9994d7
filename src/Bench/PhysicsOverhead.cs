/*
 * Measures what the engine's physics adds to the cost of Jitter2, by building one scene twice and
 * stepping both in the same loop. BuildOurs creates its objects without being handed a world, so
 * Run must open one first; BuildBare returns its own. A change to sizes, joints or body settings
 * in one builder belongs in the other too, or the ratio compares different scenes.
 */
using Engine;
using Engine.Physics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Bench;

/// <summary>Our world against the bare solver with the same 300 bodies and 40 joints, a step of each in turn.</summary>
sealed class PhysicsOverhead : Benchmark
{
    const int Bodies = 300, Joints = 40, SettleSteps = 120, Steps = 600;

    public override IEnumerable<Figure> Run()
    {
        using var ours = new World();
        BuildOurs();
        using var bare = BuildBare();
        var ratios = new List<double>();
        for (int i = 0; i < SettleSteps + Steps; i++)
        {
            // Turn about, so that neither always finds the caches warm.
            double our = i % 2 == 0 ? TimeOf(Frame) : 0, theirs = TimeOf(Step);
            // Round 0 times our frame, then the bare step; round 1 the bare step, then our frame.
            if (i % 2 != 0) our = TimeOf(Frame);
            if (i >= SettleSteps) ratios.Add(our / theirs);
        }
        ratios.Sort();
        // The upper median, index 300 of 600; 1.15 allows us 15% more time than the bare solver.
        yield return new("physics-overhead", ratios[ratios.Count / 2], 1.15, "times");

        void Frame() => ours.Advance(Time.PhysicsStep);
        void Step() => bare.Step(Time.PhysicsStep, multiThread: false);
    }

    /// <summary>
    /// Integer divisions make layers of 6 by 6: body 37 gets (1, 2, 0) * 1.1 = (1.1, 2.2, 0).
    /// </summary>
    static Vector3 PlaceOf(int i) => new Vector3(i % 6, 1 + i / 36, i / 6 % 6) * 1.1f;

    static void BuildOurs()
    {
        var floor = new SceneObject("floor");
        floor.AddComponent<BoxCollider>(box => box.Size = new(60, 1, 60));
        var bodies = new List<Body>();
        for (int i = 0; i < Bodies; i++)
        {
            var thing = new SceneObject("thing");
            thing.Transform.Position = PlaceOf(i);
            thing.AddComponent<BoxCollider>();
            bodies.Add(thing.AddComponent<Body>(body =>
            {
                body.StaysAwake = true;
                body.AngularDrag = 0;
            }));
        }
        // Ties 0 to 1, 2 to 3 and so on up to 78 to 79, which are neighbours along x.
        for (int i = 0; i < Joints; i++)
            bodies[i * 2].AddComponent<LimbJoint>(joint =>
            {
                joint.ConnectedBody = bodies[i * 2 + 1];
                joint.BodiesCollide = true;
            });
    }

    static Jitter2.World BuildBare()
    {
        var world = new Jitter2.World { SubstepCount = 4, SolverIterations = (10, 4), SolveMode = Jitter2.SolveMode.Deterministic };
        var floor = world.CreateRigidBody();
        floor.AddShape(new BoxShape(60, 1, 60));
        floor.MotionType = MotionType.Static;
        var bodies = new List<RigidBody>();
        for (int i = 0; i < Bodies; i++)
        {
            var body = world.CreateRigidBody();
            body.AddShape(new BoxShape(1));
            body.Position = PlaceOf(i);
            body.Damping = (0, 0);
            body.Friction = .4f;
            // The counterpart of StaysAwake: sleeping bodies would take work away from one side
            // only.
            body.DeactivationTime = TimeSpan.MaxValue;
            bodies.Add(body);
        }
        for (int i = 0; i < Joints; i++)
            world.CreateConstraint<BallSocket>(bodies[i * 2], bodies[i * 2 + 1]).Initialize(bodies[i * 2].Position);
        return world;
    }
}
