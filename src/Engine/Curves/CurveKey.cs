namespace Engine;

/// <summary>Which tangent handles of a key have their own weight; the others have a weight of one third.</summary>
[Flags]
public enum KeyWeights { None = 0, In = 1, Out = 2, Both = 3 }

/// <summary>
/// A keyframe with incoming and outgoing tangents. An infinite tangent makes a step: the value holds until the next key.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0)
{
    public const float NormalWeight = 1 / 3f;

    /// <summary>
    /// The handle's length as a fraction of the distance to the neighbouring key; used if <see cref="Weights"/> includes it.
    /// </summary>
    public float InWeight { get; init; } = NormalWeight;

    public float OutWeight { get; init; } = NormalWeight;

    public KeyWeights Weights { get; init; }
}
