using Engine;

namespace Gameplay.Construction;

/// <summary>
/// A damped pendulum that poses a weight and its chain below their block, while dragged and on the road. It is no physics body, so a
/// weight never gets stuck on a bolt or in the deck. Weights that share a joint fan out, so that they can be counted.
/// </summary>
public sealed class WeightSwing : Component
{
    public const int Links = 4;

    /// <summary>World units from the joint to the top of the weight, and to its centre of mass.</summary>
    const float ChainLength = .55f, PendulumLength = .85f;

    /// <summary>It hangs this far in front of the level's plane, clear of cliffs and struts.</summary>
    const float Forward = .5f;

    // Radians.
    const float FanAngle = .72f, WidestFan = 1.9f, WidestSwing = .7f;

    const float Stiffness = 22, Damping = 3.5f, LongestStep = .05f;

    /// <summary>Share of the joint's sideways movement that the weight lags behind.</summary>
    const float Lag = .35f;

    const float SameJointDistance = .3f;

    [Authored] public ConstructionBlockWeight Block = null!;

    float? lastJointX;
    float angle, angularVelocity;

    protected override void OnLateFrame()
    {
        var joint = Block.VisualRoot.Position;
        float rest = RestAngle(), step = MathF.Min(Time.Delta, LongestStep);
        angle = lastJointX is { } lastX ? angle - Lag * (joint.X - lastX) / PendulumLength : rest;
        lastJointX = joint.X;
        angularVelocity += (Stiffness * (rest - angle) - Damping * angularVelocity) * step;
        angle = Math.Clamp(angle + angularVelocity * step, rest - WidestSwing, rest + WidestSwing);

        var top = joint + ConstructionUtils.CompensateCameraTilt(new(0, 0, -Forward));
        var down = new Vector3(MathF.Sin(angle), -MathF.Cos(angle), 0);
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle);
        for (int i = 0; i < Block.Chain.Count; i++)
            Block.Chain[i].Transform.SetPose(top + down * (ChainLength * (i + 1.4f) / (Links + 1)), rotation);
        Block.ChainWeight!.Transform.SetPose(top + down * ChainLength, rotation);
    }

    float RestAngle()
    {
        if (Block.InDragging || Block.Stage == null) return 0;
        var blocks = Block.Stage.Blocks;
        int count = 0, rank = 0;
        for (int i = 0; i < blocks.Count; i++)
        {
            if (blocks[i] is not ConstructionBlockWeight other || other == null || other.InDragging) continue;
            if (ReferenceEquals(other, Block)) rank = count;
            if (Vector3.Distance(other.Transform.Position, Transform.Position) < SameJointDistance) count++;
        }
        return count < 2 ? 0 : (rank - (count - 1) / 2f) * MathF.Min(FanAngle, WidestFan / (count - 1));
    }
}
