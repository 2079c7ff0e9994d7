namespace Engine.Animation;

/// <summary>A pose: a value for each channel, and a string for the channels that have one, such as a facial expression.</summary>
public sealed class Pose
{
    const float StepHeight = .055f, FaceChange = .15f;

    static readonly int footL, footR, body, bodyAt;

    Vector3[] values = [];
    string?[] strings = [];

    /// <summary>These channels exist before the first pose does, so that every pose has room for them.</summary>
    static Pose()
    {
        footL = Channel.Of("footL.at");
        footR = Channel.Of("footR.at");
        body = Channel.Of("body");
        bodyAt = Channel.Of("body.at");
    }

    public Pose() => Clear();

    public ref Vector3 this[int channel]
    {
        get
        {
            if (channel >= values.Length) Grow();
            return ref values[channel];
        }
    }

    /// <summary>The string value of a channel, such as "Joy" for "eyes"; null if no clip sets one.</summary>
    public string? GetString(int channel) => channel < strings.Length ? strings[channel] : null;

    public void SetString(int channel, string? word)
    {
        if (channel >= strings.Length) Grow();
        strings[channel] = word;
    }

    /// <summary>Resets all channels to their rest values.</summary>
    public void Clear()
    {
        if (values.Length < Channel.Count) Grow();
        for (int i = 0; i < values.Length; i++) values[i] = Channel.RestValue(i);
        Array.Clear(strings);
    }

    internal void Zero() => Array.Clear(values);

    public void CopyFrom(Pose other)
    {
        if (values.Length < other.values.Length) Grow();
        if (other.values.Length < values.Length) other.Grow();
        Array.Copy(other.values, values, values.Length);
        Array.Copy(other.strings, strings, strings.Length);
    }

    /// <summary>
    /// Blends this pose towards another. String values switch early in the blend. Feet that must move to another spot, or that
    /// change between ground speeds, are lifted instead of sliding.
    /// </summary>
    /// <param name="other">The target pose.</param>
    /// <param name="weight">The blend weight, from 0 to 1.</param>
    /// <param name="deltas">The rotation deltas of the previous frame of this blend, so that a rotation keeps its direction.</param>
    /// <param name="otherSpeed">Whether the other pose's clip has another ground speed.</param>
    internal void Blend(Pose other, float weight, Pose deltas, bool otherSpeed)
    {
        if (values.Length < other.values.Length) Grow();
        if (other.values.Length < values.Length) other.Grow();
        float lift = otherSpeed || StandsElsewhere(other) ? StepHeight * MathF.Sqrt(4 * weight * (1 - weight)) : 0;
        for (int i = 0; i < values.Length; i++)
        {
            var delta = other.values[i] - values[i];
            if (Channel.IsRotation(i))
            {
                ref var last = ref deltas[i];
                delta = last = new(Unwrap(delta.X, last.X), Unwrap(delta.Y, last.Y), Unwrap(delta.Z, last.Z));
            }
            values[i] += delta * weight;
        }
        this[footL].Y += lift;
        this[footR].Y += lift;
        if (weight > FaceChange) Array.Copy(other.strings, strings, strings.Length);
    }

    void Grow()
    {
        int before = values.Length;
        Array.Resize(ref values, Channel.Count);
        Array.Resize(ref strings, Channel.Count);
        for (int i = before; i < values.Length; i++) values[i] = Channel.RestValue(i);
    }

    bool StandsElsewhere(Pose other) =>
        GroundDistance(footL, other) > .01f || GroundDistance(footR, other) > .01f
        || GroundDistance(bodyAt, other) > .01f || MathF.Abs(ShortestArc(other[body].Y - this[body].Y)) > 4;

    float GroundDistance(int channel, Pose other)
    {
        var delta = other[channel] - this[channel];
        return MathF.Abs(delta.X) + MathF.Abs(delta.Z);
    }

    static float ShortestArc(float degrees) => Unwrap(degrees, 0);

    /// <summary>The equivalent angle that is closest to another one, in degrees.</summary>
    static float Unwrap(float degrees, float other) => degrees - 360 * MathF.Round((degrees - other) / 360);
}
