namespace Engine;

/// <summary>Conversions between quaternions and Euler angles in degrees (applied around z, then x, then y).</summary>
public static class Euler
{
    public const float ToRadians = MathF.PI / 180, ToDegrees = 180 / MathF.PI;

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new(x, y, z));

    /// <summary>The look rotation that points +z along a direction and keeps +y closest to "up" (world up if null).</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        forward = Vector3.Normalize(forward);
        var right = Vector3.Cross(up ?? Vector3.UnitY, forward);
        // Straight up or down, +x stays where it is.
        right = right.LengthSquared() < 1e-6f ? Vector3.Normalize(Vector3.UnitX - forward * forward.X) : Vector3.Normalize(right);
        var above = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0, above.X, above.Y, above.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The Euler angles of a rotation, each from 0 (inclusive) to 360 (exclusive) degrees.</summary>
    public static Vector3 ToAngles(Quaternion q)
    {
        float sine = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sine), y, z;
        if (MathF.Abs(sine) > .99999f)
        {
            y = 2 * MathF.Atan2(q.Y, q.W);                 // straight up or down: y and z turn alike
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.Z * q.X), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new(Positive(x), Positive(y), Positive(z));

        static float Positive(float radians)
        {
            float degrees = radians * ToDegrees % 360;
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }
}
