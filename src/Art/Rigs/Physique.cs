namespace Art;

/// <summary>The eleven rigid parts of every person.</summary>
public enum Part { Hips, Chest, Head, ArmL, HandL, ArmR, HandR, LegL, FootL, LegR, FootR }

/// <summary>The joint positions of a body; all figures share one skeleton.</summary>
public sealed record Physique
{
    public float Hip { get; init; } = .34f;              // height of the pelvis above the ground
    public float HipWidth { get; init; } = .095f;
    public float Neck { get; init; } = .27f;             // from the chest's foot to the head
    public float ShoulderWidth { get; init; } = .185f;
    public float Shoulder { get; init; } = .205f;
    public float Arm { get; init; } = .14f;              // shoulder to elbow
    public float Leg { get; init; } = .14f;              // hip to knee
    public Vector3 HeadRadii { get; init; } = new(.335f, .295f, .31f);
    public float HeadHeight { get; init; } = .265f;      // centre of the head above the neck
    public float EyeHeight { get; init; } = .02f;
    public float EyeSize { get; init; } = .56f;
    public float MouthHeight { get; init; } = -.130f;
    public float MouthSize { get; init; } = .25f;
}
