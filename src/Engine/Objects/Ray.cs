namespace Engine;

/// <summary>A ray in world space. The direction is normalized.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>The distance of a point from the ray's line.</summary>
    public float DistanceTo(Vector3 point) => Vector3.Cross(point - Origin, Direction).Length();

    /// <summary>The intersection with the horizontal plane at y; null if the ray is parallel to it or points away.</summary>
    public Vector3? AtHeight(float y) => Direction.Y != 0 && (y - Origin.Y) / Direction.Y is >= 0 and var distance ? At(distance) : null;
}
