/*
 * Builds the solver's capsule, which stands along y, from scaled dimensions, and turns it to the
 * chosen axis.
 */
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

/// <summary>A capsule collider along one of the object's local axes.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored] public float Radius { get; set => MarkShapeDirty(field = value); } = .5f;

    /// <summary>The total length, including both caps.</summary>
    [Authored] public float Height { get; set => MarkShapeDirty(field = value); } = 2;

    [Authored] public Axis Axis { get; set => MarkShapeDirty(field = value); } = Axis.Y;

    private protected override Quaternion ShapeRotation => Axis switch
    {
        Axis.X => Euler.FromAngles(0, 0, 90),
        Axis.Z => Euler.FromAngles(90, 0, 0),
        _ => Quaternion.Identity,
    };

    private protected override RigidBodyShape MakeShape(Vector3 scale)
    {
        // The cross-section must stay round, so the larger of the two scales across the axis
        // widens it.
        var (length, width) = Axis switch
        {
            Axis.X => (scale.X, MathF.Max(scale.Y, scale.Z)),
            Axis.Y => (scale.Y, MathF.Max(scale.X, scale.Z)),
            _ => (scale.Z, MathF.Max(scale.X, scale.Y)),
        };
        float radius = Radius * width;
        // The solver takes the length without caps: radius 0.5 and height 2 give 1 at unit scale.
        // If the caps use up the height, 0.001 remains, and the capsule is longer than Height.
        return new CapsuleShape(radius, MathF.Max(Height * length - 2 * radius, 1e-3f));
    }
}

public enum Axis { X, Y, Z }
