namespace Engine;

/// <summary>A ray in world space. The direction is normalized.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>The intersection with the plane of constant z; the playing field is at z = 0.</summary>
    public Vector3 AtDepth(float z) => Direction.Z == 0 ? Origin : At((z - Origin.Z) / Direction.Z);

    /// <summary>The intersection with the horizontal plane at y; null if the ray is parallel to it or points away.</summary>
    public Vector3? AtHeight(float y) => Direction.Y != 0 && (y - Origin.Y) / Direction.Y is >= 0 and var distance ? At(distance) : null;
}
