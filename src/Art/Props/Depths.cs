namespace Art;

/// <summary>
/// The z positions of the playing field. Blocks have their front face on the plane z = 0, so that joints and grid dots coincide
/// on screen; their bodies extend back from there. Walkers use the middle of the road.
/// </summary>
public static class Depths
{
    public const float Depth = .92f, Middle = Depth / 2;
}
