using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>A ball joint with swing and twist limits, for ragdoll limbs and chain links.</summary>
public sealed class LimbJoint : Joint
{
    /// <summary>The limb's direction in local space.</summary>
    [Authored] public Vector3 Axis { get; set; } = Vector3.UnitY;

    /// <summary>The cone limit in degrees from the limb's initial direction; 180 for no limit.</summary>
    [Authored] public float Swing { get; set; } = 180;

    /// <summary>The twist limit in degrees each way around the axis; 180 for no limit.</summary>
    [Authored] public float Twist { get; set; } = 180;

    private protected override void Connect(Vector3 ownPoint, Vector3 otherPoint)
    {
        var ball = AddConstraint<BallSocket>();
        ball.Initialize(ownPoint);
        if (ownPoint != otherPoint) ball.Anchor2 = otherPoint;
        JVector axis = Transform.DirectionToWorld(Axis);
        if (Swing < 180) AddConstraint<ConeLimit>().Initialize(axis, AngularLimit.FromDegree(0, Swing));
        if (Twist < 180) AddConstraint<TwistAngle>().Initialize(axis, axis, AngularLimit.FromDegree(-Twist, Twist));
    }
}
