using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>What concerns the graphics card itself and outlives every world.</summary>
static class Graphics
{
    static readonly ConcurrentQueue<(Action<uint> Free, uint Id)> discarded = new();

    /// <summary>How a <see cref="MeshVertex"/> lies in memory: place of the shader's input, parts, their type, bytes.</summary>
    public static readonly (int Slot, int Parts, int Type, int Size)[] MeshLayout =
        [(0, 3, Rlgl.FLOAT, 12), (1, 2, Rlgl.FLOAT, 8), (2, 3, Rlgl.FLOAT, 12), (3, 4, Rlgl.UNSIGNED_BYTE, 4), (4, 4, Rlgl.FLOAT, 16)];

    /// <summary>Frees something at the next frame. May be called from any thread.</summary>
    public static void Discard(Action<uint> free, uint id) => discarded.Enqueue((free, id));

    public static void FreeDiscarded()
    {
        while (discarded.TryDequeue(out var thing)) thing.Free(thing.Id);
    }
}
