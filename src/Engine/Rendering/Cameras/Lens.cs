namespace Engine.Rendering;

/// <summary>
/// A projection warp for a camera that looks along +z, which sets a flat playing field in a deep landscape. The plane z = 0 keeps
/// its x and y exactly. Points behind it are sheared upwards (tilt), so that top faces become visible; beyond the play zone they
/// also converge towards a horizon. The vertex shader mirrors <see cref="Warp"/>, and picking inverts it.
/// </summary>
public sealed class Lens
{
    /// <summary>The z range that is rendered, in world space, wherever the camera is.</summary>
    public const float Nearest = -39, Farthest = 200;

    /// <summary>
    /// The nearest z that picking considers. A nearer point is treated as lying on the plane z = 0, so that callers who unproject
    /// the pointer without a depth get the right x and y.
    /// </summary>
    const float PickFrom = -3;

    /// <summary>The upward shift per unit of depth.</summary>
    public float Tilt = .42f;

    /// <summary>The z at which the play zone ends and the vista begins.</summary>
    public float PlayDepth = 1.6f;

    /// <summary>The distance behind the play zone at which objects appear at half size.</summary>
    public float VistaLength = 9.5f;

    /// <summary>Height of the horizon in the plane z = 0.</summary>
    public float Horizon = 4.6f;

    public float SizeAt(float z) => VistaLength / (VistaLength + MathF.Max(z - PlayDepth, 0));

    public float RiseAt(float z) => Tilt * MathF.Min(z, PlayDepth);

    /// <summary>The warped position of a point, for a camera at an x.</summary>
    public Vector3 Warp(Vector3 p, float cameraX)
    {
        float size = SizeAt(p.Z);
        return new(cameraX + (p.X - cameraX) * size, Horizon + (p.Y + RiseAt(p.Z) - Horizon) * size, p.Z);
    }

    /// <summary>The inverse of <see cref="Warp"/>: the point at a given z that appears at x, y.</summary>
    public Vector3 Unwarp(Vector3 warped, float cameraX)
    {
        float size = SizeAt(warped.Z);
        return new(cameraX + (warped.X - cameraX) / size,
            Horizon + (warped.Y - Horizon) / size - (warped.Z < PickFrom ? 0 : RiseAt(warped.Z)),
            warped.Z);
    }

    /// <summary>The ray of all points in the play zone that appear at the same position as a point on the plane z = 0.</summary>
    public Ray RayThrough(Vector3 point)
    {
        var slope = new Vector3(0, -Tilt, 1);
        return new(point with { Z = 0 } + slope * PickFrom, Vector3.Normalize(slope));
    }
}
