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

    /// <summary>What fingers pass through: blocks have areas of their own to be touched at.</summary>
    public static int BlockBodies => 1 << Road | 1 << Debris;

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
