namespace Art;

/// <summary>
/// Where things stand in depth. Blocks have their front face on the plane z = 0, so that joints and grid dots meet
/// exactly on the screen; their bodies reach back from there. Walkers use the middle of the road.
/// </summary>
public static class Depths
{
    public const float Depth = .92f, Middle = Depth / 2;
}
