using Engine;

namespace Art;

/// <summary>
/// A spring bone for follow-through: the tip is pulled to its rest position, so it lags, overshoots and settles. It reacts to all
/// movement, including that of a vehicle.
/// </summary>
[Authored]
public sealed class Spring(Vector3 tip, float stiffness, float damping, float maxAngle = 55)
{
    const float LongestStep = 1 / 240f;             // small steps keep stiff springs stable

    Vector3 at, speed;
    bool hasStarted;

    public void Swing(Bone bone, float seconds)
    {
        var joint = bone.JointMatrix.Translation;
        var goal = Vector3.Transform(tip, bone.JointMatrix);
        if (!hasStarted || (goal - at).LengthSquared() > 1)
        {
            at = goal;
            speed = Vector3.Zero;
            hasStarted = true;
        }
        int steps = (int)MathF.Ceiling(seconds / LongestStep);
        for (int i = 0; i < steps; i++)
        {
            speed += ((goal - at) * stiffness - speed * damping) * (seconds / steps);
            at += speed * (seconds / steps);
        }
        Vector3 rest = Vector3.Normalize(goal - joint), now = Vector3.Normalize(at - joint);
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(rest, now), -1, 1));
        var axis = Vector3.Cross(rest, now);
        if (!(axis.LengthSquared() > 1e-10f)) return;
        float limit = maxAngle * Euler.ToRadians;
        angle = limit * MathF.Tanh(angle / limit);          // the further it swings, the harder it gets
        var swing = Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), angle);
        bone.JointMatrix = bone.JointMatrix * Matrix4x4.CreateTranslation(-joint) * swing * Matrix4x4.CreateTranslation(joint);
    }
}
