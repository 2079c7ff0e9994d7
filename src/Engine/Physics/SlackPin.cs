namespace Engine.Physics;

/// <summary>
/// A hinge with play between two bodies in the plane z = 0: free to rotate, free to move up to the slack distance, then pulled
/// back by a one-sided spring and damper. The defaults make a firm hinge.
/// </summary>
public sealed class SlackPin : Joint
{
    [Authored] public float Slack { get; set; }

    /// <summary>The stiffness, in newtons per unit of distance beyond the slack.</summary>
    [Authored] public float Spring { get; set; } = 1e5f;

    /// <summary>The damping, in newtons per unit per second of separation. Without it a stiff spring never settles.</summary>
    [Authored] public float Damper { get; set; } = 1700;

    private protected override void Connect(Vector3 ownPoint, Vector3 otherPoint) =>
        AddConstraint<SlackPinConstraint>().Initialize(ownPoint, otherPoint, Slack, Spring, Damper);
}
