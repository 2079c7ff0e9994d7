/*
 * Makes a box of full edge lengths, scaled per axis and kept to at least 0.001.
 */
using Jitter2.Collision.Shapes;

namespace Engine.Physics;

public sealed class BoxCollider : Collider
{
    [Authored] public Vector3 Size { get; set => MarkShapeDirty(field = value); } = Vector3.One;

    private protected override RigidBodyShape MakeShape(Vector3 scale) => new BoxShape(Vector3.Max(Size * scale, new(1e-3f)));
}
