namespace Engine;

/// <summary>Between rotations and Euler angles in degrees (around z first, then x, then y).</summary>
public static class Turn
{
    public const float ToRadians = MathF.PI / 180, ToDegrees = 180 / MathF.PI;

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new(x, y, z));

    /// <summary>Each angle from 0 up to 360.</summary>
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
