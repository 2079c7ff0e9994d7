namespace Engine;

public abstract partial class Tween
{
    /// <summary>Creates a tween from one value to another, passed to a setter.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) => new ValueTween<float>(from, to, seconds, set);

    public static Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) =>
        new ValueTween<Vector2>(from, to, seconds, set);

    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) =>
        new ValueTween<Vector3>(from, to, seconds, set);

    public static Tween Value(Color from, Color to, float seconds, Action<Color> set) => new ValueTween<Color>(from, to, seconds, set);

    /// <summary>Creates a tween whose start value is read from a getter when the delay is over.</summary>
    public static Tween Value(Func<float> get, Action<float> set, float to, float seconds) => new ValueTween<float>(get, to, seconds, set);

    public static Tween Value(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new ValueTween<Vector2>(get, to, seconds, set);

    public static Tween Value(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        new ValueTween<Vector3>(get, to, seconds, set);

    public static Tween Value(Func<Color> get, Action<Color> set, Color to, float seconds) => new ValueTween<Color>(get, to, seconds, set);

    /// <summary>Creates a rotation tween along the shortest arc.</summary>
    public static Tween Value(Func<Quaternion> get, Action<Quaternion> set, Quaternion to, float seconds) =>
        new ValueTween<Quaternion>(get, to, seconds, set);
}
