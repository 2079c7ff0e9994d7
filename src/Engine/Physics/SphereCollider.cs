using Jitter2.Collision.Shapes;

namespace Engine.Physics;

public sealed class SphereCollider : Collider
{
    [Authored] public float Radius { get; set => MarkShapeDirty(field = value); } = .5f;

    private protected override RigidBodyShape MakeShape(Vector3 scale) =>
        new SphereShape(Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
