using Engine;

/// <summary>How something hops and stretches: the way up, and the size to the side and up.</summary>
public sealed class UIAnimationSet : SettingsAsset
{
    public float Timescale = 1, MoveYAmplitude = 1, ScaleXAmplitude = 1, ScaleYAmplitude = 1;
    public Curve MoveYCurve = new(), ScaleXCurve = new(new CurveKey(0, 1)), ScaleYCurve = new(new CurveKey(0, 1));

    public float Length => MathF.Max(MoveYCurve.LastTime, MathF.Max(ScaleXCurve.LastTime, ScaleYCurve.LastTime)) / Timescale;

    public (float MoveY, float ScaleX, float ScaleY) Evaluate(float t)
    {
        t *= Timescale;
        return (MoveYAmplitude * MoveYCurve.Evaluate(t), ScaleXAmplitude * ScaleXCurve.Evaluate(t), ScaleYAmplitude * ScaleYCurve.Evaluate(t));
    }
}
