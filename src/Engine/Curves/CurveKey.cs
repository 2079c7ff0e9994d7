namespace Engine;

/// <summary>Which handles of a key have a length of their own; the others reach a third of the way.</summary>
[Flags]
public enum KeyWeights { None = 0, In = 1, Out = 2, Both = 3 }

/// <summary>
/// A point that a curve passes through, and the slopes before and after it. An endless slope makes a step: the value
/// stays until the next key.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0)
{
    public const float NormalWeight = 1 / 3f;

    /// <summary>Share of the way to the neighbour that a handle reaches, where <see cref="Weights"/> names it.</summary>
    public float InWeight { get; init; } = NormalWeight;

    public float OutWeight { get; init; } = NormalWeight;

    public KeyWeights Weights { get; init; }
}
