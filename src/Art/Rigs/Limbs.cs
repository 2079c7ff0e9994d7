using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>
/// The limb solver: arms aim and feet are placed as the clip says, and the legs adapt by inverse kinematics. Feet thus never
/// slide or sink, whatever the body does.
/// </summary>
sealed class Limbs(Physique body, Bone root, Bone hips, Bone chest)
{
    const float Toe = .125f, Heel = -.075f;                 // ends of the boot, before and behind the ankle
    const float HalfBoot = .075f;
    const float LongestLeg = 1.55f;                         // beyond this stretch a foot leaves the ground

    /// <summary>Channels. Loose: 0 plants the feet, 1 hangs them from the hips. Slope: the ground's angle in degrees.</summary>
    static readonly int loose = Channel.Of("loose"), slopes = Channel.Of("slope");

    Matrix4x4 ground;

    /// <summary>Thighs stretch a little, boots never do.</summary>
    float Boot => body.Hip - .03f - body.Leg;

    /// <summary>On a slope the feet follow the ground while hips and chest stay nearly upright.</summary>
    public void PlaceHips(Pose pose, in Matrix4x4 at)
    {
        float slope = pose[slopes].X * Euler.ToRadians;
        var origin = at.Translation;
        Matrix4x4 Tilted(float fraction) =>
            root.JointMatrix * Matrix4x4.CreateTranslation(-origin) * Matrix4x4.CreateRotationZ(slope * fraction)
            * Matrix4x4.CreateTranslation(origin);
        ground = Tilted(1);
        var level = root.JointMatrix;
        root.JointMatrix = Tilted(.22f);
        hips.ApplyPose(pose, at);
        root.JointMatrix = level;
    }

    /// <summary>
    /// Aims the upper arm and the forearm separately, each by its elevation and its azimuth from the side (0) to the front (90).
    /// </summary>
    public void PlaceArm(Pose pose, Bone arm, Bone hand, int side)
    {
        var shoulder = arm.Joint * chest.Scale + Outward(pose[arm.PositionChannel], side);
        arm.JointMatrix = Pointing(pose[arm.RotationChannel], side) * Matrix4x4.CreateTranslation(shoulder) * chest.JointMatrix;
        arm.ApplyStretch(pose[arm.StretchChannel].X);
        var elbow = arm.ToWorld(new(0, -body.Arm, 0));
        hand.JointMatrix = (Pointing(pose[hand.RotationChannel], side) * chest.JointMatrix) with { Translation = elbow };
        hand.ApplyStretch(pose[hand.StretchChannel].X);
    }

    static Matrix4x4 Pointing(Vector3 turn, int side)
    {
        float around = turn.Y * Euler.ToRadians;
        var axis = new Vector3(-MathF.Sin(around), 0, side * MathF.Cos(around));
        // The upper side of an arm stays up, so a held sword does too.
        float front = MathF.PI / 2 - around + turn.Z * Euler.ToRadians;
        return Matrix4x4.CreateRotationY(side * front) * Matrix4x4.CreateFromAxisAngle(axis, turn.X * Euler.ToRadians);
    }

    static Vector3 Outward(Vector3 v, int side) => v with { X = v.X * side };

    public void PlaceLeg(Pose pose, Bone leg, Bone foot, int side)
    {
        Vector3 turn = pose[foot.RotationChannel], shift = Outward(pose[foot.PositionChannel], side);
        var pivot = new Vector3(0, -Boot, turn.X > 0 ? Toe : Heel);              // a boot rolls over its toe or heel
        var boot = Matrix4x4.CreateTranslation(-pivot) * MeshBuilder.Rotation(turn.X, 0, 0) * Matrix4x4.CreateTranslation(pivot)
            * MeshBuilder.Rotation(0, side * turn.Y, side * turn.Z)
            * Matrix4x4.CreateTranslation(0, HalfBoot * MathF.Abs(MathF.Sin(turn.Z * Euler.ToRadians)), 0);
        var rest = new Vector3(side * body.HipWidth, Boot, 0) + shift;
        var wide = Bone.Stretch(pose[root.StretchChannel].X);                               // a squashed body does not push its feet apart
        var standing = boot * Matrix4x4.CreateTranslation(rest / new Vector3(wide.X, 1, wide.Z)) * ground;
        var hanging = boot * Matrix4x4.CreateTranslation(rest - new Vector3(0, body.Hip, 0)) * hips.JointMatrix;
        foot.JointMatrix = Matrix4x4.Lerp(standing, hanging, Math.Clamp(pose[loose].X, 0, 1));

        var hip = Vector3.Transform(leg.Joint * hips.Scale, hips.JointMatrix);
        var thigh = foot.JointMatrix.Translation - hip;
        float scale = new Vector3(root.JointMatrix.M21, root.JointMatrix.M22, root.JointMatrix.M23).Length(),
            length = thigh.Length() / scale;
        if (length > body.Leg * LongestLeg)
        {
            thigh *= body.Leg * LongestLeg / length;
            foot.JointMatrix.Translation = hip + thigh;
            length = body.Leg * LongestLeg;
        }
        foot.ApplyStretch(pose[foot.StretchChannel].X);
        leg.JointMatrix = Between(-Vector3.UnitY, Vector3.Normalize(thigh)) * Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateTranslation(hip);
        leg.ApplyStretch(0);
        float along = length / body.Leg, across = Math.Clamp(1 / MathF.Sqrt(along), .88f, 1.10f);
        leg.Matrix = Matrix4x4.CreateScale(across, along, across) * leg.JointMatrix;
    }

    /// <summary>The shortest rotation from one direction to another.</summary>
    static Matrix4x4 Between(Vector3 from, Vector3 to)
    {
        var axis = Vector3.Cross(from, to);
        return axis.LengthSquared() < 1e-9f ? Matrix4x4.Identity
            : Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)));
    }
}
