namespace Engine.Rendering;

/// <summary>
/// How finely the world is drawn. Meshes and shaders both follow it, also when it changes while the game runs: low has
/// fewer segments, harder shadows and no mirror in the water.
/// </summary>
public static class Detail
{
    static readonly PerWorld<State> state = new(() => new());

    public static bool IsHigh
    {
        get => state.Value.IsHigh;
        set => state.Value.IsHigh = value;
    }

    /// <summary>Segments of a rounded edge or part of a circle.</summary>
    public static int Pick(int high, int low) => IsHigh ? high : low;

    sealed class State
    {
        public bool IsHigh = true;
    }
}
