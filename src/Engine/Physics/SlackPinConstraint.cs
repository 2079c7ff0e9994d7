using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;
using Jitter2.Unmanaged;

namespace Engine.Physics;

/// <summary>The solver constraint that implements a <see cref="SlackPin"/>.</summary>
sealed unsafe class SlackPinConstraint : Constraint<SlackPinConstraint.Memory>
{
    /// <summary>Lives in the solver's own memory; the first four fields are the solver's.</summary>
    public struct Memory
    {
        public uint DispatchId;
        public ulong ConstraintId;
        public JHandle<RigidBodyData> Body1;
        public JHandle<RigidBodyData> Body2;

        public JVector LocalPin1, LocalPin2;
        public float Slack, Spring, Damper;

        public JVector Arm1, Arm2, Direction;
        public float Pull, PullMass, Softness, Correction;
    }

    static readonly uint SolverId = RegisterFullConstraint(&Prepare, &Iterate);

    protected override void Create()
    {
        base.Create();
        DispatchId = SolverId;
    }

    public void Initialize(JVector pin1, JVector pin2, float slack, float spring, float damper)
    {
        Data.LocalPin1 = JVector.ConjugatedTransform(pin1 - Body1.Position, Body1.Orientation);
        Data.LocalPin2 = JVector.ConjugatedTransform(pin2 - Body2.Position, Body2.Orientation);
        Data.Slack = slack;
        Data.Spring = spring;
        Data.Damper = damper;
    }

    static void Prepare(ref ConstraintData raw, in TimeStep time)
    {
        ref var pin = ref Unsafe.As<ConstraintData, Memory>(ref raw);
        ref var body1 = ref pin.Body1.Data;
        ref var body2 = ref pin.Body2.Data;

        pin.Arm1 = JVector.Transform(pin.LocalPin1, body1.Orientation);
        pin.Arm2 = JVector.Transform(pin.LocalPin2, body2.Orientation);
        var gap = body2.Position + pin.Arm2 - body1.Position - pin.Arm1;
        gap.Z = 0;
        float distance = gap.Length();
        if (distance <= pin.Slack)
        {
            pin.Pull = 0;
            pin.PullMass = 0;
            return;
        }

        // The spring is solved implicitly: light rods on stiff springs would explode otherwise.
        float step = time.SubstepDt;
        float stiffness = pin.Damper + step * pin.Spring;
        pin.Direction = gap * (1 / distance);
        pin.Softness = 1 / (step * stiffness);
        pin.Correction = (distance - pin.Slack) * pin.Spring / stiffness;
        pin.PullMass = 1 / (InverseMass(body1, pin.Arm1, pin.Direction) + InverseMass(body2, pin.Arm2, pin.Direction) + pin.Softness);

        // Warm starting with the last impulse lets long chains converge in few iterations.
        Apply(ref pin, ref body1, ref body2, pin.Pull);
    }

    static void Iterate(ref ConstraintData raw, in TimeStep time)
    {
        ref var pin = ref Unsafe.As<ConstraintData, Memory>(ref raw);
        if (pin.PullMass == 0) return;
        ref var body1 = ref pin.Body1.Data;
        ref var body2 = ref pin.Body2.Data;

        float parting = JVector.Dot(SpeedAt(body2, pin.Arm2) - SpeedAt(body1, pin.Arm1), pin.Direction);
        float before = pin.Pull;
        pin.Pull = MathF.Max(0, before + pin.PullMass * (parting + pin.Correction - pin.Softness * before));
        Apply(ref pin, ref body1, ref body2, pin.Pull - before);
    }

    static void Apply(ref Memory pin, ref RigidBodyData body1, ref RigidBodyData body2, float pull)
    {
        var impulse = pin.Direction * pull;
        body1.Velocity += JVector.Multiply(impulse, body1.InverseMassVector);
        body2.Velocity -= JVector.Multiply(impulse, body2.InverseMassVector);
        body1.AngularVelocity.Z += body1.InverseInertiaWorld.M33 * Cross(pin.Arm1, impulse);
        body2.AngularVelocity.Z -= body2.InverseInertiaWorld.M33 * Cross(pin.Arm2, impulse);
    }

    static float InverseMass(in RigidBodyData body, JVector arm, JVector direction)
    {
        float lever = Cross(arm, direction);
        return body.InverseMassVector.X + lever * lever * body.InverseInertiaWorld.M33;
    }

    static JVector SpeedAt(in RigidBodyData body, JVector arm)
    {
        float spin = body.AngularVelocity.Z;
        return new JVector(body.Velocity.X - spin * arm.Y, body.Velocity.Y + spin * arm.X, 0);
    }

    static float Cross(JVector a, JVector b) => a.X * b.Y - a.Y * b.X;
}
