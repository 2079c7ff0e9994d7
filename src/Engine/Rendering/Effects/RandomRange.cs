namespace Engine.Rendering;

/// <summary>A value that is a little different each time.</summary>
public readonly record struct RandomRange(float Low, float High)
{
    public float At(float share) => Low + (High - Low) * share;

    public static implicit operator RandomRange(float value) => new(value, value);

    public static implicit operator RandomRange((float Low, float High) bounds) => new(bounds.Low, bounds.High);
}
