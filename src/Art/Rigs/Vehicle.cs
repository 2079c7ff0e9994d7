using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>A transport, whose wheels roll by the distance that it really covers.</summary>
public sealed class Vehicle : Rig
{
    [Authored] List<Bone> wheels = [];
    [Authored] List<float> radii = [];

    Vector3 seat;
    float? lastX;
    float distance;

    /// <summary>The rider's socket. It moves with the cart but stays upright; on a slope the rider leans by himself.</summary>
    [Authored] public Transform Seat { get; private set; } = null!;

    /// <param name="seat">Where the rider's feet go.</param>
    public void Begin(Vector3 seat)
    {
        Begin();
        this.seat = seat;
    }

    public MeshBuilder Wheels(string name, float x, float radius)
    {
        var mesh = AddBone(name, "body", new(x, radius, 0));
        wheels.Add(this[name]);
        radii.Add(radius);
        return mesh;
    }

    internal override void Finish(Model model)
    {
        Seat = AddSocket("seat", "cart", seat);
        base.Finish(model);
    }

    /// <summary>How far a tilted vehicle must rise so that its lowest wheel stands on the ground.</summary>
    float Raised(float roll)
    {
        float max = 0;
        for (int i = 0; i < wheels.Count; i++)
            max = MathF.Max(max, radii[i] * (1 - MathF.Cos(roll)) - wheels[i].Joint.X * MathF.Sin(roll));
        return max;
    }

    public override void ApplyPose(Pose pose, float seconds)
    {
        base.ApplyPose(pose, seconds);
        Seat.Rotation = Transform.Parent?.Rotation ?? Quaternion.Identity;
    }

    protected override void PlaceParts(Pose pose, in Matrix4x4 at)
    {
        float scale = new Vector3(at.M11, at.M12, at.M13).Length();
        distance += (at.Translation.X - (lastX ?? at.Translation.X)) / scale;
        lastX = at.Translation.X;
        Body.JointMatrix.Translation += new Vector3(at.M21, at.M22, at.M23) * Raised(pose[Body.RotationChannel].Z * Euler.ToRadians);
        for (int i = 0; i < wheels.Count; i++) pose[wheels[i].RotationChannel].Z -= distance / radii[i] * Euler.ToDegrees;
    }
}
