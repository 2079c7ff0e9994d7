namespace Engine.Rendering;

/// <summary>
/// Bends the world for a camera that looks straight along +z, so that a flat playing field stands in a deep landscape.
/// The plane z = 0 keeps its x and y exactly. What lies behind it is shifted up (tilt), so that tops become visible;
/// beyond the play zone the land is also drawn together towards a horizon. The vertex shader does the same as
/// <see cref="Place"/>, and picking undoes it.
/// </summary>
public sealed class Lens
{
    /// <summary>The depths between which things are drawn, wherever the camera stands.</summary>
    public const float Nearest = -39, Farthest = 200;

    /// <summary>
    /// Before this depth nothing is picked. A point there counts as lying on the plane z = 0, so that whoever asks for the
    /// place under the finger without a thought for its depth gets the right x and y.
    /// </summary>
    const float PickFrom = -3;

    /// <summary>Rise on the screen per unit of depth.</summary>
    public float Tilt = .42f;

    /// <summary>Where the vista begins.</summary>
    public float PlayDepth = 1.6f;

    /// <summary>How far behind that a thing has half its size.</summary>
    public float VistaLength = 9.5f;

    /// <summary>Height of the horizon in the plane z = 0.</summary>
    public float Horizon = 4.6f;

    public float SizeAt(float z) => VistaLength / (VistaLength + MathF.Max(z - PlayDepth, 0));

    public float RiseAt(float z) => Tilt * MathF.Min(z, PlayDepth);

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
        return new(cameraX + (seen.X - cameraX) / size, Horizon + (seen.Y - Horizon) / size - (seen.Z < PickFrom ? 0 : RiseAt(seen.Z)),
            seen.Z);
    }

    /// <summary>The line of all points in the play zone that appear where one of the plane z = 0 does.</summary>
    public Ray RayThrough(Vector3 place)
    {
        var slope = new Vector3(0, -Tilt, 1);
        return new(place with { Z = 0 } + slope * PickFrom, Vector3.Normalize(slope));
    }
}
