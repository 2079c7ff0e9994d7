using Newtonsoft.Json;

namespace Engine;

/// <summary>An immutable colour gradient over the range 0 to 1.</summary>
[JsonConverter(typeof(GradientConverter))]
public sealed class Gradient
{
    readonly (float At, Color Color)[] keys;

    public Gradient(params ReadOnlySpan<(float At, Color Color)> keys)
    {
        if (keys.IsEmpty) throw new ArgumentException("A gradient needs a colour.");
        this.keys = keys.ToArray();
        Array.Sort(this.keys, static (a, b) => a.At.CompareTo(b.At));
    }

    /// <summary>White, with alpha fading in and out.</summary>
    public static Gradient FadeInOut { get; } =
        new((0, Color.White.WithAlpha(0)), (.15f, Color.White), (.6f, Color.White), (1, Color.White.WithAlpha(0)));

    public static Gradient FadeOut { get; } = new((0, Color.White), (.5f, Color.White), (1, Color.White.WithAlpha(0)));

    public IReadOnlyList<(float At, Color Color)> Keys => keys;

    public Color Evaluate(float t)
    {
        int next = 0;
        while (next < keys.Length && keys[next].At <= t) next++;
        if (next == 0) return keys[0].Color;
        if (next == keys.Length) return keys[^1].Color;
        var from = keys[next - 1];
        var to = keys[next];
        return Color.Lerp(from.Color, to.Color, (t - from.At) / (to.At - from.At));
    }
}
