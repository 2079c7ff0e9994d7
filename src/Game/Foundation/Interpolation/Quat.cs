/*
 * Turns a step into a rotation between two ends, which the constructor sorts by step so that Get
 * can map the step to a fraction for Slerp.
 */
namespace InterpolatedValue;

/// <summary>A spherical interpolation between two rotations; always clamped.</summary>
public sealed class Quat : Intervalue<Quaternion>
{
    readonly float scaler;

    public Quat(Quaternion valueA, Quaternion valueB) : this(valueA, 0, valueB, 1) { }

    public Quat(Quaternion valueA, float valueAStep, Quaternion valueB, float valueBStep)
    {
        // Rotations and steps are swapped together: (A, 10, B, 0) becomes B at 0 and A at 10, the
        // scaler is 0.1, and Get(2.5) lies a quarter of the way from B to A.
        if (valueAStep > valueBStep)
        {
            (valueA, valueB) = (valueB, valueA);
            (valueAStep, valueBStep) = (valueBStep, valueAStep);
        }
        LowValue = valueA;
        LowValueStep = valueAStep;
        HighValue = valueB;
        HighValueStep = valueBStep;
        scaler = 1 / (HighValueStep - LowValueStep);
    }

    public Quaternion LowValue { get; set; }
    public float LowValueStep { get; set; }
    public Quaternion HighValue { get; set; }
    public float HighValueStep { get; set; }

    public Quaternion Get(float interpolationStep) =>
        Quaternion.Slerp(LowValue, HighValue, Math.Clamp((interpolationStep - LowValueStep) * scaler, 0, 1));
}
