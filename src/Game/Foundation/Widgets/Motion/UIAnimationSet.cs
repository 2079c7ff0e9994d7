/*
 * Samples three curves at one shared, scaled time and multiplies each by its own amplitude to give
 * the pose.
 */
using Engine;

/// <summary>The curves of a bounce: a vertical offset and two scale factors.</summary>
public sealed class UIAnimationSet : SettingsAsset
{
    public readonly record struct Pose(float MoveY, float ScaleX, float ScaleY);

    public float Timescale = 1, MoveYAmplitude = 1, ScaleXAmplitude = 1, ScaleYAmplitude = 1;
    public Curve MoveYCurve = new(), ScaleXCurve = new(new CurveKey(0, 1)), ScaleYCurve = new(new CurveKey(0, 1));

    /// <summary>
    /// The longest curve decides: with last keys at 1, .5 and .8 and a Timescale of 2, the length
    /// is .5 seconds.
    /// </summary>
    public float Length => MathF.Max(MoveYCurve.LastTime, MathF.Max(ScaleXCurve.LastTime, ScaleYCurve.LastTime)) / Timescale;

    public Pose Evaluate(float t)
    {
        t *= Timescale;
        return new(MoveYAmplitude * MoveYCurve.Evaluate(t), ScaleXAmplitude * ScaleXCurve.Evaluate(t),
            ScaleYAmplitude * ScaleYCurve.Evaluate(t));
    }
}
