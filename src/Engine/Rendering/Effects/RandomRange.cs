namespace Engine.Rendering;

/// <summary>A range from which random values are sampled.</summary>
public readonly record struct RandomRange(float Low, float High)
{
    public float At(float t) => Low + (High - Low) * t;

    public static implicit operator RandomRange(float value) => new(value, value);

    public static implicit operator RandomRange((float Low, float High) bounds) => new(bounds.Low, bounds.High);
}
