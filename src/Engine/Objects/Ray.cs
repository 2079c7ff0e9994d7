namespace Engine;

/// <summary>A half-line in the world. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where it crosses the plane of a depth; the playing field lies at 0.</summary>
    public Vector3 AtDepth(float z) => Direction.Z == 0 ? Origin : At((z - Origin.Z) / Direction.Z);
}
