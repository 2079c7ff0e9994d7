namespace Engine.Rendering;

/// <summary>
/// Bends the world for a camera that looks straight along +z, so that a flat playing field stands in a deep landscape.
/// The plane z = 0 keeps its x and y exactly. What lies behind it is shifted up (tilt), so that tops become visible;
/// beyond the play zone the land is also drawn together towards a horizon. The vertex shader does the same as
/// <see cref="Place"/>, and picking undoes it.
/// </summary>
public sealed class Lens
{
    /// <summary>What is nearer to the camera than this keeps its place.</summary>
    public const float Front = -3;

    /// <summary>Rise on the screen per unit of depth.</summary>
    public float Tilt = .42f;

    /// <summary>Where the vista begins.</summary>
    public float PlayDepth = 1.6f;

    /// <summary>How far behind that a thing has half its size.</summary>
    public float VistaLength = 9.5f;

    /// <summary>Height of the horizon in the plane z = 0.</summary>
    public float Horizon = 4.6f;

    public float SizeAt(float z) => VistaLength / (VistaLength + MathF.Max(z - PlayDepth, 0));

    public float RiseAt(float z) => z < Front ? 0 : Tilt * MathF.Min(z, PlayDepth);

    /// <summary>Where a point appears, for a camera at an x.</summary>
    public Vector3 Place(Vector3 p, float cameraX)
    {
        float size = SizeAt(p.Z);
        return new(cameraX + (p.X - cameraX) * size, Horizon + (p.Y + RiseAt(p.Z) - Horizon) * size, p.Z);
    }

    /// <summary>The point of a depth that appears at x, y: the reverse of <see cref="Place"/>.</summary>
    public Vector3 Find(Vector3 seen, float cameraX)
    {
        float size = SizeAt(seen.Z);
        return new(cameraX + (seen.X - cameraX) / size, Horizon + (seen.Y - Horizon) / size - RiseAt(seen.Z), seen.Z);
    }
}
