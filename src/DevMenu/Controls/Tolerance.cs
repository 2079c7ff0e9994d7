/*
 * Compares floats by an error relative to the larger magnitude, and vectors and colours by a fixed
 * squared distance.
 */
using Engine;

namespace DevMenu.Controls;

/// <summary>Equality that overlooks rounding errors.</summary>
static class Tolerance
{
    const float RelativeError = 1e-6f, SquaredDistance = 1e-10f;

    /// <summary>
    /// 1000 and 1000.0005 are near, but 0 is near only to 0.
    /// </summary>
    public static bool IsNear(this float a, float b) => MathF.Abs(a - b) <= RelativeError * MathF.Max(MathF.Abs(a), MathF.Abs(b));

    /// <summary>
    /// Compared squared: the points must be less than 1e-5 apart.
    /// </summary>
    public static bool IsNear(this Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SquaredDistance;

    public static bool IsNear(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < SquaredDistance;

    public static bool IsNear(this Color a, Color b) => Vector4.DistanceSquared(a, b) < SquaredDistance;
}
