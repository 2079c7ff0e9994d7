namespace InterpolatedValue;

/// <summary>A value that runs from one end to another while a step does.</summary>
public interface Intervalue<T>
{
    T Get(float interpolationStep);
}

public sealed class Float : Intervalue<float>
{
    readonly float scaler;

    /// <summary>From the first at step 0 to the second at step 1, and no further.</summary>
    public Float(float valueA, float valueB) : this(valueA, 0, valueB, 1, clamped: true) { }

    /// <param name="valueA">Either end may be given first.</param>
    /// <param name="valueAStep">Its step.</param>
    /// <param name="valueB">The other end.</param>
    /// <param name="valueBStep">Its step.</param>
    /// <param name="clamped">Keep the value between its ends.</param>
    public Float(float valueA, float valueAStep, float valueB, float valueBStep, bool clamped)
    {
        if (valueAStep > valueBStep) (valueA, valueAStep, valueB, valueBStep) = (valueB, valueBStep, valueA, valueAStep);
        (LowValue, LowValueStep, HighValue, HighValueStep, Clamped) = (valueA, valueAStep, valueB, valueBStep, clamped);
        scaler = 1 / (valueBStep - valueAStep);
    }

    public float LowValue { get; set; }
    public float LowValueStep { get; set; }
    public float HighValue { get; set; }
    public float HighValueStep { get; set; }
    public bool Clamped { get; set; }

    public float Get(float interpolationStep)
    {
        float share = (interpolationStep - LowValueStep) * scaler;
        if (Clamped) share = Math.Clamp(share, 0, 1);
        return LowValue + share * (HighValue - LowValue);
    }
}

public sealed class Vec2(Vector2 valueA, float valueAStep, Vector2 valueB, float valueBStep, bool clamped) : Intervalue<Vector2>
{
    public Vec2(Vector2 valueA, Vector2 valueB) : this(valueA, 0, valueB, 1, clamped: true) { }

    public Float X { get; } = new(valueA.X, valueAStep, valueB.X, valueBStep, clamped);
    public Float Y { get; } = new(valueA.Y, valueAStep, valueB.Y, valueBStep, clamped);

    public Vector2 Get(float interpolationStep) => new(X.Get(interpolationStep), Y.Get(interpolationStep));
}

public sealed class Vec3(Vector3 valueA, float valueAStep, Vector3 valueB, float valueBStep, bool clamped) : Intervalue<Vector3>
{
    public Vec3(Vector3 valueA, Vector3 valueB) : this(valueA, 0, valueB, 1, clamped: true) { }

    public Float X { get; } = new(valueA.X, valueAStep, valueB.X, valueBStep, clamped);
    public Float Y { get; } = new(valueA.Y, valueAStep, valueB.Y, valueBStep, clamped);
    public Float Z { get; } = new(valueA.Z, valueAStep, valueB.Z, valueBStep, clamped);

    public Vector3 Get(float interpolationStep) => new(X.Get(interpolationStep), Y.Get(interpolationStep), Z.Get(interpolationStep));
}

public sealed class Vec4(Vector4 valueA, float valueAStep, Vector4 valueB, float valueBStep, bool clamped) : Intervalue<Vector4>
{
    public Vec4(Vector4 valueA, Vector4 valueB) : this(valueA, 0, valueB, 1, clamped: true) { }

    public Float X { get; } = new(valueA.X, valueAStep, valueB.X, valueBStep, clamped);
    public Float Y { get; } = new(valueA.Y, valueAStep, valueB.Y, valueBStep, clamped);
    public Float Z { get; } = new(valueA.Z, valueAStep, valueB.Z, valueBStep, clamped);
    public Float W { get; } = new(valueA.W, valueAStep, valueB.W, valueBStep, clamped);

    public Vector4 Get(float interpolationStep) =>
        new(X.Get(interpolationStep), Y.Get(interpolationStep), Z.Get(interpolationStep), W.Get(interpolationStep));
}

public sealed class Quat : Intervalue<Quaternion>
{
    readonly float scaler;

    public Quat(Quaternion valueA, Quaternion valueB) : this(valueA, 0, valueB, 1) { }

    public Quat(Quaternion valueA, float valueAStep, Quaternion valueB, float valueBStep)
    {
        if (valueAStep > valueBStep) (valueA, valueAStep, valueB, valueBStep) = (valueB, valueBStep, valueA, valueAStep);
        (LowValue, LowValueStep, HighValue, HighValueStep) = (valueA, valueAStep, valueB, valueBStep);
        scaler = 1 / (valueBStep - valueAStep);
    }

    public Quaternion LowValue { get; set; }
    public float LowValueStep { get; set; }
    public Quaternion HighValue { get; set; }
    public float HighValueStep { get; set; }

    public Quaternion Get(float interpolationStep) =>
        Quaternion.Slerp(LowValue, HighValue, Math.Clamp((interpolationStep - LowValueStep) * scaler, 0, 1));
}
