/*
 * Turns the eased progress that Tween computes into a value between two ends and hands it to a
 * setter, using one interpolation function per value type.
 */
namespace Engine;

/// <summary>A tween that passes an interpolated value to a setter.</summary>
sealed class ValueTween<T> : Tween where T : struct
{
    readonly Action<T> set;
    readonly Func<T>? get;
    readonly T to;
    T from;

    public ValueTween(T from, T to, float seconds, Action<T> set)
    {
        this.from = from;
        this.to = to;
        this.set = set;
        // A negative time becomes 0, which makes the tween finish as soon as its delay is over,
        // whatever its loop count.
        Length = MathF.Max(seconds, 0);
    }

    public ValueTween(Func<T> get, T to, float seconds, Action<T> set) : this(default(T), to, seconds, set) => this.get = get;

    private protected override void Begin()
    {
        // Runs once, as Rewind doesn't reset hasBegun; later rewinds reuse the value read here.
        if (get != null) from = get();
    }

    /// <summary>
    /// Completed loops shift an incremental tween: from 0 to 10, halfway through the third loop,
    /// progress is 2.5 and the setter gets 25.
    /// </summary>
    private protected override void Apply(float progress, bool silent) => set(Interpolator<T>.Of(from, to, progress + CompletedLoops));
}

/// <summary>The unclamped interpolation function of a type.</summary>
static class Interpolator<T>
{
    /// <summary>
    /// Looked up once per type; the cast needs the exact delegate signature.
    /// </summary>
    public static readonly Func<T, T, float, T> Of = (Func<T, T, float, T>)Interpolators.For(typeof(T));
}

static class Interpolators
{
    public static Delegate For(Type type) =>
        type == typeof(float) ? (float a, float b, float t) => a + (b - a) * t
        : type == typeof(Vector2) ? (Vector2 a, Vector2 b, float t) => a + (b - a) * t
        : type == typeof(Vector3) ? (Vector3 a, Vector3 b, float t) => a + (b - a) * t
        : type == typeof(Color) ? (Color a, Color b, float t) => (Color)((Vector4)a + ((Vector4)b - a) * t)
        : type == typeof(Quaternion) ? Quaternion.Slerp
        : throw new NotSupportedException($"A {type.Name} can't be tweened: add it to {nameof(Interpolators)}.");
}
