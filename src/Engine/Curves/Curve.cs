using Newtonsoft.Json;

namespace Engine;

/// <summary>What a curve does before its first key and after its last one.</summary>
public enum CurveWrap { Hold, Loop, PingPong }

/// <summary>
/// An immutable animation curve through keys with tangents. Content files write it as a list of keys; see
/// <see cref="CurveConverter"/>.
/// </summary>
[JsonConverter(typeof(CurveConverter))]
public sealed class Curve
{
    readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        this.keys = keys.ToArray();
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>An ease-in-out curve from 0 to 1 over one second.</summary>
    public static Curve Smooth { get; } = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public static Curve Linear { get; } = Line(0, 0, 1, 1);

    public IReadOnlyList<CurveKey> Keys => keys;

    public CurveWrap Before { get; init; }

    public CurveWrap After { get; init; }

    /// <summary>The time of the last key, often used as the duration; 0 without keys.</summary>
    public float LastTime => keys.Length == 0 ? 0 : keys[^1].Time;

    /// <summary>A straight line between two points.</summary>
    public static Curve Line(float fromTime, float from, float toTime, float to)
    {
        float slope = toTime == fromTime ? 0 : (to - from) / (toTime - fromTime);
        return new(new CurveKey(fromTime, from, slope, slope), new CurveKey(toTime, to, slope, slope));
    }

    /// <summary>The value at a time; 0 for a curve without keys.</summary>
    public float Evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        if (keys.Length == 1) return keys[0].Value;
        time = Wrapped(time);
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int next = 1;
        while (keys[next].Time <= time) next++;
        return Between(keys[next - 1], keys[next], time);
    }

    float Wrapped(float time)
    {
        float first = keys[0].Time, span = keys[^1].Time - first;
        var wrap = time < first ? Before : time > first + span ? After : CurveWrap.Hold;
        if (wrap == CurveWrap.Hold || span <= 0) return time;
        float cycles = (time - first) / span, cycle = MathF.Floor(cycles), fraction = cycles - cycle;
        return first + span * (wrap == CurveWrap.PingPong && (long)cycle % 2 != 0 ? 1 - fraction : fraction);
    }

    static float Between(in CurveKey a, in CurveKey b, float time)
    {
        if (!float.IsFinite(a.OutTangent) || !float.IsFinite(b.InTangent)) return a.Value;
        float span = b.Time - a.Time, t = (time - a.Time) / span;
        // HasFlag would box until the JIT has optimised this.
        bool isOutWeighted = (a.Weights & KeyWeights.Out) != 0, isInWeighted = (b.Weights & KeyWeights.In) != 0;
        float leaving = isOutWeighted ? a.OutWeight : CurveKey.NormalWeight, arriving = isInWeighted ? b.InWeight : CurveKey.NormalWeight;
        if (isOutWeighted || isInWeighted) t = SolveParameter(t, leaving, 1 - arriving);
        return Bezier(t, a.Value, a.Value + a.OutTangent * leaving * span, b.Value - b.InTangent * arriving * span, b.Value);
    }

    /// <summary>The Bezier parameter for a time, by bisection, which converges however the handles cross.</summary>
    static float SolveParameter(float time, float leaving, float arriving)
    {
        float low = 0, high = 1;
        for (int i = 0; i < 20; i++)
        {
            float middle = (low + high) / 2;
            if (Bezier(middle, 0, leaving, arriving, 1) < time) low = middle;
            else high = middle;
        }
        return (low + high) / 2;
    }

    static float Bezier(float t, float a, float b, float c, float d)
    {
        float u = 1 - t;
        return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
    }
}
