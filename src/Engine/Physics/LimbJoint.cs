using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>A ball joint that swings and twists only so far, as limbs and the links of a chain do.</summary>
public sealed class LimbJoint : Joint
{
    /// <summary>The direction that the limb points to, in the object's own space.</summary>
    [Authored] public Vector3 Axis { get; set; } = Vector3.UnitY;

    /// <summary>Degrees to every side of where the limb points when the joint is made; 180 for any.</summary>
    [Authored] public float Swing { get; set; } = 180;

    /// <summary>Degrees both ways around the axis; 180 for any.</summary>
    [Authored] public float Twist { get; set; } = 180;

    private protected override void Tie(Vector3 ownPlace, Vector3 otherPlace)
    {
        var ball = Make<BallSocket>();
        ball.Initialize(ownPlace);
        if (ownPlace != otherPlace) ball.Anchor2 = otherPlace;
        JVector axis = Transform.DirectionToWorld(Axis);
        if (Swing < 180) Make<ConeLimit>().Initialize(axis, AngularLimit.FromDegree(0, Swing));
        if (Twist < 180) Make<TwistAngle>().Initialize(axis, axis, AngularLimit.FromDegree(-Twist, Twist));
    }
}
