/*
 * Interpolates vectors of two, three or four components by giving each component its own Float.
 * The Floats of one vector get the same steps and clamping, so they agree on the order of the ends
 * and on the fraction, and Get only puts their results together.
 */
namespace InterpolatedValue;

public sealed class Vec2(Vector2 valueA, float valueAStep, Vector2 valueB, float valueBStep, bool clamped) : Intervalue<Vector2>
{
    public Vec2(Vector2 valueA, Vector2 valueB) : this(valueA, 0, valueB, 1, true) { }

    public Float X { get; } = new(valueA.X, valueAStep, valueB.X, valueBStep, clamped);
    public Float Y { get; } = new(valueA.Y, valueAStep, valueB.Y, valueBStep, clamped);

    /// <summary>
    /// From (0, 10) at step 0 to (4, 20) at step 2, Get(1) has the fraction 0.5 and gives (2, 15).
    /// Get(3) gives (4, 20) if clamped and (6, 25) if not.
    /// </summary>
    public Vector2 Get(float interpolationStep) => new(X.Get(interpolationStep), Y.Get(interpolationStep));
}

public sealed class Vec3(Vector3 valueA, float valueAStep, Vector3 valueB, float valueBStep, bool clamped) : Intervalue<Vector3>
{
    public Vec3(Vector3 valueA, Vector3 valueB) : this(valueA, 0, valueB, 1, true) { }

    public Float X { get; } = new(valueA.X, valueAStep, valueB.X, valueBStep, clamped);
    public Float Y { get; } = new(valueA.Y, valueAStep, valueB.Y, valueBStep, clamped);
    public Float Z { get; } = new(valueA.Z, valueAStep, valueB.Z, valueBStep, clamped);

    public Vector3 Get(float interpolationStep) => new(X.Get(interpolationStep), Y.Get(interpolationStep), Z.Get(interpolationStep));
}

/// <summary>
/// The components are blended one by one, so the length isn't kept: halfway from (1, 0, 0, 0) to
/// (0, 1, 0, 0) lies (0.5, 0.5, 0, 0).
/// </summary>
public sealed class Vec4(Vector4 valueA, float valueAStep, Vector4 valueB, float valueBStep, bool clamped) : Intervalue<Vector4>
{
    public Vec4(Vector4 valueA, Vector4 valueB) : this(valueA, 0, valueB, 1, true) { }

    public Float X { get; } = new(valueA.X, valueAStep, valueB.X, valueBStep, clamped);
    public Float Y { get; } = new(valueA.Y, valueAStep, valueB.Y, valueBStep, clamped);
    public Float Z { get; } = new(valueA.Z, valueAStep, valueB.Z, valueBStep, clamped);
    public Float W { get; } = new(valueA.W, valueAStep, valueB.W, valueBStep, clamped);

    public Vector4 Get(float interpolationStep) =>
        new(X.Get(interpolationStep), Y.Get(interpolationStep), Z.Get(interpolationStep), W.Get(interpolationStep));
}
