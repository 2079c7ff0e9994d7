using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>Process-wide GPU state, which outlives every world.</summary>
static class Graphics
{
    static readonly ConcurrentQueue<(Action<uint> Free, uint Id)> discarded = new();

    /// <summary>The attribute layout of <see cref="MeshVertex"/>: location, component count, type and size in bytes.</summary>
    public static readonly (int Slot, int Parts, int Type, int Size)[] MeshLayout =
        [(0, 3, Rlgl.FLOAT, 12), (1, 2, Rlgl.FLOAT, 8), (2, 3, Rlgl.FLOAT, 12), (3, 4, Rlgl.UNSIGNED_BYTE, 4), (4, 4, Rlgl.FLOAT, 16)];

    /// <summary>Queues a GPU resource to be freed in the next frame. May be called from any thread.</summary>
    public static void Discard(Action<uint> free, uint id) => discarded.Enqueue((free, id));

    public static void FreeDiscarded()
    {
        while (discarded.TryDequeue(out var resource)) resource.Free(resource.Id);
    }
}
