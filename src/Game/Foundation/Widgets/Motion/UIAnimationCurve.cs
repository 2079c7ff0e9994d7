using Engine;

/// <summary>A curve with an amplitude and a time scale.</summary>
public sealed class UIAnimationCurve : SettingsAsset
{
    public float Timescale = 1, Amplitude = 1;
    public Curve Curve = Curve.Linear;

    public float Length => Curve.LastTime / Timescale;

    public float Evaluate(float t) => Amplitude * Curve.Evaluate(Timescale * t);
}
