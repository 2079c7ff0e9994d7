using Engine;

namespace Gameplay.Construction;

/// <summary>
/// The physics layers of a level. The blocks of a standing road collide neither with each other nor with the ground that they
/// rest in; debris that has broken off does land on the ground.
/// </summary>
public static class ConstructionLayers
{
    static readonly PerWorld<Indices> layers = new(Register);

    public static int Road => layers.Value.Road;

    public static int Debris => layers.Value.Debris;

    public static int Ground => layers.Value.Ground;

    /// <summary>The layer mask that pointer rays skip: the ground, and the solids of blocks, which have triggers to grab.</summary>
    public static int IgnoredByPointer => 1 << Road | 1 << Debris | 1 << Ground;

    static Indices Register()
    {
        int road = Layers.Find("Road"), debris = Layers.Find("Debris"), ground = Layers.Find("GameplayGround");
        Layers.SetCollision(road, road, false);
        Layers.SetCollision(road, debris, false);
        Layers.SetCollision(debris, debris, false);
        Layers.SetCollision(road, ground, false);
        return new(road, debris, ground);
    }

    readonly record struct Indices(int Road, int Debris, int Ground);
}
