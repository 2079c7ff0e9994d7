/// <summary>Copies of vectors with changed components.</summary>
public static class VectorExtension
{
    public static Vector2 ToVector2(this Vector3 v) => new(v.X, v.Y);

    public static Vector3 ToVector3(this Vector2 v) => new(v, 0);

    public static Vector3 Add(this Vector3 a, Vector2 b) => new(a.X + b.X, a.Y + b.Y, a.Z);
    public static Vector3 Sub(this Vector3 a, Vector2 b) => new(a.X - b.X, a.Y - b.Y, a.Z);
    public static Vector2 Add(this Vector2 a, Vector3 b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2 Sub(this Vector2 a, Vector3 b) => new(a.X - b.X, a.Y - b.Y);

    public static Vector3 Translate(this Vector3 v, float dx, float dy, float dz) => v + new Vector3(dx, dy, dz);
    public static Vector3 Translate(this Vector3 v, Vector3 offset) => v + offset;
    public static Vector3 Translate(this Vector3 v, Vector2 offset) => v.Add(offset);
    public static Vector2 Translate(this Vector2 v, float dx, float dy) => v + new Vector2(dx, dy);
    public static Vector2 Translate(this Vector2 v, Vector2 offset) => v + offset;
    public static Vector3 Translate(this Vector2 v, float dx, float dy, float dz) => new(v.X + dx, v.Y + dy, dz);

    public static Vector3 SetX(this Vector3 v, float x) => v with { X = x };
    public static Vector3 SetY(this Vector3 v, float y) => v with { Y = y };
    public static Vector3 SetZ(this Vector3 v, float z) => v with { Z = z };
    public static Vector2 SetX(this Vector2 v, float x) => v with { X = x };
    public static Vector2 SetY(this Vector2 v, float y) => v with { Y = y };

    public static Vector3 FlipX(this Vector3 v) => v with { X = -v.X };
    public static Vector3 FlipY(this Vector3 v) => v with { Y = -v.Y };
    public static Vector3 FlipZ(this Vector3 v) => v with { Z = -v.Z };
    public static Vector2 FlipX(this Vector2 v) => v with { X = -v.X };
    public static Vector2 FlipY(this Vector2 v) => v with { Y = -v.Y };

    /// <summary>True if each coordinate differs by less than epsilon; without one, only for equal vectors.</summary>
    public static bool CompareTo(this Vector3 a, Vector3 b, float epsilon = float.Epsilon) =>
        MathF.Abs(a.X - b.X) < epsilon && MathF.Abs(a.Y - b.Y) < epsilon && MathF.Abs(a.Z - b.Z) < epsilon;

    public static bool CompareTo(this Vector2 a, Vector2 b, float epsilon = float.Epsilon) =>
        MathF.Abs(a.X - b.X) < epsilon && MathF.Abs(a.Y - b.Y) < epsilon;

    public static Vector3 Clamp(this Vector3 v, float from, float to) => new(v.X.Clamp(from, to), v.Y.Clamp(from, to), v.Z.Clamp(from, to));

    public static Vector2 Clamp(this Vector2 v, float from, float to) => new(v.X.Clamp(from, to), v.Y.Clamp(from, to));
}
