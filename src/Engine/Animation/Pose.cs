namespace Engine.Animation;

/// <summary>One moment: a value for each channel, and the words of those that have words, such as a face.</summary>
public sealed class Pose
{
    const float StepHeight = .055f, FaceChange = .15f;

    static readonly int footL, footR, body, bodyAt;

    Vector3[] values = [];
    string?[] words = [];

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

    /// <summary>The word of a channel, such as "Joy" for "eyes"; none where no clip says one.</summary>
    public string? Word(int channel) => channel < words.Length ? words[channel] : null;

    public void SetWord(int channel, string? word)
    {
        if (channel >= words.Length) Grow();
        words[channel] = word;
    }

    /// <summary>Back to rest.</summary>
    public void Clear()
    {
        if (values.Length < Channel.Count) Grow();
        for (int i = 0; i < values.Length; i++) values[i] = Channel.Rest(i);
        Array.Clear(words);
    }

    internal void Zero() => Array.Clear(values);

    public void CopyFrom(Pose other)
    {
        if (values.Length < other.values.Length) Grow();
        if (other.values.Length < values.Length) other.Grow();
        Array.Copy(other.values, values, values.Length);
        Array.Copy(other.words, words, words.Length);
    }

    /// <summary>
    /// Moves this pose towards another; share 1 arrives. Words change at the start of a mix. Feet that have to stand
    /// elsewhere, or on ground that begins to pass below, are lifted on the way instead of sliding.
    /// </summary>
    /// <param name="other">Where to.</param>
    /// <param name="share">How far.</param>
    /// <param name="ways">Belongs to this mix, from its begin: turns keep the side on which they set out, also when one spins on.</param>
    /// <param name="otherSpeed">The other one walks at another speed.</param>
    internal void Blend(Pose other, float share, Pose ways, bool otherSpeed)
    {
        if (values.Length < other.values.Length) Grow();
        if (other.values.Length < values.Length) other.Grow();
        float lift = otherSpeed || StandsElsewhere(other) ? StepHeight * MathF.Sqrt(4 * share * (1 - share)) : 0;
        for (int i = 0; i < values.Length; i++)
        {
            var way = other.values[i] - values[i];
            if (Channel.IsTurn(i))
            {
                ref var last = ref ways[i];
                way = last = new(Near(way.X, last.X), Near(way.Y, last.Y), Near(way.Z, last.Z));
            }
            values[i] += way * share;
        }
        this[footL].Y += lift;
        this[footR].Y += lift;
        if (share > FaceChange) Array.Copy(other.words, words, words.Length);
    }

    void Grow()
    {
        int before = values.Length;
        Array.Resize(ref values, Channel.Count);
        Array.Resize(ref words, Channel.Count);
        for (int i = before; i < values.Length; i++) values[i] = Channel.Rest(i);
    }

    bool StandsElsewhere(Pose other) => Away(footL, other) > .01f || Away(footR, other) > .01f || Away(bodyAt, other) > .01f
        || MathF.Abs(ShortWay(other[body].Y - this[body].Y)) > 4;

    float Away(int channel, Pose other)
    {
        var way = other[channel] - this[channel];
        return MathF.Abs(way.X) + MathF.Abs(way.Z);
    }

    static float ShortWay(float degrees) => Near(degrees, 0);

    /// <summary>The same direction, counted so that it is next to another one.</summary>
    static float Near(float degrees, float other) => degrees - 360 * MathF.Round((degrees - other) / 360);
}
