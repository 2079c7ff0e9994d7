namespace Engine;

/// <summary>A half-line in the world. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it crosses the plane of a depth; the playing field lies at 0.</summary>
    public Vector3 AtDepth(float z) => Direction.Z == 0 ? Origin : At((z - Origin.Z) / Direction.Z);

    /// <summary>Where it meets the horizontal plane of a height; null if it runs parallel or points away.</summary>
    public Vector3? AtHeight(float y) => Direction.Y != 0 && (y - Origin.Y) / Direction.Y is >= 0 and var distance ? At(distance) : null;
}
