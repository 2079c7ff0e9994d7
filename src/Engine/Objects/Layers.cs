namespace Engine;

/// <summary>
/// Named layers of scene objects, for camera culling, collisions and raycasts. A name is assigned its index on first use; there
/// are at most 32.
/// </summary>
public static class Layers
{
    public const int Default = 0, IgnoreRaycast = 1;

    /// <summary>The layer "UI": canvases and the objects among them. World cameras cull it.</summary>
    public const int Interface = 2;

    /// <summary>The default layer mask of raycasts.</summary>
    public const int RaycastMask = ~(1 << IgnoreRaycast);

    static readonly PerWorld<Table> table = new(() => new());

    public static int Find(string name)
    {
        var names = table.Value.Names;
        int layer = names.IndexOf(name);
        if (layer >= 0) return layer;
        if (names.Count == 32) throw new InvalidOperationException($"The layer \"{name}\" can't be added: all 32 layers are in use.");
        names.Add(name);
        return names.Count - 1;
    }

    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (string name in names) mask |= 1 << Find(name);
        return mask;
    }

    /// <summary>Whether bodies on these two layers collide; by default all do.</summary>
    public static bool Collide(int one, int other) => (table.Value.CollisionMasks[one] & 1 << other) != 0;

    public static void SetCollision(int one, int other, bool collide)
    {
        int[] masks = table.Value.CollisionMasks;
        masks[one] = collide ? masks[one] | 1 << other : masks[one] & ~(1 << other);
        masks[other] = collide ? masks[other] | 1 << one : masks[other] & ~(1 << one);
    }

    sealed class Table
    {
        public readonly List<string> Names = ["Default", "Ignore Raycast", "UI"];
        public readonly int[] CollisionMasks = [.. Enumerable.Repeat(-1, 32)];
    }
}
