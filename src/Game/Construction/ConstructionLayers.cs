using Engine;

namespace Gameplay.Construction;

/// <summary>
/// The blocks of a road neither bump into each other nor into the ground that they rest on. What has come off lands there.
/// </summary>
public static class ConstructionLayers
{
    static readonly PerWorld<(int Road, int Debris, int Ground)> layers = new(Make);

    public static int Road => layers.Value.Road;

    public static int Debris => layers.Value.Debris;

    public static int Ground => layers.Value.Ground;

    /// <summary>The mask of what touches pass through: the ground, and the bodies of blocks, which have touch areas of their own.</summary>
    public static int Untouchable => 1 << Road | 1 << Debris | 1 << Ground;

    static (int, int, int) Make()
    {
        int road = Layers.Find("Road"), debris = Layers.Find("Debris"), ground = Layers.Find("GameplayGround");
        Layers.SetCollision(road, road, false);
        Layers.SetCollision(road, debris, false);
        Layers.SetCollision(debris, debris, false);
        Layers.SetCollision(road, ground, false);
        return (road, debris, ground);
    }
}
