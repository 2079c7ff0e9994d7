namespace Engine;

/// <summary>
/// Named layers of scene objects, for what cameras see and what bodies and rays meet. A name gets its number when it is
/// first asked for; there are 32.
/// </summary>
public static class Layers
{
    public const int Default = 0, IgnoreRaycast = 1;

    /// <summary>"UI": canvases, and whatever stands among them. Cameras of the world leave it out.</summary>
    public const int Interface = 2;

    /// <summary>What rays meet unless told otherwise.</summary>
    public const int RaycastMask = ~(1 << IgnoreRaycast);

    static readonly PerWorld<Table> table = new(() => new());

    public static int Find(string name)
    {
        var names = table.Value.Names;
        int layer = names.IndexOf(name);
        if (layer >= 0) return layer;
        if (names.Count == 32) throw new InvalidOperationException($"There is no room for the layer \"{name}\": there are 32 already.");
        names.Add(name);
        return names.Count - 1;
    }

    public static string NameOf(int layer) => layer < table.Value.Names.Count ? table.Value.Names[layer] : "";

    public static int Mask(params ReadOnlySpan<string> names)
    {
        int mask = 0;
        foreach (string name in names) mask |= 1 << Find(name);
        return mask;
    }

    /// <summary>Whether bodies on these two layers touch, as all do at first.</summary>
    public static bool Collide(int one, int other) => (table.Value.Meets[one] & 1 << other) != 0;

    public static void SetCollision(int one, int other, bool meet)
    {
        int[] meets = table.Value.Meets;
        meets[one] = meet ? meets[one] | 1 << other : meets[one] & ~(1 << other);
        meets[other] = meet ? meets[other] | 1 << one : meets[other] & ~(1 << one);
    }

    sealed class Table
    {
        public readonly List<string> Names = ["Default", "Ignore Raycast", "UI"];
        public readonly int[] Meets = [.. Enumerable.Repeat(-1, 32)];
    }
}
