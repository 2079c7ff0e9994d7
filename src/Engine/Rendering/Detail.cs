namespace Engine.Rendering;

/// <summary>
/// The graphics quality level. Meshes and shaders follow it, also when it changes at run time: low has fewer segments, harder
/// shadows and no water reflection. Models that are seen from close by keep their segments: see
/// <see cref="MeshBuilder.IsDetailed"/>.
/// </summary>
public static class Detail
{
    static readonly PerWorld<State> state = new(() => new());

    public static bool IsHigh
    {
        get => state.Value.IsHigh;
        set => state.Value.IsHigh = value;
    }

    /// <summary>Chooses a value, such as a segment count, by quality level.</summary>
    public static int Pick(int high, int low) => IsHigh ? high : low;

    sealed class State
    {
        public bool IsHigh = true;
    }
}
