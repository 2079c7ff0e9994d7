namespace InterpolatedValue;

public sealed class Float : Intervalue<float>
{
    readonly float scaler = 1;

    /// <summary>A clamped interpolation over the steps 0 to 1.</summary>
    public Float(float valueA, float valueB) : this(valueA, 0, valueB, 1, true) { }

    /// <param name="valueA">One end.</param>
    /// <param name="valueAStep">Its step; either end may have the greater one.</param>
    /// <param name="valueB">The other end.</param>
    /// <param name="valueBStep">Its step.</param>
    /// <param name="clamped">False extrapolates beyond the ends.</param>
    public Float(float valueA, float valueAStep, float valueB, float valueBStep, bool clamped)
    {
        if (valueAStep > valueBStep)
        {
            (valueA, valueB) = (valueB, valueA);
            (valueAStep, valueBStep) = (valueBStep, valueAStep);
        }
        LowValue = valueA;
        LowValueStep = valueAStep;
        HighValue = valueB;
        HighValueStep = valueBStep;
        Clamped = clamped;
        scaler = 1 / (HighValueStep - LowValueStep);
    }

    public float LowValue { get; set; }
    public float LowValueStep { get; set; }
    public float HighValue { get; set; }
    public float HighValueStep { get; set; }
    public bool Clamped { get; set; }

    public float Get(float interpolationStep)
    {
        float fraction = (interpolationStep - LowValueStep) * scaler;
        if (Clamped) fraction = Math.Clamp(fraction, 0, 1);
        return LowValue + fraction * (HighValue - LowValue);
    }
}
