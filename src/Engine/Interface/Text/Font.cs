using System.Collections.Concurrent;

namespace Engine.Interface;

/// <summary>
/// Letters for one purpose, from several faces: what the first lacks comes from the next, so no text shows empty boxes.
/// Measuring needs no window. The same letters serve every world.
/// </summary>
public sealed class Font
{
    /// <summary>The game's own letters, for all that is short and large. What they lack comes from Inter, swollen and rounded.</summary>
    public static readonly Font Display = new(() => [new StrokeFace(Path.Combine(Assets.Folder, "fonts", "letters.txt")), OutlineFace.Inter("Bold", .02f)]);

    /// <summary>Inter, for longer text.</summary>
    public static readonly Font Plain = new(() => [OutlineFace.Inter("SemiBold"), new StrokeFace(Path.Combine(Assets.Folder, "fonts", "letters.txt"))]);

    const int StandIn = '·';

    readonly ConcurrentDictionary<int, Letter> letters = new();
    readonly Lazy<IFace[]> faces;

    Font(Func<IFace[]> open) => faces = new(open);

    internal Letter Find(int codepoint) => letters.TryGetValue(codepoint, out var known) ? known : letters.GetOrAdd(codepoint, Open);

    Letter Open(int codepoint)
    {
        foreach (var face in faces.Value)
            if (face.Find(codepoint) is { } form) return new(form);
        if (codepoint == StandIn) throw new InvalidOperationException("The fonts lack their stand-in.");
        Log.Warning($"No font has the letter U+{codepoint:X4}.");
        return Find(StandIn);
    }
}
