namespace Engine.Physics;

/// <summary>
/// Pins two bodies of the plane z = 0 together with a little play: free to turn, free to shift up to the slack, then held
/// by a spring and damper that only ever pull back. As it is made, it is a firm hinge.
/// </summary>
public sealed class SlackPin : Joint
{
    [Authored] public float Slack { get; set; }

    /// <summary>Newtons for each unit of distance beyond the slack.</summary>
    [Authored] public float Spring { get; set; } = 1e5f;

    /// <summary>Newtons for each unit a second of parting. A stiff spring without it never comes to rest.</summary>
    [Authored] public float Damper { get; set; } = 1700;

    private protected override void Tie(Vector3 ownPlace, Vector3 otherPlace) =>
        Make<SlackPinConstraint>().Initialize(ownPlace, otherPlace, Slack, Spring, Damper);
}
